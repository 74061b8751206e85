/// <summary>When the gift strategy may speak, written "stage|item;most|times a day".</summary>
/// <param name="Stage">For a pack the first level; for pop-ups the levels between two of them.</param>
public sealed record GiftRule(int Stage, int ItemId, int Most, int TimesADay)
{
    public bool IsPlayerShort => Player.itemDataModel.GetItemNum(ItemId) <= Most;

    /// <summary>Null for a constant that is missing or has another form: the strategy is silent then.</summary>
    public static GiftRule Read(string key)
        => StaticDataManager.instance.getConfigConstant(key, null)?.Split('|', ';') is [var stage, var item, var most, var times]
            && int.TryParse(stage, out int level) && int.TryParse(item, out int id) && int.TryParse(most, out int limit) && int.TryParse(times, out int count)
            ? new(level, id, limit, count)
            : null;
}
