/*
 * Gathers the slots of the restaurants when the staff screen opens and hands them to a list with
 * one entry per restaurant. OnEnter reads the model first and fills the list a frame later; each
 * entry then reads OpenRestaurant and NewNpcSlotID from here to decide whether to unfold itself.
 * Other screens hide, show or close this one through Tell, which goes by the event manager and so
 * needs no reference to it.
 */
using System.Collections;
using QTK;

/// <summary>The staff of every restaurant. It opens on the newest slot.</summary>
[PrefabPath("NpcEmployNpcSlotView")]
public sealed class NpcEmployNpcSlotViewLogic : CountedDialogLogic
{
    public enum NpcEmployViewState { State_Hide, State_Show, State_Close, State_Show_UpdateNpcHead }

    public Text lbTitle;
    public GameObject BtnTips;
    public ListView scrollView;
    /// <summary>The upper and the lower end of the band in which silhouettes are drawn.</summary>
    public List<Transform> hideTransList = [];

    List<List<INPCEmploySlotVO>> OneRestaurantSlotList = [];

    public bool IsClickOpen => DataOrNew<NpcEmployNpcSlotViewLogicData>().isClickOpen;
    /// <summary>The slot whose lock comes off before the player's eyes; -1 without one.</summary>
    public int NewNpcSlotID { get; private set; } = -1;
    public int OpenRestaurant { get; private set; } = 1;

    public static void Tell(NpcEmployViewState state) => EventManager.Instance.DispatchEvent(UserEventType.NPC_EMPLOY_VIEW_EVENT, state);

    public override void OnEnter()
    {
        this.CoverHud();
        AddEventListener(UserEventType.NPC_EMPLOY_VIEW_EVENT, JudgeViewState);
        InitData();
        StartRoutine(UpdateScrollView());
        StaffReports.SlotsOpened(IsClickOpen);
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(lbTitle, "NPC_EMPLOY_TITLE");

    void InitData()
    {
        var staff = Player.npcEmployModel;
        // The model answers with a pair: the restaurant's map at 0 and the slot's ID at 1. Without
        // a new slot the ID is negative, and the restaurant of the last unlocked slot is opened
        // instead.
        var newest = staff.getLastNewNpcSlotID(true);
        NewNpcSlotID = newest[1];
        OpenRestaurant = NewNpcSlotID < 0 ? staff.getLastUnlockNpcSlotID()[0] : newest[0];
        // The extra list holds a single made-up slot, because an entry learns its restaurant from
        // its first slot. Its MapID of -1 marks the "coming soon" entry at the end.
        OneRestaurantSlotList = [.. staff.GetNPCSlotData(), [new() { MapID = (int)RestaurantType.Restaurant_soon }]];
    }

    IEnumerator UpdateScrollView()
    {
        yield return null;
        scrollView.UpdateList(OneRestaurantSlotList, this);
    }

    /// <summary>The screen steps aside while the shop is open.</summary>
    void JudgeViewState(int tag, object data)
    {
        // Closing has to be tested first, since the pattern below matches every state.
        if (data is NpcEmployViewState.State_Close)
            CloseView(false);
        else if (data is NpcEmployViewState state)
        {
            // Only the content and the backdrop are switched off. The screen stays open and goes
            // on listening, so a later State_Show can bring it back.
            ContentBg.GameObject.SetSelfActive(state != NpcEmployViewState.State_Hide);
            GrayBg.GameObject.SetSelfActive(state != NpcEmployViewState.State_Hide);
        }
    }

    /// <summary>
    /// While the content is hidden this returns false without asking the base class.
    /// </summary>
    public override bool OnBackPressed() => ContentBg.GameObject.ActiveSelf && base.OnBackPressed();
    public void OnClickClose() => CloseView(false);

    public void OnClickTips()
    {
        var tip = new NpcEmployBubbleTipsLogicData
        {
            contentPos = BtnTips.Transform.Position + new Vector3(0.1f, -0.11f, 0),
            bubbleDirect = NpcEmployBubbleTipsLogicData.BubbleDirect.DIR_Right,
            TipsKey = "NPC_EMPLOY_BubbleTips",
            ParentView = GameObject,
        };
        ViewManager.Instance.ShowView<NpcEmployBubbleTipsLogic>(tip, ViewManager.ViewLayer.POP, true);
        StaffReports.TipsOpened();
    }
}
