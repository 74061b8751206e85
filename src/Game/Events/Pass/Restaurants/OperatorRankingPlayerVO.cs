/// <summary>A restaurant in the ranking.</summary>
public sealed class OperatorRankingPlayerVO : RankingPlayerVO
{
    /// <summary>The points of prosperity that it earns a day.</summary>
    public float constantD2;
    public float prosperityLevel;
    public float lastProsperityLevel;
    /// <summary>Costumes that it owns.</summary>
    public int skinNum;

    /// <summary>Its levels get dearer as the player's do, and end where his end.</summary>
    public void Earn(float points)
    {
        const float Portion = 50;
        var levels = ProsperityLevelManager.Instance.prosperityVOList;
        for (int top = levels.Count - 1; points > 0 && prosperityLevel < top; points -= Portion)
        {
            var next = levels[Math.Min(top, Math.Max(1, (int)prosperityLevel) + 1)];
            prosperityLevel = MathF.Min(top, prosperityLevel + MathF.Min(points, Portion) / next.ProsperityNums);
        }
    }

    public int ShownLevel() => (int)MathF.Round(prosperityLevel, MidpointRounding.AwayFromZero);

    /// <summary>A new rival has about as many costumes as the player would have at its level.</summary>
    public void InitSkinNum(OperatorRankingPlayerVO player, int perLevel)
    {
        int likely = player.skinNum + ((int)prosperityLevel - (int)player.prosperityLevel) * perLevel;
        skinNum = (int)prosperityLevel == 1 ? Rng.Shared.Next(1, 24) : likely <= 9 ? Rng.Shared.Next(1, 10) : likely;
    }
}
