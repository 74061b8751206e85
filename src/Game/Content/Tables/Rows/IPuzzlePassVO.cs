using QTK;

/// <summary>A level of the pass and its two rewards: the free one ends in _n, the golden one in _p.</summary>
public sealed class IPuzzlePassVO : BaseVO
{
    public int id;
    /// <summary>The first season that is played on this track. Later ones keep it until they have one of their own.</summary>
    public int type;
    public int level;
    /// <summary>Pieces from the level before to this one.</summary>
    public int exp;
    /// <summary>An <see cref="EMoreRewardType"/>.</summary>
    public int reward_type_n;
    /// <summary>An item, or "slot;costume".</summary>
    public string reward_id_n = "";
    public int reward_number_n;
    public int reward_type_p;
    public string reward_id_p = "";
    public int reward_number_p;
    public int is_special;

    public bool HasReward(bool golden) => KindOf(golden) != EMoreRewardType.None;
    public int NumberOf(bool golden) => golden ? reward_number_p : reward_number_n;

    /// <summary>Null when that side pays no item.</summary>
    public ItemVO GetItemReward(bool golden)
        => KindOf(golden) == EMoreRewardType.Item ? new() { id = IdOf(golden).ToInt(0), num = NumberOf(golden) } : null;

    /// <summary>Null when that side pays an item, or nothing.</summary>
    public AMoreRewardData? GetSpecialReward(bool golden)
    {
        if (KindOf(golden) is EMoreRewardType.None or EMoreRewardType.Item)
            return null;
        string[] parts = (IdOf(golden) + ";").Split(';');
        return new() { reward_Type = KindOf(golden), reward_id = parts[0].ToInt(0), reward_num = parts[1].ToInt(0) };
    }

    /// <summary>Null when that side pays no costume.</summary>
    public (int Slot, int Costume)? GetCostume(bool golden)
        => GetSpecialReward(golden) is { reward_Type: EMoreRewardType.CosPlay } look ? (look.reward_id, look.reward_num) : null;

    EMoreRewardType KindOf(bool golden) => (EMoreRewardType)(golden ? reward_type_p : reward_type_n);
    string IdOf(bool golden) => golden ? reward_id_p : reward_id_n;
}
