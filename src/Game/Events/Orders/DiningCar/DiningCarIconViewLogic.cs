using QTK;

public sealed class DiningCarIconViewLogic : OrderIconLogic
{
    protected override OrderEventModel Model => ObjectManager.instance.diningCarModel;

    public override void init()
    {
        base.init();
        EventManager.Instance.DispatchEvent(UserEventType.DINING_CAR_OPEN_EVENT, null);
    }

    protected override void Open() => DiningCarViewLogic.Open(OrderScreenLogic.FromIcon);
}
