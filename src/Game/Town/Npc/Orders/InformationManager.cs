using Queues = System.Collections.Generic.Dictionary<int, System.Collections.Generic.Queue<RestaurantOrderData>>;

/// <summary>The order board. Each restaurant has three queues: orders to be taken, to be cooked and to be served. An empty one gives null.</summary>
public sealed class InformationManager : QTK.Singleton<InformationManager>
{
    readonly Queues m_NewOrderDic = [], m_RestaurantOrderDic = [], m_RestaurantFinishOrderDic = [];

    InformationManager() { }

    /// <summary>All that waits on the board.</summary>
    internal IEnumerable<RestaurantOrderData> Orders => All.SelectMany(static queues => queues.Values).SelectMany(static queue => queue);

    Queues[] All => [m_NewOrderDic, m_RestaurantOrderDic, m_RestaurantFinishOrderDic];

    public void Init() => Array.ForEach(All, static queues => queues.Clear());

    public void AddOrderToNewDic(int restaurantID, RestaurantOrderData orderData) => Add(m_NewOrderDic, restaurantID, orderData);
    public void AddOrderToRestaurantDic(int restaurantID, RestaurantOrderData orderData) => Add(m_RestaurantOrderDic, restaurantID, orderData);
    public void AddOrderToFinishList(int restaurantID, RestaurantOrderData orderData) => Add(m_RestaurantFinishOrderDic, restaurantID, orderData);

    public RestaurantOrderData GetNewOrderByRestaurantID(int restaurantID) => Take(m_NewOrderDic, restaurantID);
    public RestaurantOrderData GetRestaurantOrderByRestaurantID(int restaurantID) => Take(m_RestaurantOrderDic, restaurantID);
    public RestaurantOrderData GetFinishOrderByRestaurantID(int restaurantID) => Take(m_RestaurantFinishOrderDic, restaurantID);

    /// <summary>Takes a guest's orders out of the queues of the restaurant that the guest is in.</summary>
    public void RemoveOrderByCharacter(NpcAiBase npc)
    {
        foreach (var queues in All)
            if (queues.TryGetValue(npc.CurRestaurantId, out var queue))
                queues[npc.CurRestaurantId] = new(queue.Where(order => order.FromCharacter != npc));
    }

    static void Add(Queues queues, int restaurantID, RestaurantOrderData order)
    {
        if (!queues.TryGetValue(restaurantID, out var queue))
            queues[restaurantID] = queue = [];
        queue.Enqueue(order);
    }

    static RestaurantOrderData Take(Queues queues, int restaurantID)
        => queues.TryGetValue(restaurantID, out var queue) && queue.TryDequeue(out var order) ? order : null;
}
