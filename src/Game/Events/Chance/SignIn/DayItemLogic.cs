/*
 * Draws one cell of the calendar, from the covered sheet to the ticked gift. Init must run first,
 * because it sets the row, the reward and the owning view that the other methods read.
 * ShowTodayEffect then uncovers today's gift, and ShowGou ticks it once it has been claimed.
 */
using QTK;

/// <summary>A day of the calendar: a sheet that is torn off its gift.</summary>
[PrefabPath("DayItem")]
public sealed class DayItemLogic : BaseViewLogic
{
    const double TearSeconds = 1.3;

    static readonly KeyValuePair<Vector3, float>[] kvpGou = [new(new(0, 0, 1), 0), new(new(1.2f, 1.2f, 1), 0.3f), new(Vector3.One, 0.2f)];

    public GameObject mainGo, effect, defaultGo, gou, timerGo, TodayRim;
    public Image mainImg;
    public Text rewardNum, dayNum, dayTxt, timerText;
    [NotCopied] public ISignInVO currentVO;
    [NotCopied] public ISignInRewardVO rewardVO;

    BaseViewLogic mlogic;

    public void Init(ISignInVO row, BaseViewLogic view)
    {
        (currentVO, rewardVO, mlogic) = (row, row.SignInReward, view);
        bool isClaimed = row.SignInState == SignInState.YES;
        mainGo.SetActive(isClaimed);
        gou.SetActive(isClaimed);
        defaultGo.SetActive(!isClaimed);
        dayNum.Value = $"{row.ID}";
        // GetSignData marks a day as claimed only if it has a reward, so an unclaimed one has no
        // gift to show here.
        if (isClaimed)
            SetLifeTimeSHow();
        UpdateDayWordOrder();
    }

    public void ShowTodayEffect()
    {
        // The draw happens inside the condition: a claimed day is never drawn again, and without a
        // gift the sheet stays whole.
        if (currentVO.SignInState == SignInState.YES || (rewardVO = Player.signInModel.DrawTodayReward(currentVO)) is null)
            return;
        mainGo.SetActive(true);
        TodayRim.SetActive(true);
        Transform.SetAsLastSibling();
        // The gift is filled in while the sheet still covers it.
        SetLifeTimeSHow();
        defaultGo.GetComponent<Puppet>().SetAnimation(0, "tear", false);
        AudioManager.Instance.PlayEffect("sound_sign_in_tear");
        this.After(TearSeconds, () =>
        {
            effect.SetActive(true);
            defaultGo.SetActive(false);
        });
    }

    /// <summary>
    /// Reads rewardVO anew, so a second call shows a changed count.
    /// </summary>
    public void SetLifeTimeSHow() => RewardPicture.Show(rewardVO.ToReward(), mlogic, mainImg, rewardNum, timerGo, timerText);

    public void ShowGou(Action finish)
    {
        defaultGo.SetActive(false);
        gou.SetActive(true);
        ComponentUtil.SequenceScalAnim(gou.Transform, kvpGou, finish);
    }

    void UpdateDayWordOrder()
    {
        if (GameConst.GetLanguage(false) == LANGUAGE_ENUM.ja)
            dayNum.Transform.SetAsFirstSibling();
    }
}
