/// <summary>
/// Left out of the script, delayTime is 0 and asks for no delay.
/// </summary>
public sealed class DelayTimeData
{
    public float delayTime;
}
