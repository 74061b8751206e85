/// <summary>
/// Carries the text for ChallengeLockViewLogic, empty rather than null by default.
/// </summary>
public sealed class ChallengeLockViewData
{
    public string tipText = "";
}
