/*
 * Lets the player try on and choose a costume for one town slot. OnEnter moves to the slot's map,
 * and Enter then changes the town, adds the listeners and fills the strip. A tap comes back from
 * the strip as two events: one updates the buttons, the other previews the costume. An answer goes
 * through OnClickClose, or through ConfirmChose, doOkLogic and Finish; both end in PlayExitAnim,
 * whose CloseView leads to OnExit. OnExit undoes what Enter did to the town, and IsAnswered keeps
 * a second answer from being taken.
 */
using System.Collections;
using QTK;
using static CustomEvent.EventTypeVal;

/// <summary>
/// The picker: a strip of a slot's costumes, each tried on in the town at a tap. Nothing is stored before the player confirms or closes.
/// Whoever opens it adapts it through its <see cref="Data"/>; <see cref="CostumePayment"/> takes the price.
/// </summary>
[PrefabPath("CosplayChoseView")]
public sealed class CosplayChoseViewLogic : BaseViewLogic, IBaseViewCounter
{
    /// <summary>What stands at the map's lower edge would be hidden by the cards.</summary>
    const float FootRoom = 2.4f;
    public static readonly TopUIInfoType[] TopSub = [TopUIInfoType.BOOMING, TopUIInfoType.COIN, TopUIInfoType.MONEY];
    public static readonly TopUIInfoType[] TopSubExchange = [TopUIInfoType.COLLECTION];

    /// <summary>Until this guide is over the strip is kept short.</summary>
    const string FirstChoiceGuide = "Guide_7_003_1";
    /// <summary>
    /// Also the range from which the automatic run draws its costume.
    /// </summary>
    const int FirstChoices = 3;
    const int FirstEventCostume = 100;
    const int ClosedByCancel = 1, ClosedByOk = 2;
    const float CellPause = 0.15f, SecondsPerCell = 0.2f, LeaveSeconds = 0.4f;

    static readonly KeyValuePair<Vector3, float>[] kvpTargetMove = [new(new(0, 370, 0), 0.3f), new(new(0, -20, 0), 0.15f)];
    static readonly KeyValuePair<Vector3, float>[] kvpItemScal = [new(new(1.2f, 1.2f, 1), 0.3f), new(new(0.95f, 0.95f, 1), 0.2f), new(Vector3.One, 0.2f)];

    public GameObject GrayBg;
    public Transform Target;
    public CommonTableViewLogic CosplayTableView;
    public AniButton CloseBtn, OkBtn, ADBtn;
    public Text NameText, OkText;
    public CostumeOffers Offers;

    [NotCopied] public CosplayChoseViewData Data;
    /// <summary>The player has left without choosing.</summary>
    [NotCopied] public bool isClose;

    /// <summary>How often each costume was tried on.</summary>
    readonly Dictionary<int, int> g_skin_select_time = [];
    SlotManagerMode m_preManagerMode;
    /// <summary>
    /// The map that was shown before the picker moved to the slot's own; OnExit goes back to it if
    /// Data.ComesBack.
    /// </summary>
    int home;
    /// <summary>
    /// Tells OnExit whether Enter ran, since the view can close before the map has changed.
    /// </summary>
    bool hasEntered;
    bool isConfirmed;
    /// <summary>
    /// Keeps OnExit from sending SLOT_UNLOCK_COMPLETE a second time after Finish has sent it.
    /// </summary>
    bool hasReported;

    public ITownCosplayItem Selected => CosplayTableView.getDataByIndex(CosplayTableView.m_selectIndex);

    static TownSlotManager Slots => TownSlotManager.Instance;
    static CosplayDataModel Costumes => Player.cosplayDataModel;
    /// <summary>
    /// Once true, taps, refreshes and further answers are ignored, and GiveTownBack leaves the
    /// slot's look as the answer set it.
    /// </summary>
    bool IsAnswered => isClose || isConfirmed;

    /// <summary>The rows that are on offer. The first of all is the wreck.</summary>
    public static List<ITownCosplayItem> filterList(List<ITownCosplayItem> list) =>
    [
        .. list.Skip(1)
            .Where(static row => row.isShowNoOwn != 0 || !Costumes.isCosplayLock(row.slotID, row.id))
            .Where(static row => row.cookbook == 0 || CookBookManager.Instance.IsCookBookActive(row.cookbook))
            .Take(GuideManager.Instance.mGuideModel.IsFinish(FirstChoiceGuide) ? int.MaxValue : FirstChoices),
    ];

    public static bool NeedsVideo(ITownCosplayItem row) => row.consumeType == CosplayConsumeType.CCT_ADVIDEO && Costumes.isCosplayLock(row.slotID, row.id);

    public override void OnEnter()
    {
        Data = DataOrNew<CosplayChoseViewData>();
        Data.view = this;
        // Holds off the back key until PlayEnterAnim clears it.
        isPlayAnimation = true;
        UISwitchMapSliderLogic.switchMapSource = Data.switchMapSource;
        // Has to be read before the next call changes the map.
        home = TownMapCtrl.Instance.GetCurTownMapID();
        Slots.GoSwitchTownMapBySlotID(Data.slotId, isSwitched =>
        {
            if (isSwitched || GameConst.GAME_SCENE != GameSceneType.ChallengeScene)
                Enter();
            else
                UICloudFlipEffectViewLogic.Show(resLoader, part => (Enter + part)(), null);
        });
    }

    public override void OnExit()
    {
        if (hasEntered)
            GiveTownBack();
        Showpiece.Leave(Data);
        // A story waits for the look of what it has built, however the picker goes.
        if (Data.unlock && !hasReported)
            DispatchEvent(UserEventType.SLOT_UNLOCK_COMPLETE, Data.slotId);
        if (Data.ComesBack)
            Slots.ComeBackTo(home, Data.OnExit);
        else
            Data.OnExit();
        TimeToLook.Then(() => CostumeShows.BringGuestsBack(Data));
        DispatchEvent(ShowCosplayView, true);
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnClickClose();
        return true;
    }

    /// <summary>Tries a costume on.</summary>
    public void Preview(int cosplayId)
    {
        // While the pack of diamonds hides the picker, or after an answer, a late event must not
        // change the slot.
        if (!GameObject.ActiveSelf || IsAnswered)
            return;
        g_skin_select_time[cosplayId] = g_skin_select_time.GetValueOrDefault(cosplayId) + 1;
        Slots.CreateSlotPreviewCmdAndPlay(Data.slotId, cosplayId, null, false);
        Slots.PlayStopGlinting(Data.slotId, true);
        Slots.PlaySlotScalAnim(Data.slotId);
        AudioManager.Instance.PlayEffect("sound_main_jianzao_xuanze");
    }

    /// <summary>The slot gets back what it wore.</summary>
    public void OnClickClose()
    {
        if (IsAnswered)
            return;
        // Set first, so that GiveTownBack does not restore the look again after the preview below
        // has done it.
        isClose = true;
        // An id of 0 or more from Data wins; a negative one means the slot's stored costume. With
        // -1 from Data and 4 stored, 4 is put back.
        int id = Data.OnClickClose() is >= 0 and var kept ? kept : Player.townModel.GetCurCosplayIdBySlotId(Data.slotId);
        Slots.CreateSlotPreviewCmdAndPlay(Data.slotId, id, null, true);
        Slots.PlayStopGlinting(Data.slotId, false);
        ReportClose(ClosedByCancel, id);
        PlayExitAnim();
    }

    /// <summary>The shop has closed, and the picker goes with it.</summary>
    public void OnClickCloseTag(int tag)
    {
        Data.closeParamsTag = tag;
        OnClickClose();
    }

    public void OnClickOk()
    {
        // Only a negative result or 1 goes on to confirm; on 0, for example, the picker stays as
        // it is.
        if (!IsAnswered && Data.OnClickOk() is < 0 or 1)
            ConfirmChose(-1);
    }

    /// <param name="index">In the strip; below 0 for the selected one.</param>
    public void ConfirmChose(int index)
    {
        if (IsAnswered)
            return;
        if ((index < 0 ? Selected : CosplayTableView.getDataByIndex(index)) is not { } row)
        {
            // Neither flag is set here, so GiveTownBack puts the stored look back over anything
            // that was tried on.
            PlayExitAnim();
            return;
        }
        // Read before the payment and the saving, because it decides on the price, the prosperity
        // and the reveal.
        bool isLock = Costumes.isCosplayLock(Data.slotId, row.id);
        // Nothing is settled yet: if the callback doesn't come, the picker stays open and the
        // costume locked.
        if (NeedsVideo(row))
            RewardVideo.Show(CostumePayment.CostumeVideo, () => TakeForVideo(row));
        else if ((isLock ? CostumePayment.Pay(this, row) : CostumeWay.Free) is { } way)
        {
            // An owned costume that the player has not yet seen revealed is revealed like a new
            // one.
            bool isUnseen = !Costumes.GetCosplayAnimState(Data.slotId, row.id);
            if (isLock)
                Data.ChangeProsperityNums(row);
            Data.DotEventSuccess(row.id);
            doOkLogic(row, way, isLock || isUnseen);
        }
    }

    void Enter()
    {
        // The map change and the cloud effect call back later, when the view may be gone.
        if (!this.Exists())
            return;
        hasEntered = true;
        Showpiece.Show(Data);
        TownMapCtrl.Instance.GOOpenTownMapAreaBySlotID(Data.slotId, true);
        if (!QZStoryManager.Instance.isStorying)
            this.After(Showpiece.FadeSeconds, () => CostumeShows.HideGuests(Data));
        Data.ChallengeSceneHandle();
        Data.OnEnter(GameObject);
        // Has to be kept before the next line, which may change the mode; GiveTownBack needs it to
        // choose the same branch.
        m_preManagerMode = Slots._slotMode;
        SetSlotCosplayBtnVisible(SlotManagerMode.SMM_COSPLAY_CHOSE, false);
        // The listeners have to be in place before InitTableview, whose first selection sends
        // COSPLAY_ITEMSCAL and so sets the name and the buttons.
        AddEventListener(COSPLAY_PREVIEW, (_, id) => Preview((int)id));
        AddEventListener(COSPLAY_ITEMSCAL, (_, _) => UpdateConfirmBtn());
        AddEventListener(COSPLAY_REWARD_DATA_CHANGE, (_, _) => ShowWhatIsOwned());
        AddEventListener(COSPLAY_CHOSE_SWITCH, (_, slotId) => Switch((int)slotId));
        AddEventListener(CloseTaskView, (_, _) => Data.CloseSelf());
        DispatchEvent(CloseCoplayViewBack, false);
        DispatchEvent(OpenCoplayViewBack, false);
        DispatchEvent(ShowCosplayView, false);
        // The hold is taken in this view's name, and GiveTownBack releases it with the same view
        // and false.
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, true));
        CosplayChoseViewLogic.SetCameraCurve(Transform);
        InitTableview();
        InitBtn();
        Offers.Open(this);
        TownCamera.Current?.SetFootRoom(FootRoom);
        FocusToSlot();
        PlayEnterAnim();
    }

    void GiveTownBack()
    {
        TownCamera.Current?.SetFootRoom(0);
        // Closed from outside: what was only tried on must not stay.
        if (!IsAnswered)
            Slots.PutStoredLookBack(Data.slotId);
        SetSlotCosplayBtnVisible(SlotManagerMode.SMM_COSPLAY, true);
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, false));
    }

    void SetSlotCosplayBtnVisible(SlotManagerMode mode, bool isShowToTask)
    {
        // If the town was in costume mode before, the whole mode changes; otherwise only the slot
        // buttons are hidden or shown.
        if (m_preManagerMode == SlotManagerMode.SMM_COSPLAY)
            Slots.SetCosplayMode(mode);
        else
            Slots.SetSlotCosplayBtnVisibleToTask(isShowToTask, true);
    }

    void InitTableview()
    {
        var shown = filterList(StoryDataManager.Instance.GetCosplayListBySlotId(Data.slotId) ?? []);
        int chosen = Data.InitTableview(shown);
        CosplayTableView.InitData(shown, resLoader);
        // Despite its name, selectCosplayIndex is compared with row ids. It goes first, then the
        // id from Data.InitTableview, then the costume the slot has stored.
        int id = Data.selectCosplayIndex >= 0 ? Data.selectCosplayIndex : chosen >= 0 ? chosen : Player.townModel.GetCurCosplayIdBySlotId(Data.slotId);
        // An id missing from the strip falls back to the second cell: with 2, 4 and 5 shown, id 5
        // gives index 2 and id 0 gives 1.
        int index = shown.FindIndex(row => row.id == id) is >= 0 and var found ? found : 1;
        // The costume selected at the start is reported with 0 tries unless the player taps it.
        g_skin_select_time.TryAdd(id, 0);
        if (shown.Count > 0)
        {
            CosplayTableView.SetSelectLogic(index);
            CosplayTableView.SetNormalizedPosition(true, index);
        }
        InfoReport.ReportSlotOpen(Data.slotId, Data.openType, id);
    }

    void InitBtn()
    {
        CloseBtn.SetSelfActive(!Data.unlock);
        GrayBg.SetActive(Data.unlock);
        Data.InitBtn();
    }

    void UpdateConfirmBtn()
    {
        if (Selected is not { } row)
            return;
        NameText.Value = row.des;
        bool isForSale = CostumePayment.PriceIconOf(row) is not null && Costumes.isCosplayLock(Data.slotId, row.id);
        OkText.Value = LocalizedLang.GetUIValueByKey(isForSale ? "Costume_Buy" : "Costume_Choose");
        // Shown first, so that Data.UpdateConfirmBtn can still change it. The video check comes
        // last and so has the final word: its button takes the place of this one.
        OkBtn.SetSelfActive(true);
        Data.UpdateConfirmBtn(row);
        ADBtn.SetSelfActive(NeedsVideo(row));
        if (NeedsVideo(row))
            OkBtn.SetSelfActive(false);
    }

    /// <summary>The shop, which opens over the picker, may have brought one of its looks.</summary>
    void ShowWhatIsOwned()
    {
        if (IsAnswered)
            return;
        // Locks and prices are redrawn in place; the selection and the scroll position stay.
        CosplayTableView.RefreshCells();
        UpdateConfirmBtn();
    }

    void FocusToSlot()
    {
        // With a focus, the glint waits for the callback of the camera's move, by which time the
        // picker may be closed or answered; Glint checks for that.
        if (Data.isFocus)
            Slots.FocusToSlotById(Data.slotId, Glint, false, false);
        else
            Glint();
    }

    void Glint()
    {
        if (this.Exists() && !IsAnswered)
            Slots.PlayStopGlinting(Data.slotId, true);
    }

    void PlayEnterAnim()
    {
        // Cells start at size zero, and ShowCells brings them up one by one in the order of their
        // rows.
        var cells = CosplayTableView.Cells;
        foreach (var cell in cells)
            cell.Transform.LocalScale = Vector3.Zero;
        // The shop may hide this view meanwhile, which would end a routine of its own.
        ComponentUtil.SequenceMoveAnim(Target, kvpTargetMove, Ease.OutQuad, true, true, () => TouchManager.Instance.StartRoutine(ShowCells()));
        // Five cells hold the back key off for 5 * 0.2 + 0.15 = 1.15 seconds.
        this.After(cells.Count * SecondsPerCell + CellPause, () => isPlayAnimation = false);
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.SELECT_COSPLAY, ChooseForAutoRun);
    }

    IEnumerator ShowCells()
    {
        foreach (var cell in CosplayTableView.Cells)
        {
            yield return Wait.Seconds(CellPause);
            // The routine belongs to TouchManager and runs on after the picker has closed, when
            // its cells may be gone.
            if (cell.Exists())
                ComponentUtil.SequenceScalAnim(cell.Transform, kvpItemScal, null, CosplayTableView.cellScalNum);
        }
    }

    /// <summary>The runner can watch no video and reach no level, so it takes only what money buys.</summary>
    void ChooseForAutoRun()
    {
        if (!this.Exists())
            return;
        int index = Rng.Shared.Next(FirstChoices);
        // A missing row fails the pattern too, so a short strip also falls back to the first cell.
        // Drawing 2 on a video row gives index 0 and a click at position 1.
        if (CosplayTableView.getDataByIndex(index) is not { consumeType: CosplayConsumeType.CCT_COIN or CosplayConsumeType.CCT_MONEY })
            index = 0;
        CosplayTableView.OnCellClick(index + 1);
        Log.I("随机装扮：" + Selected?.id + " (a look by chance)");
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.SELECT_COSPLAY, () =>
        {
            if (this.Exists())
                ConfirmChose(index);
        });
    }

    void Switch(int slotId)
    {
        if (Data.unlock)
            return;
        // Closes this slot first, so its stored look is back before the new picker opens for the
        // other one.
        OnClickClose();
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(new CosplayChoseViewData { slotId = slotId, isFocus = true }, ViewManager.ViewLayer.NORMAL, false);
    }

    /// <summary>A video that was watched pays once, also when the picker has gone meanwhile.</summary>
    void TakeForVideo(ITownCosplayItem row)
    {
        // The costume may have been unlocked since the video began; then it is neither rewarded
        // nor saved again.
        if (!NeedsVideo(row))
            return;
        if (row.prosperityReward > 0)
        {
            Slots.ChangeProsperityNums(row.slotID, row.id, true);
            CosplayChoseViewLogic.PlayProsperousRewardEffect(row.slotID, true, 1, false);
        }
        if (this.Exists())
            doOkLogic(row, CostumeWay.Video, true);
        else
            Costumes.SaveCosplaySlot(row.slotID, row.id, true);
    }

    /// <param name="isLock">It is new to the player, and is revealed.</param>
    void doOkLogic(ITownCosplayItem row, CostumeWay getType, bool isLock)
    {
        // From here on, closing the view leaves the new look in place.
        isConfirmed = true;
        int slotId = Data.slotId;
        Slots.PlayStopGlinting(slotId, false);
        Slots.CreaetCmdAnimAndSaveCosplay(slotId, row.id, isLock);
        Slots.PlaySlotAllCmd(slotId, () => Slots.CreateSlotBuildTimerBySlotId(slotId));
        // Data may finish its own step later, so the view is checked again before Finish uses it.
        this.After(0, () => Data.DoOkLogic(() =>
        {
            if (this.Exists())
                Finish(row, getType, isLock);
        }));
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_CosplayBtn);
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_TopMenuBtn);
    }

    void Finish(ITownCosplayItem row, CostumeWay getType, bool isLock)
    {
        // A free choice is reported by the row's own way of payment, any other by the way that was
        // really used.
        int way = getType == CostumeWay.Free ? (int)row.consumeType : (int)getType;
        if (isLock)
            InfoReport.ReportSlotGet(Data.slotId, way, row.id);
        // Ids from 100 on are announced as an item reward as well; 99 is not.
        if (row.id >= FirstEventCostume)
            DispatchEvent(UpdateActiveCosplayState, new ItemRewardVO { id = Data.slotId, num = row.id, itemType = ItemRewardType.Cosplay, itemValue = row.id });
        // Has to be set before PlayExitAnim, because closing leads to OnExit, which checks it.
        hasReported = true;
        DispatchEvent(UserEventType.SLOT_UNLOCK_COMPLETE, Data.slotId);
        ReportClose(ClosedByOk, row.id);
        PlayExitAnim();
    }

    void ReportClose(int how, int cosplayId)
        => InfoReport.ReportSlotClose(Data.slotId, how, cosplayId, CostumePayment.GetCoinNum(), g_skin_select_time.Count > 0 ? g_skin_select_time : null);

    /// <summary>The view closes at once; only its panel stays, to slide away.</summary>
    void PlayExitAnim()
    {
        if (!this.Exists())
            return;
        // A hidden or zero-sized view has nothing to slide away and just closes.
        if (GameObject.ActiveSelf && Transform.LocalScale.X > 0)
        {
            var panel = Target.GameObject;
            Target.KillTweens();
            // Moved out of the view before CloseView, so that the panel outlives it; the tween
            // destroys it at the end.
            Target.SetParent(Transform.Parent);
            // The sliding panel must not catch taps that are meant for the town.
            panel.GetOrAdd<CanvasGroup>().BlocksRaycasts = false;
            Target.LocalMoveYTo(-1000, LeaveSeconds).SetEase(Ease.InQuad).OnComplete(() => Destroy(panel));
        }
        CloseView(false);
    }
}
