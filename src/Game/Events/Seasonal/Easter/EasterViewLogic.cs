/*
 * Runs the rabbit's meadow in one of two modes, chosen in OnEnter: painting eggs, or exchanging
 * those left over. OnClickConvert lets the model pay and grant a step first; Paint then plays the
 * show, moves ShownSteps on and tells the cells, and OpenRewardUI presents the prize and closes
 * the view. While isPainting is set, the back button and further conversions are ignored. In
 * exchange mode, OnClickClose carries out the exchange before the view goes.
 */
using QTK;
using static CommonEasterConversionModel;

/// <summary>The rabbit's meadow. He paints an egg for each look; after the last day he buys the eggs that are left.</summary>
[PrefabPath("EasterView")]
public sealed class EasterViewLogic : CountedDialogLogic
{
    const int GoldenChest = 3;
    const int ByCloseButton = 1, ByGoButton = 2;

    public GameObject NormalNode, OverRewardNode, RabbitBtn, GoBtn, BoneFollower, ParticleEgg, ReceiveAllEffect;
    public Text ConfirmText, CountDownTimeText, OverRewardItemNumLab;
    public Image OverRewardItemIcon, ImgEffectEgg;
    public ListView tableView;
    public Puppet SkeletonGraphic;
    public Animation AnimBoxEffectg, AnimEggEffect;
    public List<Transform> imgBoxEggArr;

    /// <summary>
    /// Neither flag is taken back: the mode holds for the view's life, and painting ends with the
    /// view being closed.
    /// </summary>
    bool mIsOverReward, isPainting;

    /// <summary>The step whose egg is being painted still looks closed.</summary>
    public int ShownSteps { get; private set; }

    static CommonEasterConversionModel Model => Player.commonEasterConversionModel;

    /// <summary>The view lists the basket's eggs from back to front; their numbers say when they are painted.</summary>
    protected override void OnCreate() => imgBoxEggArr.Sort(static (a, b) => string.CompareOrdinal(a.Name, b.Name));

    public override void OnEnter()
    {
        Player.mainPopModel.SavePopSign((int)MainPopId.EASTER);
        Model.Report(Opened, DataOrNew<EasterViewData>().state == EasterViewData.ByPlayer ? 1 : 0, Model.GetUnLockNum(), Model.GetUnLockCosplayNum());
        mIsOverReward = Model.GetStatus(true) == ActivityStatus.REWARD;
        NormalNode.SetActive(!mIsOverReward);
        OverRewardNode.SetActive(mIsOverReward);
        SkeletonGraphic.SetAnimation(0, "idle", true);
        // Read after GetStatus, which may itself paint steps once the last day is over, and before
        // the list is filled, because the cells read it in Init.
        ShownSteps = Model.GetUnLockNum();
        tableView.UpdateList(Model.getRewardItemList()[..Model.StepCount], this);
        ShowSteps();
        if (mIsOverReward)
            ShowExchange();
        // Called by hand once, so that the countdown does not wait for the first timer event.
        ShowTime(0, null);
        AddEventListener(UserEventType.UPDATE_TIMER, ShowTime);
        AddEventListener(CustomEvent.EventTypeVal.CloseTaskView, (_, _) => CloseView(false));
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.COLLECTION).Collecting(Model.GetConversionCurrencyId()).WithoutPlus();
    }

    public override void OnAfterShow()
    {
        // The guide is for a player who has painted nothing yet and can still win eggs.
        if (Model.HasHunt && ShownSteps == 0)
            DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.Easter);
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation && !isPainting)
            OnClickClose(ByCloseButton);
        return true;
    }

    public void OnClickConvert()
    {
        if (isPainting)
            return;
        // Null means too few eggs or no step left. If levels are left but there is no hunt, the
        // PLAYING phase must be over, and the tip says so; otherwise the alert about missing eggs
        // comes up.
        if (Model.Convert() is { } step)
            Paint(step);
        else if (MainLevel.IsLeft && !Model.HasHunt)
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.EasterEvent_End_title));
        else
            StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Eggs);
    }

    public void OnClickClamReward()
    {
        // The exchange takes place whatever it yields, and has credited the pay by now. The reward
        // view is just for showing it, and is left out when the amount is 0.
        if (Model.ExchangeLeftOver() is { id: (int)EItemID.Coin or (int)EItemID.Money, num: > 0 } pay)
            Player.itemDataModel.OpenRewardView(pay, null, OverRewardItemIcon.Transform, null,
                pay.id == (int)EItemID.Coin ? RewardType.SingCoin2 : RewardType.SingMoney, 1);
        CloseViewAin();
    }

    public void OnClickClose(int closeType)
    {
        Model.Report(Closed, closeType);
        // Leaving in exchange mode takes the pay as well, whichever button was used.
        if (mIsOverReward)
            OnClickClamReward();
        else
            CloseViewAin();
    }

    public void OnClickGo() => MainLevel.Enter(() => OnClickClose(ByGoButton));
    public void OnClickHelp() => ViewManager.Instance.ShowView<EasterHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    public void OnClickPreview()
    {
        // Includes the row's last entry, which is no step. One look is kept for each id, the
        // first; ToDictionary would throw on a second one.
        var looks = Model.getRewardItemList().Select(static step => step.rewardItem).OfType<ItemRewardVO>().Where(RewardPicture.IsCostume)
            .DistinctBy(static look => look.id).ToDictionary(static look => look.id, static look => look.itemValue);
        if (looks.Count == 0)
            return;
        Model.Report(AllPreviewed);
        CloseView(false);
        // The callback is static and holds nothing of this view, which has been closed by then.
        TownSlotManager.Instance.PreviewCosplayByList(looks, true, static () => Model.Report(PreviewEnded), nameof(LangTypeKey.EasterEvent_title));
    }

    void ShowSteps()
    {
        // The row stays at its start for the first three counts, 0 to 2. With 3 of 6 steps painted
        // it moves to 0.5; without the cast the division would give 0.
        tableView.GetScrollRect().HorizontalPosition = ShownSteps < 3 ? 0 : (float)ShownSteps / Model.StepCount;
        ConfirmText.Value = $"{Model.GetCurrentNeedItemNum()}";
        RabbitBtn.SetActive(ShownSteps < Model.StepCount);
        // Relies on the order made in OnCreate: the first ShownSteps eggs lie in the basket. Once
        // there are more steps than eggs, all of them do.
        foreach (var (i, egg) in imgBoxEggArr.Index())
            egg.SetSelfActive(i < ShownSteps);
    }

    void ShowExchange()
    {
        var pay = Model.GetOverSettlement();
        OverRewardItemIcon.Sprite = Load<Sprite>(pay.id == (int)EItemID.Coin ? "common_gold_big_new"
            : StaticDataManager.instance.GetIItemVOByItemId(pay.id).icon);
        OverRewardItemNumLab.Value = $"{pay.num}";
    }

    void ShowTime(int tag, object data)
    {
        // An empty text leaves the last one standing.
        if (Model.GetCountDownShow(Model.CheckRedPointState()) is { Length: > 0 } left)
            CountDownTimeText.Value = left;
        GoBtn.SetSelfActive(Model.HasHunt);
    }

    /// <summary>The rabbit paints an egg, which hops into the basket; then the look is shown. It is the player's already.</summary>
    void Paint(CommonConversionRewardItem step)
    {
        isPainting = true;
        this.HoldTouches();
        BoneFollower.SetActive(true);
        SkeletonGraphic.SetAnimation(0, "painting", false);
        SkeletonGraphic.AddAnimation(0, "idle", true);
        // Eggs are used again in turn: with 5 of them, step 6 takes egg 1 and picture 2, the same
        // picture as in its cell.
        int which = step.rewardIdx % imgBoxEggArr.Count;
        bool isLast = step.rewardIdx + 1 >= Model.StepCount;
        // The view's own place serves until the painted step's cell answers the event with its
        // egg.
        var from = Transform;
        ImgEffectEgg.Sprite = Load<Sprite>($"ui_easter_eggs_{which + 1}");
        AudioManager.Instance.PlayEffect("sound_main_caipuchuxian");
        // The egg effect starts at 0.2 s, the hop at 2.2 s and the count moves on at 2.55 s. The
        // prize follows at 3.55 s, or at 6.05 s after the last step, which has an effect of its
        // own.
        new Sequence().AppendInterval(0.2).AppendCallback(() => AnimEggEffect.Play("EasterView_Effect_EggAni_ani"))
            .AppendInterval(2).AppendCallback(() => Hop(imgBoxEggArr[which]))
            .AppendInterval(0.35).AppendCallback(() =>
            {
                // Has to change before ShowSteps and the event, as both the basket and the cells
                // draw from it.
                ShownSteps = Model.GetUnLockNum();
                ShowSteps();
                DispatchEvent(CustomEvent.EventTypeVal.EasterMainUIRewardUpdate,
                    new EasterRewardItemUpdateData { idx = step.rewardIdx, callBack = egg => from = egg });
                ReceiveAllEffect.SetActive(isLast);
            })
            .AppendInterval(isLast ? 3.5 : 1).SetTarget(this).OnComplete(() => OpenRewardUI(step, from));
    }

    void Hop(Transform egg)
    {
        // The egg's place in the basket is kept before it is moved to where the painted one was,
        // since the jump must end there.
        var place = egg.LocalPosition;
        BoneFollower.SetActive(false);
        AnimEggEffect.Sample("EasterView_Effect_EggAni_ani", 0);
        egg.SetSelfActive(true);
        egg.Position = ImgEffectEgg.Transform.Position;
        egg.LocalJumpTo(place, 90, 1, 0.3);
        AudioManager.Instance.PlayEffect("sound_feiwu");
        // The burst starts shortly before the egg lands, as the jump takes 0.3 s.
        this.After(0.25, () =>
        {
            ParticleEgg.SetActive(true);
            AnimBoxEffectg.Play("EasterView_BoxAni_ani");
        });
    }

    void OpenRewardUI(CommonConversionRewardItem step, Transform item)
    {
        // The step is claimed by now, so PrizeOf goes by what was noted at payment. Asking whether
        // the look is owned would turn the one just granted into coins.
        var prize = Model.PrizeOf(step);
        // The chest would pay an item once more.
        if (RewardPicture.IsCostume(prize))
            ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(new TaskView_openbox_nodeData
            {
                RewardList = [prize], boxType = GoldenChest, starItem = item.Position, isExtendReward = true,
            }, ViewManager.ViewLayer.NORMAL, false);
        else
            ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(
                new CommonReceiveRewardsViewData { rewardList = [prize], isAddReward = false }, ViewManager.ViewLayer.NORMAL, true);
        CloseView(false);
    }
}
