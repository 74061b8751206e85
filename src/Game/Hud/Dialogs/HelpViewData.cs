public class HelpViewData
{
    /// <summary>Called when the help has closed.</summary>
    public Action CloseCallBack;
}
