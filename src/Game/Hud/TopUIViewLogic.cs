using QTK;

/// <summary>The bar at the top with the player's coins, stars and more. Screens say what they want to see of it.</summary>
[PrefabPath("TopUIView")]
public sealed class TopUIViewLogic : BaseViewLogic
{
    public static readonly TopUIInfoType[] EmptySubList = [];

    /// <param name="immediately">In this call, not in the next frame.</param>
    public static void PushSub(TopViewSubCell cell, bool immediately)
        => EventManager.Instance.DispatchEvent(immediately ? UserEventType.TOP_PUSH_SUB_LIST_IMMEDIATELY : UserEventType.TOP_PUSH_SUB_LIST, cell);

    public static void PopSub(GameObject key) => EventManager.Instance.DispatchEvent(UserEventType.TOP_POP_SUB_LIST, key);
}
