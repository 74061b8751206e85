/// <summary>
/// Tells the prosperity screen in which mode to open.
/// </summary>
public sealed class ProsperityLevelInfoViewData
{
    public OpenStatus openStatus;
}
