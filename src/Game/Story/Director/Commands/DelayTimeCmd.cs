/// <summary>Waits.</summary>
public sealed class DelayTimeCmd : DirectorCmd<DelayTimeData>
{
    /// <summary>
    /// Only the tween calls Done, so the script stands still for delayTime.
    /// </summary>
    protected override void Run() => Tween.After(data.delayTime, Done);
}
