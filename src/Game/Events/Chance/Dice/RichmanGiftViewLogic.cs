/*
 * Lists one RichmanGiftItemLogic for each RichmanGiftType, and shows above them how long double
 * dice last. The items handle their own videos and purchases; this view only refreshes the time on
 * each timer event and calls closeCall on exit, which lets the board raise its buttons again.
 */
using QTK;

/// <summary>The stall by the trail: double dice for a video, the golden road and golden dice.</summary>
[PrefabPath("RichmanGiftView")]
public sealed class RichmanGiftViewLogic : CountedDialogLogic
{
    public Text lbDoubleDiceTime;
    public GameObject ListContent;

    public override void OnEnter()
    {
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.BOOMING, TopUIInfoType.ENTERTAIN).WithoutPlus();
        RichmanReports.Open(RichmanReports.Stall);
        foreach (var kind in Enum.GetValues<RichmanGiftType>())
            ViewManager.Instance.ShowItem<RichmanGiftItemLogic>(kind, ListContent, this);
        AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
        // Fills the label at once instead of at the first timer event.
        OnUpdateTime(0, null);
    }

    public override void OnExit()
    {
        base.OnExit();
        DataOrNew<RichmanGiftViewData>().closeCall?.Invoke();
    }

    public void OnClickClose() => CloseViewAin();

    void OnUpdateTime(int tag, object data)
        => lbDoubleDiceTime.Value = TimeManager.Instance.GetSecondStringOfMinutes(Player.richManGiftModel.GetDoubleDiceEndtime());
}
