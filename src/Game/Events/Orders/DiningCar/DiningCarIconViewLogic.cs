/*
 * Ties the shared order icon to the van's model, announces the van once the icon is set up, and
 * opens its screen as reached from the icon.
 */
using QTK;

public sealed class DiningCarIconViewLogic : OrderIconLogic
{
    protected override OrderEventModel Model => Player.diningCarModel;

    public override void init()
    {
        base.init();
        EventManager.Instance.DispatchEvent(UserEventType.DINING_CAR_OPEN_EVENT, null);
    }

    protected override void Open() => DiningCarViewLogic.Open(OrderScreenLogic.FromIcon);
}
