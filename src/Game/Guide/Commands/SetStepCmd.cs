/// <summary>
/// Copies the script's step into GuideStep; without data that is 1.
/// </summary>
public sealed class SetStepCmd : GuideDataCmd<SetStepData>
{
    protected override void Run() => Guides.GuideStep = data.stepIndex;
}
