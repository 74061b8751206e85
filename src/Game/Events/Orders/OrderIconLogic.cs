using QTK;

/// <summary>An order event's icon on the main screen. It counts down, and hides when the run is over.</summary>
public abstract class OrderIconLogic : MainUIButtonLogic
{
    public Text TimeLab;

    protected abstract OrderEventModel Model { get; }

    public override void init() => OnUpdateTime(0, null);
    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);

    public void OnClickUI()
    {
        if (!IsMutipleTouch() && Model.CheckOpen())
            Open();
    }

    protected virtual void OnUpdateTime(int tag, object data) => Model.UpdateIconViewUI(GameObject, TimeLab);
    protected abstract void Open();
}
