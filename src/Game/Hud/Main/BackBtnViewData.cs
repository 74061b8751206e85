public sealed class BackBtnViewData
{
    /// <summary>Leaves the preview; called after the button has gone.</summary>
    public Action Action;
    public string titleKey;
}
