/// <summary>A full combo's reward that lies on a word of the board.</summary>
public sealed class ComboRewardWordVo
{
    public ComboRewardVo RewardVo;
    public string Word;
}
