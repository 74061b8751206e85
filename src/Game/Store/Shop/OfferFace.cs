/*
 * Fills a cell's texts, badges and reward nodes from a product. Show writes the plain texts first
 * and then calls ShowDiscount and ShowRewards; they find their nodes through Part, which gives
 * null for a missing one. NodeOf turns an item into its node by way of nodeNames, and
 * ShopItemLogic offers the same lookup to its own callers.
 */
using QTK;

/// <summary>Writes a product onto the face of a cell. Its parts are found by their names, and those it lacks are left out.</summary>
public static class OfferFace
{
    /// <summary>Items from this id on are helpers, those below it currencies.</summary>
    public const int FirstProp = 2000;
    const float CurrencyStep = 116, PropStep = 80;

    static readonly Dictionary<EItemID, string> nodeNames = new()
    {
        [EItemID.Coin] = "goldNode", [EItemID.Money] = "diamondsNode", [EItemID.Lightning] = "fireNode", [EItemID.Hint] = "dengpaoNode",
        [EItemID.Finger] = "shouzhiNode",
    };

    public static GameObject Part(GameObject face, string name) => face.Exists() ? face.Transform.FindChildRecursion(name)?.GameObject : null;

    public static void Write(GameObject face, string name, string text)
    {
        if (Part(face, name)?.GetComponent<Text>() is { } label)
            label.Value = text;
    }

    /// <summary>Name, price, badges and rewards.</summary>
    public static void Show(GameObject face, ShopVO product, List<ItemVO> rewards)
    {
        Write(face, "nameText", product.Title);
        Write(face, "btnText", product.PriceText);
        Part(face, "hotBg")?.SetActive(product.recommend == 1);
        ShowDiscount(Part(face, "discountSignBg"), product.discount);
        ShowRewards(face, rewards);
    }

    /// <summary>A helper that runs out is shown by the node of the one that lasts.</summary>
    public static GameObject NodeOf(GameObject face, EItemID item, IItemVO row = null)
    {
        // A row passed in saves the lookup. Without a row the related id becomes 0, which is below
        // FirstProp and so leads to no second try.
        var related = (EItemID)((row ?? StaticDataManager.instance.GetIItemVOByItemId((int)item))?.relatedID ?? 0);
        // The item's own node wins. The related one is tried only when its id is 2000 or more, so
        // a relation to a currency is ignored.
        return nodeNames.TryGetValue(item, out string name) || (int)related >= FirstProp && nodeNames.TryGetValue(related, out name) ? Part(face, name) : null;
    }

    static void ShowDiscount(GameObject sign, int percent)
    {
        sign?.SetActive(percent > 0);
        string off = LocalizedLang.GetUIValueByKey(LangTypeKey.Shop_Off);
        // A sign with a second label splits the text: 30 gives "30%" in the first and the word in
        // the other. With one label both stand in it.
        Write(sign, "discountText", Part(sign, "discountText2") is null ? $"{percent}% {off}" : $"{percent}%");
        Write(sign, "discountText2", off);
    }

    static void ShowRewards(GameObject face, List<ItemVO> rewards)
    {
        // Nodes are switched off first, so one lit by an earlier product does not stay on when
        // this product lacks that reward.
        foreach (string name in nodeNames.Values)
            Part(face, name)?.SetActive(false);
        int currencies = 0, props = 0;
        foreach (var reward in rewards)
        {
            if (NodeOf(face, (EItemID)reward.id) is not { } node)
                continue;
            bool isProp = reward.id >= FirstProp;
            node.SetActive(true);
            // Currencies and helpers count their columns apart, each from 0: the second currency
            // stands at X 116, the third helper at 160. A reward without a node was skipped above
            // and takes no column.
            node.Transform.LocalPosition = node.Transform.LocalPosition with { X = isProp ? PropStep * props++ : CurrencyStep * currencies++ };
            Write(node, "rewardNumText", isProp ? $"x{reward.num}" : $"{reward.num}");
            string hours = RewardPicture.LifetimeOf(reward);
            Part(node, "timerGo")?.SetActive(hours.Length > 0);
            Write(node, "time", hours);
        }
    }
}
