using QTK;

/// <summary>A level of the pass and its two rewards.</summary>
public sealed class IPuzzlePassVO : BaseVO
{
    public int id;
    public int type;
    public int level;
    public int exp;
    public int reward_type_n;
    public string reward_id_n = "";
    public int reward_number_n;
    public int reward_type_p;
    public string reward_id_p = "";
    public int reward_number_p;
    public int is_special;
}
