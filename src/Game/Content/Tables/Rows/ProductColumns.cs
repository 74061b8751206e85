namespace QTK;

/// <summary>What the table says of a product, and the shop keeps of it.</summary>
public abstract class ProductColumns : BaseVO
{
    public int id;
    public string name = "";
    public string nameCN = "";
    public string device = "";
    public int type;
    /// <summary>Names its picture.</summary>
    public string file = "";
    /// <summary>For an ice gift its place in the series.</summary>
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
    /// <summary>Percent.</summary>
    public int discount;
    public string price = "";
    public int count;
    public int obtainType = 1;
    /// <summary>Seconds without advertisements, or -1 for ever.</summary>
    public int ad;
    public string payId = "";
    /// <summary>Seconds for which it is on offer; -1 without end.</summary>
    public int timer = -1;
    public string groupIndex = "";
    public string localPrice = "";
    public string currencyCode = "USD";
    public float price_amount_micros = 1;
    public string shopItemId = "";
    /// <summary>The groups that see it; 0 is every group.</summary>
    public int ABtest1, ABtest2;
    public string userTag = "";
    public string UnivalenceUserTag = "";
    public int poptype;
    public int primeId;
}
