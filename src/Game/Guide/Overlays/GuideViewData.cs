/// <summary>
/// Has no members; GuideViewLogic obtains it on entering.
/// </summary>
public sealed class GuideViewData;
