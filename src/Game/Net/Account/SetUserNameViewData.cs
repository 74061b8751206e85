public sealed class SetUserNameViewData
{
    /// <summary>Who has a name already may also leave it as it is.</summary>
    public string name = "";
    public Action<string> action;
}
