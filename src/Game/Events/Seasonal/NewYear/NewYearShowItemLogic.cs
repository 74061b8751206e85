/*
 * Draws one row of the New Year's task list and handles its two buttons. Init reads data and
 * parentLogic, so both must be set before it. The go button closes the screen by way of
 * MainLevel.Enter; the receive button claims the task, closes the screen, shows the reward and
 * opens the screen again.
 */
using QTK;

/// <summary>A task of the New Year: a fuse that burns towards its reward.</summary>
public sealed class NewYearShowItemLogic : Component, IListItem<NewYearConfigVO, NewYearShowViewLogic>
{
    /// <summary>
    /// Rewards with ids from here on fly to the play button; those below go through the reward view
    /// or straight back to the screen.
    /// </summary>
    const int FirstProp = 2000;

    public AwardItemLogic rewardItemLogic;
    public Text TipText, ProgressLabel;
    public Slider ProgressBarBg;
    public GameObject GoButton, ReceiveButton, CompleteImg, Spark;

    public NewYearConfigVO data { get; set; }
    public NewYearShowViewLogic parentLogic { get; set; }

    public void Init()
    {
        // Capped at the need, so 7 combos of 5 show as 5/5 and a full bar.
        int shown = Math.Min(data.GetCurThisNameComboNum(), data.needComboNum);
        // The cast keeps the fraction, 3 of 5 giving 0.6, and the Max keeps a need of 0 from
        // dividing by zero.
        ProgressBarBg.Value = (float)shown / Math.Max(1, data.needComboNum);
        ProgressLabel.Value = $"{shown}/{data.needComboNum}";
        Spark.SetActive(shown > 0 && !data.IsClaimed);
        rewardItemLogic.InitView(data.rewardItemVO, parentLogic);
        ReceiveButton.SetActive(data.IsReached && !data.IsClaimed);
        GoButton.SetActive(!data.IsReached && !data.IsClaimed && MainLevel.IsAnyLeft);
        CompleteImg.SetActive(data.IsClaimed);
        TipText.Value = NewYearConfigVO.NameOf(data.comboName);
    }

    public void OnClickGoBtn()
    {
        AnalyticInit.Send(NewYearModel.Report, new { Christmas_enter_levels = 1 });
        MainLevel.Enter(() => parentLogic.CloseView(false), true);
    }

    /// <summary>The screen makes way for the reward's flight, and comes back afterwards.</summary>
    public void OnClickReceiveBtn()
    {
        if (!Player.newYearModel.Claim(data))
            return;
        // Read before the screen closes, as the row and its icon belong to that screen. The new
        // object identifies this hold, and ComeBack must release with the same one.
        var (reward, from, hold) = (data.rewardItemVO, rewardItemLogic.Transform.Position, new object());
        ViewManager.Instance.HoldTouchMask(hold);
        if (reward.id >= FirstProp)
            FlyToPlay(reward, from, ComeBack);
        parentLogic.CloseView(false);
        if (reward.id is (int)EItemID.Coin or (int)EItemID.Money)
            Player.itemDataModel.OpenRewardView(reward, from, ComeBack, null, reward.id == (int)EItemID.Coin ? RewardType.SingleCoin : RewardType.SingMoney, 1);
        else if (reward.id < FirstProp)
            ComeBack();

        void ComeBack()
        {
            ViewManager.Instance.ReleaseTouchMask(hold);
            NewYearShowViewLogic.Open();
        }
    }

    static void FlyToPlay(ItemVO reward, Vector3 from, Action then)
    {
        var flyer = Views.Create("NewYearFlyer", ViewManager.Instance.canvas.Transform);
        flyer.Transform.Position = from;
        flyer.GetComponent<Image>().Sprite = Assets.Load<Sprite>(StaticDataManager.instance.GetIItemVOByItemId(reward.id).icon);
        Tween.After(0.3, () =>
        {
            Transform play = null;
            // The listener has to hand over its button during the dispatch, since the next
            // statement already reads it. With no answer the flyer ends where it started.
            EventManager.Instance.DispatchEvent(UserEventType.SIGNIN_PROP_FLY, (Action<object>)(button => play = button as Transform));
            flyer.GetOrAdd<CurveMoveList>().StartMove(0.6f, 0, from - new Vector3(1, 1, 0), play?.Position ?? from, [flyer.Transform], _ =>
            {
                Destroy(flyer);
                // The button may have gone during the flight; the way back must go on regardless,
                // or the touch mask would stay.
                if (play.Exists())
                    ComponentUtil.SequenceScalAnim(play, RewardMotion.kvpPropBtn);
                then();
            });
        });
    }
}
