/// <summary>
/// By default asks for one run, no delay and no waiting.
/// </summary>
public sealed class PlayAnimationData
{
    public int chaId;
    public int actionId = -1;
    public float times = 1;
    public float delayTime;
    public bool isWait;
}
