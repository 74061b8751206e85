using QTK;

/// <summary>How much of an event's currency the levels of a stretch drop.</summary>
public sealed class CommonConversionSettlementReward
{
    public int limitLower = -1;
    /// <summary>-1 for a stretch without an end.</summary>
    public int limitUpper = -1;
    public int rewardNum;

    /// <summary>Reads "3,1|20" or "5,21". Without its levels it holds for none.</summary>
    internal static CommonConversionSettlementReward Read(string text)
    {
        string[] parts = text.Split(',');
        string[] limits = parts.Length > 1 ? parts[1].Split('|') : [""];
        return new() { rewardNum = parts[0].ToInt(0), limitLower = limits[0].ToInt(-1), limitUpper = limits.Length > 1 ? limits[1].ToInt(-1) : -1 };
    }

    internal bool Holds(int level) => level >= limitLower && (limitUpper == -1 ? limitLower >= 0 : level <= limitUpper);
}
