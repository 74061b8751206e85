/// <summary>A day's gift: an item and its count, or a slot and its costume.</summary>
public sealed class ISignInRewardVO
{
    public int ID;
    public SignInRewardType Type;
    public int Num;

    public ItemRewardVO ToReward() => RewardText.Prize([(int)Type, ID, Num]);
}
