/// <summary>The board game with dice. Closed for now.</summary>
public class RichmanModel : ActivityBaseDataModel
{
    /// <summary>A die for a won level, given at once; a count of 0 while the game is closed.</summary>
    public ItemVO GetSettlementNeedAddItemData(int levelNum) => new();
}
