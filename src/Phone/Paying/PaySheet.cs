namespace Phone;

/// <summary>Names the goods, and says that no money is taken.</summary>
public sealed class PaySheet : Sheet
{
    public Text Goods, Details, Price;

    internal void Fill(string goods, string details, string price)
    {
        (Goods.Value, Details.Value, Price.Value) = (goods, details, price);
        Details.GameObject.SetActive(details.Length > 0);
        Details.RectTransform.SetSize(1, Details.PreferredHeight);
    }
}
