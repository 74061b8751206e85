/// <summary>A restaurant in the ranking.</summary>
public sealed class OperatorRankingPlayerVO : RankingPlayerVO
{
    /// <summary>What it grows by at every update, on top of what all do.</summary>
    public float constantD2;
    public float prosperityLevel;
    public float lastProsperityLevel;
    /// <summary>Costumes that it owns.</summary>
    public int skinNum;

    public int ShownLevel() => (int)MathF.Round(prosperityLevel, MidpointRounding.AwayFromZero);

    /// <summary>A new rival has about as many costumes as the player would have at its level.</summary>
    public void InitSkinNum(OperatorRankingPlayerVO player, int perLevel)
    {
        int likely = player.skinNum + ((int)prosperityLevel - (int)player.prosperityLevel) * perLevel;
        skinNum = (int)prosperityLevel == 1 ? Rng.Shared.Next(1, 24) : likely <= 9 ? Rng.Shared.Next(1, 10) : likely;
    }
}
