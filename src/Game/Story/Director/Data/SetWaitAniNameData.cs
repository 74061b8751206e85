/// <summary>
/// atOnce reaches only the actor; the records keep just waitId.
/// </summary>
public sealed class SetWaitAniNameData
{
    public int chaId = -1;
    public int waitId = -1;
    public bool atOnce = true;
}
