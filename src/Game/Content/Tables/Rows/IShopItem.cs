namespace QTK;

/// <summary>An offer of the shop.</summary>
public sealed class IShopItem : BaseVO
{
    public int id;
    public string packageName = "";
    public string device = "";
    public string name = "";
    public string nameCN = "";
    public int type;
    public string file = "";
    public int order = 1;
    public int sign;
    [Items(';', '|')] public string obtain = "";
    public string specialObtain = "";
    [Items(';', '|')] public string dailyObtain = "";
    public int recommend;
    public int consumable;
    public int display;
    public string cVersion = "1.0.0";
    public string desc = "";
    public int discount;
    public string price = "";
    public int count;
    public int obtainType = 1;
    public int ad;
    public string payId = "";
    public int timer = -1;
    public string groupIndex = "";
    public string localPrice = "";
    public string currencyCode = "USD";
    public float price_amount_micros = 1;
    public int primeId;
    public string userTag = "";
    public string UnivalenceUserTag = "";
    public string shopItemId = "";
    public int poptype;
    public int ABtest1;
    public int ABtest2;
}
