using QTK;

/// <summary>Tells the screen when the row of chests is out of sight, so that the new ones can be put up.</summary>
public sealed class DiningCarProgressMoveLogic : Component
{
    public void OnEventMoveCallBack() => EventManager.Instance.DispatchEvent(UserEventType.DiningCar_UpdateProgress, null);
}
