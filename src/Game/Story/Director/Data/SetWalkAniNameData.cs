/// <summary>
/// walkId is stored first, then given to the actor if he is there.
/// </summary>
public sealed class SetWalkAniNameData
{
    public int chaId = -1;
    public int walkId = -1;
}
