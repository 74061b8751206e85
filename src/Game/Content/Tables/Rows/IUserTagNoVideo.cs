/// <summary>How many videos a player is expected to have watched by a level.</summary>
public sealed class IUserTagNoVideo
{
    public int id = 1;
    public int level = 1;
    public int videoNums = 10;
}
