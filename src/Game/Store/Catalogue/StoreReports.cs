using QTK;

/// <summary>What the reports of the store and its offers have in common.</summary>
public static class StoreReports
{
    public static int Coins => Player.itemDataModel.GetItemNum((int)EItemID.Coin);
    public static int Diamonds => Player.itemDataModel.GetItemNum((int)EItemID.Money);
    public static int Level => Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage;
    /// <summary>The first task under way, or -1.</summary>
    public static int DoingTask => Player.townTaskModel.GetDoingTaskList().FirstOrDefault(-1);
    /// <summary>The first task that waits for the player, or -100.</summary>
    public static int ReceivedTask => Player.townTaskModel.GetReceiveTaskList().FirstOrDefault()?.TaskID ?? -100;

    public static Dictionary<string, object> Of(ShopVO product)
        => new() { ["id"] = product.id, ["name"] = product.payId, ["nameCN"] = product.nameCN, ["price"] = product.price };
}
