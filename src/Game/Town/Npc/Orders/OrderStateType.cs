/// <summary>
/// The order of the members counts: NpcOrderingState tests for &gt;= HaveOrder.
/// </summary>
public enum OrderStateType { None, Ordering, HaveOrder, Making, Completed, Sending, Delivered }
