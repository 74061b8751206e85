/// <summary>Reaches the slots that do more than stand there.</summary>
[StandIn]
public static class TownSlotSpecialHandle
{
    public static TResult ExecuteHandleRetT<TResult, TValue>(int slotId, int type, TValue value) => default;
}
