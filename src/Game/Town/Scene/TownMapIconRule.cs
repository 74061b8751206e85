/// <summary>
/// Keeps the map button closed: TownModel unlocks only town 1.
/// </summary>
public sealed class TownMapIconRule() : MainIconRule(MainUIButtonType.UIMainMapBtn_Fixed)
{
    public override bool IsOpen => Player.townModel.IsUnLockMapByTownID(2);
}
