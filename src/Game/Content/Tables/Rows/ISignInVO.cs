/// <summary>A day of the daily reward.</summary>
public sealed class ISignInVO
{
    public int ID;
    public UserTag UserTag;
    public string RewardId = "";
}
