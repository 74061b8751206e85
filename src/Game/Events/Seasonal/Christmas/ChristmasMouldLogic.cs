/*
 * Shows or hides its own game object by asking the current phase whether it is open. It asks at
 * the start, on every timer tick while enabled, and when the Christmas switch event arrives.
 */
using QTK;

/// <summary>The signpost on the pavement that leads to Christmas. It is there while either phase is open.</summary>
public sealed class ChristmasMouldLogic : Component
{
    protected override void OnStart()
    {
        EventManager.Instance.AddEventListener(UserEventType.SCENE_ACTIVITY_SWITCH_EVENT, OnSwitch);
        Refresh(0, null);
    }

    /// <summary>
    /// Hiding the object also ends the timer listening. The switch listener lasts until OnDestroy,
    /// so that event can bring a hidden signpost back.
    /// </summary>
    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, Refresh);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, Refresh);
    protected override void OnDestroy() => EventManager.Instance.RemoveEventListener(UserEventType.SCENE_ACTIVITY_SWITCH_EVENT, OnSwitch);

    void OnSwitch(int tag, object data)
    {
        if (data is (int)MainPopId.CHRISTMAS)
            Refresh(tag, data);
    }

    void Refresh(int tag, object data) => GameObject.SetActive(ChristmasBaseModel.Current.CheckOpen());
}
