namespace Phone;

/// <summary>Orders that are paid but not finished. One is on disk before the game hears of it, and stays until the game has saved its goods.</summary>
public sealed class OrderBook
{
    const string FileName = "orders.json";

    public IReadOnlyList<Order> Unfinished => Orders;

    List<Order> Orders => field ??= WholeFile.Read<List<Order>>(FileName)?.FindAll(static order => order is not null) ?? [];

    /// <returns>False when the disk did not take it: then nothing has been bought.</returns>
    internal bool Add(Order order)
    {
        if (!WholeFile.Write(FileName, Orders.Append(order)))
            return false;
        Orders.Add(order);
        return true;
    }

    internal void Finish(string orderId, string token)
    {
        if (Orders.RemoveAll(order => order.orderId == orderId || order.purchaseToken == token) > 0)
            WholeFile.Write(FileName, Orders);
    }
}
