/// <summary>A lone back button over the town.</summary>
public sealed class BackBtnViewData
{
    /// <summary>Called when it has closed.</summary>
    public Action Action;
    public string titleKey = "";
}
