/// <summary>
/// Holds the step copied into GuideStep; left out, it is 1.
/// </summary>
public sealed class SetStepData
{
    public int stepIndex = 1;
}
