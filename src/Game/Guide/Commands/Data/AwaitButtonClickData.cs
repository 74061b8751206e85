public sealed class AwaitButtonClickData
{
    /// <summary>Names with commas between them; empty for any button.</summary>
    public string ButtonName = "";
    /// <summary>A countdown that runs out ends the guide.</summary>
    public bool TimeOutFinish;
    public bool banMultiTouch;
}
