using QTK;

/// <summary>The car at the town's kerb. It stands there while it can be tapped.</summary>
public sealed class DiningCarMouldLogic : EventTarget
{
    protected override void OnStart()
    {
        AddEventListener(UserEventType.DINING_CAR_OPEN_EVENT, Refresh);
        Refresh(0, null);
    }

    protected override void OnEnable() => AddEventListener(UserEventType.UPDATE_TIMER, Refresh);
    protected override void OnDisable() => RemoveEventListener(UserEventType.UPDATE_TIMER);

    void Refresh(int tag, object data) => this.SetSelfActive(ObjectManager.instance?.diningCarModel.CheckOpen() is true);
}
