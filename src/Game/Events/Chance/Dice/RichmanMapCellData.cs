/// <summary>
/// Joins a map row with its reward cell for one tile.
/// </summary>
public sealed class RichmanMapCellData
{
    public RichmanMapVO tileMapVo;
    /// <summary>Null for scenery.</summary>
    public RichmanRewardVO rewardVo;
    public bool isGuide;
}
