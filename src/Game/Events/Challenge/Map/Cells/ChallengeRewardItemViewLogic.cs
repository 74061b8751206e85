/*
 * Shows the medals a chest needs and its picture, and lays OverImg over it once it is claimed, on
 * Init or after its flight.
 */
using System.Globalization;

/// <summary>A chest on the older map's bar, with the stars that it takes.</summary>
public sealed class ChallengeRewardItemViewLogic : ChallengeChestLogic
{
    public GameObject OverImg;
    public Text NeedText;

    public override void Init(IChallengeRewardVO _data, ChallengeMapLogic _parentLogic)
    {
        base.Init(_data, _parentLogic);
        NeedText.Value = data.need_num.ToString(CultureInfo.InvariantCulture);
        RewardIcon.Sprite = parentLogic.Load<Sprite>(data.reward_ui);
        OverImg.SetActive(Challenge.Chests.GetRewardState(data.id) == ChallengeChests.Claimed);
    }

    /// <summary>
    /// The caller's finish runs first, so the chest is claimed before the overlay appears.
    /// </summary>
    public void PlayFlyAnimation(Action finish) => Fly(finish + (() => OverImg.SetActive(true)));
}
