using QTK;

/// <summary>A chest of the map in steps: on the path it opens where it stands, from the bar it flies.</summary>
public sealed class ChallengeNewRewardLogic : ChallengeChestLogic
{
    public GameObject BoxOpenGo, ParticleGo;

    public override void Init(IChallengeRewardVO _data, ChallengeMapLogic _parentLogic)
    {
        base.Init(_data, _parentLogic);
        RewardIcon.SetSelfActive(true);
        BoxOpenGo.SetActive(false);
        ParticleGo.SetActive(false);
    }

    public void PlayFlyAnimation(IChallengeRewardVO rewardVo, Action finish)
    {
        if (rewardVo.type != ChallengeChests.StepChest)
        {
            Fly(finish);
            return;
        }
        Play("ChallengeLevelNewItem_OpenBox_ani");
        AudioManager.Instance.PlayEffect("sound_main_renwu_baoxiangkaiqi");
        this.After(1, finish);
    }
}
