/*
 * Draws one slot as a card in one of three states: staffed, open but vacant, or locked. OnEnter
 * picks the state from what the model has saved, and InitState switches the parts of the card to
 * match. A slot that has just opened is drawn as locked first, and ShowSlotUnlockAni then plays it
 * open. The saved state is asked from the model afresh at each use, so an update event that names
 * this slot is enough to redraw it. A click on the button or the invitation hides the slot view
 * and opens the staff shop for this slot.
 */
using QTK;

/// <summary>The card of a slot: who works there, or an invitation, or what it takes to open it.</summary>
[PrefabPath("NpcEmployNpcSlotInfo")]
public sealed class NpcEmployNpcSlotInfoLogic : BaseViewLogic
{
    enum NpcSlotViewState { Unlock_HasNpc, Unlock_NoNpc, Lock }

    const string UnlockClip = "NpcEmployNpcSlot_ani";
    /// <summary>
    /// The day shown when the task model gives no day above zero. A slot that doesn't open by a
    /// task shows its Param instead.
    /// </summary>
    const int UnknownDay = 100;
    /// <summary>
    /// Local places for entries 1 to 4 of changeDirectNode, in that order. Entry 0 is flipped, not
    /// moved.
    /// </summary>
    static readonly Vector3[] MirroredPlaces = [new(225, -119, 0), new(23, -20, 0), new(80, -166, 0), new(3, 0, 0)];

    /// <summary>The card, the head's frame, the texts, the button and the arm to the line.</summary>
    public List<GameObject> changeDirectNode = [];
    public Image occ_icon;
    public Text occ_lbName;
    public GameObject occ_npcNode;
    public Text occ_lbNpcName;
    public Text occ_lbNpcTime;
    public Text occ_lbPutNewNpc;
    public GameObject occ_lock;
    public Text occ_lbUnlockTips2;
    public Image occ_lockIcon;
    public GameObject replaceBtn;
    public Image slot_head;
    public SilhouetteItem slot_head_shadow;
    public GameObject addNode;
    public GameObject lockNode;
    public GameObject lockNodeEffect;
    public GameObject _RedPoint;

    NpcEmployNpcSlotInfoLogicData Data;

    static NPCEmployModel Staff => Player.npcEmployModel;
    INPCEmploySlotVO Slot => Data.ncpSlotVO;
    NpcEmploySlotStateVO Saved => Staff.GetOneNpcSlotStateVO(Slot.Id);
    /// <summary>The day or the prosperity that opens the slot.</summary>
    string Requirement => $"{(!Slot.IsUnlockType_Task() ? Slot.Param
        : Player.townTaskModel.GetTaskDayById(Slot.Param) is > 0 and var day ? day : UnknownDay)}";

    public INPCEmploySlotVO GetSlotVO() => Slot;

    public override void OnEnter()
    {
        AddEventListener(UserEventType.NPC_EMPLOY_INFO_Update, UpdateHead);
        Data = DataOrNew<NpcEmployNpcSlotInfoLogicData>();
        JudgeChangeDirect();
        addNode.Name = $"addNpcNode_{Slot.Id}";
        this.ShowOccupation(Slot.Occupation, occ_icon, occ_lbName);
        bool isNew = Slot.Id == Data.newNpcSlotID;
        // A new slot is open in the saved data already, but starts as locked so that the clip has
        // a padlock to remove. An npcID below 1 means nobody; the model writes -1 for that.
        InitState(isNew || !Saved.unlock ? NpcSlotViewState.Lock : Saved.npcID < 1 ? NpcSlotViewState.Unlock_NoNpc : NpcSlotViewState.Unlock_HasNpc);
        if (isNew)
            this.After(0.1, ShowSlotUnlockAni);
        UpdateRedPoint();
    }

    /// <summary>
    /// Direction 0 keeps the prefab's layout. Any other value flips the first node and moves the
    /// next four, so the list must hold at least five.
    /// </summary>
    void JudgeChangeDirect()
    {
        if (Data.npcSlotDirect == 0)
            return;
        changeDirectNode[0].Transform.LocalScale = new(-1, 1, 1);
        for (int i = 0; i < MirroredPlaces.Length; i++)
            changeDirectNode[i + 1].Transform.LocalPosition = MirroredPlaces[i];
    }

    void InitState(NpcSlotViewState state)
    {
        bool isStaffed = state == NpcSlotViewState.Unlock_HasNpc;
        foreach (var part in new[] { slot_head.GameObject, replaceBtn, occ_npcNode })
            part.SetSelfActive(isStaffed);
        slot_head_shadow.GameObject.SetSelfActive(!isStaffed);
        addNode.SetSelfActive(state == NpcSlotViewState.Unlock_NoNpc);
        occ_lbPutNewNpc.GameObject.SetSelfActive(state == NpcSlotViewState.Unlock_NoNpc);
        lockNode.SetSelfActive(state == NpcSlotViewState.Lock);
        occ_lock.SetSelfActive(state == NpcSlotViewState.Lock);
        // Goes by the saved state, not by the one that is drawn: a new slot shown as locked for
        // its clip doesn't get the grey name.
        if (!Saved.unlock)
            occ_lbName.Color = new(0.42f, 0.45f, 0.49f);
        if (state == NpcSlotViewState.Lock)
            ShowRequirement();
        // The silhouette is set up only when the list holds exactly two nodes, taken as top and
        // foot.
        if (!isStaffed && Data.hideNodeList is [var top, var foot])
            slot_head_shadow.InitData(Slot.shadow, top, foot);
        if (!isStaffed || StaffRows.Npc(Saved.npcID) is not { } npc)
            return;
        slot_head.Sprite = Load<Sprite>(npc.PicPortrait + "_bg");
        occ_lbNpcName.Value = npc.ShownName();
        occ_lbNpcTime.Value = StaffRows.TimeSaved(npc.buffTime);
    }

    void ShowRequirement()
    {
        if (Slot.IsUnlockType_Task())
            occ_lockIcon.Sprite = Load<Sprite>("taskicon");
        // Wording is empty for a slot that opens neither by a task nor by prosperity; the label
        // then keeps its text.
        if (Wording(LangTypeKey.Task_Day_value, LangTypeKey.Prosperity_lv_value) is { Length: > 0 } text)
            occ_lbUnlockTips2.Value = text;
    }

    string Wording(LangTypeKey byTask, LangTypeKey byProsperity) => Slot.IsUnlockType_Task() || Slot.IsUnlockType_Prosperity()
        ? LocalizedLang.GetUIValueByKey(Slot.IsUnlockType_Task() ? byTask : byProsperity, Requirement)
        : "";

    /// <summary>Then an invitation, or whoever came with the place.</summary>
    void ShowSlotUnlockAni()
    {
        bool isVacant = Saved.npcID < 1;
        addNode.SetSelfActive(isVacant);
        lockNodeEffect.SetSelfActive(true);
        // Touches stay held until the clip's callback releases them.
        var release = this.HoldTouches();
        this.PlayClip(changeDirectNode[1].GetComponent<Animation>(), UnlockClip, () =>
        {
            release();
            lockNode.SetSelfActive(false);
            lockNodeEffect.SetSelfActive(false);
            // A vacant slot has had its invitation since the start of the clip; a staffed one gets
            // its head and texts only now.
            if (!isVacant)
                InitState(NpcSlotViewState.Unlock_HasNpc);
        });
        // Runs on a timer of its own, not at the end of the clip, so nothing here may count on the
        // callback above having run.
        this.After(0.6, () =>
        {
            occ_lock.SetSelfActive(false);
            occ_lbPutNewNpc.GameObject.SetSelfActive(isVacant);
            UpdateRedPoint();
        });
    }

    void UpdateRedPoint() => _RedPoint.SetSelfActive(Staff.NpcSlotRedPoint_Single(Slot));

    /// <summary>A hire elsewhere can change this slot's dot too.</summary>
    void UpdateHead(int tag, object slotID)
    {
        UpdateRedPoint();
        // slotID is boxed, so Equals asks for the same type as well as the same value. An event
        // for another slot goes no further than the dot.
        if (!Slot.Id.Equals(slotID) || !Saved.unlock)
            return;
        InitState(NpcSlotViewState.Unlock_HasNpc);
        // The room's title shows the time its whole staff saves, which a change here alters.
        Data.tableLogic?.UpdateNpcTime(Slot.MapID, Slot.RangeID);
    }

    public void OnClickReplace() => OnClickPutNewNpc();

    public void OnClickPutNewNpc()
    {
        if (!Data.slotViewLogic.Exists())
            return;
        NpcEmployNpcSlotViewLogic.Tell(NpcEmployNpcSlotViewLogic.NpcEmployViewState.State_Hide);
        Staff.ShowNpcEmployShopView(Slot.Occupation, Slot.Id);
    }

    public void OnClickLock()
    {
        var padlock = lockNode.Transform.Find("lock");
        // Shakes the padlock one step after the other: to 20 degrees, across to -20, then back to
        // 0, in 0.05 + 0.1 + 0.05 = 0.2 seconds.
        new Sequence().Append(Turn(20, 0.05)).Append(Turn(-20, 0.1)).Append(Turn(0, 0.05)).SetTarget(padlock);
        TipViewLogic.Show(Wording(LangTypeKey.NPC_EMPLOY_OCC_UnlockSlotTips_Task, LangTypeKey.NPC_EMPLOY_OCC_UnlockSlotTips_Prosperity));

        Tween Turn(float degrees, double seconds) => padlock.LocalTurnTo(new Vector3(0, 0, degrees), seconds).SetEase(Ease.InOutSine);
    }
}
