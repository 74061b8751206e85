using QTK;

/// <summary>Has a dot while a pizza can be sent or a tip fetched, and hops when levels have brought pizzas.</summary>
public sealed class TakeawayIconUIViewLogic : OrderIconLogic
{
    public GameObject RedImg;

    static TakeawayModel Takeaway => Player.takeawayModel;

    protected override OrderEventModel Model => Takeaway;

    public override void init()
    {
        base.init();
        if (Takeaway.GetLevelCollectNum() < 1)
            return;
        Takeaway.SetLevelCollectNum(0, true);
        RedImg.Transform.PunchScale(new(0.5f), 0.5).SetDelay(0.27);
    }

    protected override void OnUpdateTime(int tag, object data)
    {
        base.OnUpdateTime(tag, data);
        RedImg.SetActive(Takeaway.CheckRedPointState());
    }

    protected override void Open()
        => ViewManager.Instance.ShowView<TakeawayViewLogic>(new TakeawayViewData { state = OrderScreenLogic.FromIcon }, ViewManager.ViewLayer.NORMAL, true);
}
