using QTK;

/// <summary>A tray with a place for coins, diamonds and each prop. Those that a pack lacks are left out.</summary>
public sealed class OfferGoods : Component
{
    public GameObject rw_money, rw_coin, rw_hint, rw_rock, rw_light;

    public void Show(ShopVO product)
    {
        Show(rw_money, EItemID.Money, product);
        Show(rw_coin, EItemID.Coin, product);
        Show(rw_hint, EItemID.Hint, product);
        Show(rw_rock, EItemID.Finger, product);
        Show(rw_light, EItemID.Lightning, product);
    }

    static void Show(GameObject place, EItemID item, ShopVO product)
    {
        int count = product.GetItemNum((int)item);
        place.SetActive(count > 0);
        place.Transform.FindChildRecursion("lbNum").GetComponent<Text>().Value = OfferText.IsMoney((int)item) ? $"{count}" : $"x{count}";
    }
}
