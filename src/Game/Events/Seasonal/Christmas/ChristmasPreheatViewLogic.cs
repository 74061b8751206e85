/*
 * Shows the tree, the countdown and the wins still needed, and plays the arrival of a new
 * decoration. OnEnter picks the phase, then InitUIView sets the lights and chooses the animation.
 * An arrival takes two openings: ShowGrant lights the tree, clears the model's sign and hands over
 * to a reward view, whose callback can reopen this screen with isReward set. That second opening
 * runs FlyToList and Land, which opens the decoration list. Input is held during these steps.
 */
using QTK;

/// <summary>The screen of Christmas and of its eve: a tree with a light for each decoration, and the big gift below it.</summary>
[PrefabPath("ChristmasPreheatView")]
public sealed class ChristmasPreheatViewLogic : CountedDialogLogic
{
    const float ShowAfter = 0.5f, GrantSeconds = 2, FlySeconds = 0.8f;
    const int ChristmasBox = 7;

    public Transform ImgGiftIcon, flyEffectEnd;
    public Text InfoLab, InfoLab2, CountDownTimeText;
    public GameObject RewardParticleSystem, GoBtn;
    public AniButton RewardBoxBtn;
    public Image flyEffectImg;
    public List<ChristmasLightViewLogic> LightViewArr = [];

    [NotCopied] public ChristmasPreheatViewData Data;
    /// <summary>
    /// The phase at the time of opening. It is kept when the current phase changes, which is how
    /// ShowTime notices that the screen is out of date.
    /// </summary>
    [NotCopied] public ChristmasBaseModel mDataModel;

    /// <summary>The last light of the unbroken row of lit ones.</summary>
    int mMaxIdx;
    /// <summary>
    /// True while this screen holds the touch mask. Change it only through HoldInput, which keeps
    /// the two in step.
    /// </summary>
    bool holdsInput;

    static ChristmasModel Christmas => Player.christmasModel;

    bool mIsPreheat => mDataModel != Christmas;

    public static void Open(ChristmasPreheatViewData data = null)
        => ViewManager.Instance.ShowView<ChristmasPreheatViewLogic>(data ?? new() { state = 2 }, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        (Data, mDataModel) = (DataOrNew<ChristmasPreheatViewData>(), ChristmasBaseModel.Current);
        // Runs for every opening during Christmas, not only for those that came from the pop-up.
        if (!mIsPreheat)
            Player.mainPopModel.SavePopSign((int)MainPopId.CHRISTMAS);
        this.CoverHud();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => ShowTime());
        AddEventListener(UserEventType.CHRISTMAS_PREVIEW_REWARD_EVENT, (_, data) =>
        {
            // The list sends 1 from PreviewCallBack when a look is used or previewed.
            if (data is 1)
                CloseView(false);
        });
        InitUIView();
        ShowTime();
        // On the eve an opening is reported only if openType tells where it came from, so a return
        // from a preview is not counted. Christmas itself reports every opening.
        if (!mIsPreheat || Data.openType != 0)
            mDataModel.EventDotChristmasMethon(1, mIsPreheat ? Data.openType : 1);
    }

    public override void OnExit()
    {
        base.OnExit();
        // Frees the mask when the screen closes in the middle of a show; if it is free already,
        // nothing happens.
        HoldInput(false);
    }

    /// <summary>
    /// While input is held this answers true without asking the base, so the show is not cut short.
    /// </summary>
    public override bool OnBackPressed() => holdsInput || base.OnBackPressed();

    public void OnClilckClose() => CloseViewAin();
    public void OnClilckGift() => mDataModel.Preview(mDataModel.mRewardItemList, 1, () => CloseView(false), static () => Open());
    public void OnClilckReward() => ChristmasPreheatRewardViewLogic.Open(new() { maxUnLockIdx = mMaxIdx });

    public void OnClilckHelp()
    {
        ViewManager.Instance.ShowView<ChristmasHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);
        if (!mIsPreheat)
            mDataModel.EventDotChristmasMethon(1, 2);
    }

    public void OnClilckGoStage()
    {
        mDataModel.EventDotChristmasMethon(4, 0);
        MainLevel.Enter(CloseViewAin, true);
    }

    void InitUIView()
    {
        GoBtn.SetActive(!mIsPreheat && MainLevel.IsAnyLeft);
        InfoLab.SetSelfActive(mIsPreheat);
        InfoLab2.SetSelfActive(!mIsPreheat);
        RewardBoxBtn.SetSelfActive(!mIsPreheat);
        foreach (var (i, light) in LightViewArr.Index())
        {
            light.SetInitData(i, this, ContentBg.GameObject);
            // The eve shows the whole tree lit; during Christmas only owned looks are.
            light.SetBrightDarkState(mIsPreheat || EventPrizes.IsOwnedLook(mDataModel.GetItemByIdx(i)));
        }
        if (mDataModel.GetNotHaveItemIdx() is not [var shown, var count, var next])
            return;
        // With the first two of five owned, shown is 2 and the last lit light is 1. Decorations
        // owned beyond the first gap do not count.
        mMaxIdx = shown - 1;
        // The last decoration is already owned when its show begins, so next is -1; the icon stays
        // because the show starts from its position.
        ImgGiftIcon.SetSelfActive(next >= 0 || Christmas.CheckChristmasPassStageState());
        // The text names the wins still needed: with a limit of 5 and 3 counted it says 2.
        InfoLab2.Value = next < 0
            ? LocalizedLang.GetUIValueByKey("Christmas_allWon")
            : LocalizedLang.GetUIValueByKey(MainLevel.IsLeft ? nameof(LangTypeKey.ChristmasActivities_tips2) : "Christmas_challenge",
                [$"{Christmas.mLevellimit - Christmas.GetChristmasPassStageNum()}"]);
        DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.Christmas);
        // While a guide plays no show starts, and the waiting sign stays set for a later opening.
        if (GuideManager.Instance.IsPlayGuide())
            return;
        // This place outlives its show, so it is not enough by itself: the sign must be set, or
        // isReward must say that this is the second opening.
        int granted = Christmas.modelDataVO.mGrantedIdx;
        if (Christmas.GetItemByIdx(granted) is ItemRewardVO look && (Christmas.CheckChristmasPassStageState() || Data.isReward))
        {
            HoldInput(true);
            if (Christmas.CheckChristmasPassStageState())
                ShowGrant(look, granted, granted == count - 1);
            else
                FlyToList(look, granted);
        }
        else if (next >= 0 && LightViewArr.ElementAtOrDefault(Rng.Shared.Next(next, count)) is { } coming)
            this.After(ShowAfter, () => coming.OnClickIconUI());
    }

    /// <summary>The closing day is one more to play on: wins still count then. The eve's screen makes way for Christmas.</summary>
    void ShowTime()
    {
        CountDownTimeText.Value = TimeUtils.GetTimeFormat(mDataModel.SecondsLeft);
        // A running show or animation is left to finish; a later tick closes the screen.
        if (!holdsInput && !isPlayAnimation && !mDataModel.IsCurrent)
            CloseViewAin();
    }

    void ShowGrant(ItemRewardVO look, int idx, bool isBigGift)
    {
        // The big gift is the last decoration and has no light to play. For the others InitUIView
        // has already lit the light, since the look is owned, so it is darkened first and lit
        // again with the effect.
        if (!isBigGift && LightViewArr.ElementAtOrDefault(idx) is { } light)
        {
            light.SetBrightDarkState(false);
            this.After(ShowAfter, () => LightUp(light));
        }
        this.After(GrantSeconds, () =>
        {
            // The position is read before the screen closes. The sign is cleared before the reward
            // view opens, or the reopened screen would play this show again instead of the flight.
            // Closing also releases the input through OnExit.
            var gift = ImgGiftIcon.Position;
            Christmas.ClearChristmasPassStageRewardSign();
            CloseView(false);
            if (isBigGift)
                OpenBigGift(look, gift);
            else
                ListReward(look);
        });
    }

    void LightUp(ChristmasLightViewLogic light)
    {
        // Moved before it is switched on, so the effect starts at the light.
        RewardParticleSystem.Transform.Position = light.Transform.Position;
        RewardParticleSystem.SetActive(true);
        light.SetBrightDarkState(true);
        AudioManager.Instance.PlayEffect("sound_special_button_click_3");
    }

    /// <summary>The box leads to the picker only where another look stands; for an empty slot the gift flies to the list like the others.</summary>
    static void OpenBigGift(ItemRewardVO look, Vector3 from)
    {
        var box = new TaskView_openbox_nodeData { RewardList = [look], boxType = ChristmasBox, starItem = from, isExtendReward = true, isUseOutData = true };
        // This screen is closed by then, so the reopening runs on the static Tween and not on the
        // view.
        if (!Player.cosplayDataModel.IsTaken(look.id, look.itemValue))
            box.EndCallback = static () => Tween.After(0, static () => Open(new() { state = 2, isReward = true }));
        ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(box, ViewManager.ViewLayer.NORMAL, false);
    }

    /// <summary>Where another look stands on the slot the player chooses between them; otherwise the decoration flies to the list.</summary>
    static void ListReward(ItemRewardVO look)
    {
        // Read once, so that the callback judges the slot as it was when the reward was shown.
        bool isDressed = Player.cosplayDataModel.IsTaken(look.id, look.itemValue);
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData
        {
            itemRewardList = [look], isMoreCreate = false, centerSpecialId = look.id, cosplayId = look.itemValue,
            isGOUnLockSlot = isDressed,
            cosplayCallBack = () =>
            {
                // With another look on the slot and upgrades waiting, the screen stays closed. In
                // the other cases it reopens, and the flight follows only if the slot was free.
                if (!isDressed || ProsperityLevelManager.Instance.GetUpgradeProsVOList() is not { Count: > 0 })
                    Open(new() { state = 2, isReward = !isDressed });
            },
        }, ViewManager.ViewLayer.POP, false);
    }

    void FlyToList(ItemRewardVO look, int idx)
    {
        // Without a picture nothing flies and Land never runs, so the input has to be released
        // here.
        if (RewardPicture.NameOf(look) is not { Length: > 0 } picture)
        {
            HoldInput(false);
            return;
        }
        flyEffectImg.Sprite = Load<Sprite>(picture);
        this.After(ShowAfter, () =>
        {
            // Starts at the decoration's light, or at the gift icon when that place has no light.
            flyEffectImg.Transform.Position = (LightViewArr.ElementAtOrDefault(idx)?.Transform ?? ImgGiftIcon).Position;
            flyEffectImg.SetSelfActive(true);
            flyEffectImg.Transform.MoveTo(flyEffectEnd.Position, FlySeconds).SetEase(Ease.OutCubic).OnComplete(Land);
        });
    }

    void Land()
    {
        flyEffectImg.SetSelfActive(false);
        // Input stays held until the clip has ended; only then does the list open.
        this.PlayClip(flyEffectEnd.GetComponent<Animation>(), "ChristmasPreheatView_LIhe_ani", () =>
        {
            HoldInput(false);
            ChristmasPreheatRewardViewLogic.Open(new() { maxUnLockIdx = mMaxIdx, isAnim = true });
        });
    }

    void HoldInput(bool isHeld)
    {
        // Repeated calls are ignored, so each hold of the mask gets one release even when Land and
        // OnExit both ask for it.
        if (holdsInput == isHeld)
            return;
        holdsInput = isHeld;
        if (isHeld)
            ViewManager.Instance.HoldTouchMask(this);
        else
            ViewManager.Instance.ReleaseTouchMask(this);
    }
}
