/// <summary>The map button is on the main screen from the day the coast is announced.</summary>
public sealed class MapIconRule() : MainIconRule(MainUIButtonType.UIMainMapBtn_Fixed)
{
    public override bool IsOpen => Player.townModel.IsUnLockMapByTownID(TownModel.Coast);
}
