/// <summary>A day of the daily reward.</summary>
public sealed class ISignInVO
{
    public int ID;
    public UserTag UserTag;
    /// <summary>What the day may bring: "kind,id,count:weight|…".</summary>
    public string RewardId = "";
    [NonSerialized] public SignInState SignInState;
    /// <summary>What was claimed in this round.</summary>
    [NonSerialized] public ISignInRewardVO SignInReward;
}
