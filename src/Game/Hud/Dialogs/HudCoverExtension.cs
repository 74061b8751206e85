using QTK;

public static class HudCoverExtension
{
    /// <summary>Until the view closes, the main screen's buttons are out of sight and the top bar shows only these parts. Call it in OnEnter.</summary>
    public static HudCover CoverHud(this BaseViewLogic view, params TopUIInfoType[] parts) => new(view, parts);
}
