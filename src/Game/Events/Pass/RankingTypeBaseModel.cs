/// <summary>A race among players for some days.</summary>
public class RankingTypeBaseModel : ActivityBaseDataModel
{
    /// <summary>Adds up the player's points anew.</summary>
    public static void UpdatePlayerTotalScore() { }
}
