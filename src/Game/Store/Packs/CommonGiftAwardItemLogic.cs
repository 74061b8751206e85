/*
 * Fills one reward cell of a pack's dialog. InitView shows the item half, the costume half or
 * both, depending on which of its two arguments is given. The pictures are loaded through the
 * parent view, and the item half is centred once its text and picture are known.
 */
using QTK;

/// <summary>A reward of a pack: an item with its count beside it, or a costume with its name.</summary>
public class CommonGiftAwardItemLogic : Component
{
    const float Width = 160;

    public GameObject ItemRewardNode, SpecialRewardNode;
    public Image ItemIcon, SpecialIcon;
    public Text ItemText, SpecialText;
    public RectTransform contentNode;

    [NotCopied] public ItemVO ItemVo;
    [NotCopied] public string spriteName;

    /// <param name="parent">Holds the pictures for as long as it is open.</param>
    public void InitView(ItemVO data, AMoreRewardData? specialData, BaseViewLogic parent)
    {
        if (data is not null)
            ShowItem(data, parent);
        if (specialData is { } special)
            ShowSpecial(special, parent);
    }

    /// <summary>
    /// Empty, not null, for an item without static data.
    /// </summary>
    public static string GetFileName(ItemVO item) => StaticDataManager.instance.GetIItemVOByItemId(item.id)?.icon ?? "";

    void ShowItem(ItemVO item, BaseViewLogic parent)
    {
        ItemRewardNode.SetActive(true);
        (ItemVo, spriteName) = (item, (EItemID)item.id switch
        {
            EItemID.Money => "uimain_diamonds",
            EItemID.Lightning => "ui_signin_lightning",
            _ => GetFileName(item),
        });
        // Ids above 2000 are props: three of them read "x3", while 300 coins read "300".
        bool isProp = item.id > CommonGiftViewLogic.BetweenMoneyAndProps;
        ItemText.Value = isProp ? $"x{item.num}" : $"{item.num}";
        if (isProp)
            (ItemText.Color, ItemText.RimWidth, ItemText.ShadowOffset) = (Color.Parse("#782D1D"), 0, default);
        ItemIcon.ShowSprite(parent, spriteName);
        if (ItemIcon.Sprite is null)
            Log.E($"SetSprite... {spriteName}");
        // Needs the text and the sprite set first. If they take 100 of the 160, the content moves
        // 30 to the right. The shift is added to the present position, so InitView should run once
        // per cell. A missing sprite counts as width 0.
        float spare = Width - ItemText.PreferredWidth - (ItemIcon.Sprite?.Size.X ?? 0);
        if (spare > 0)
            contentNode.LocalPosition += new Vector3(spare / 2, 0, 0);
    }

    void ShowSpecial(AMoreRewardData reward, BaseViewLogic parent)
    {
        SpecialRewardNode.SetActive(true);
        if (reward.reward_Type != EMoreRewardType.CosPlay
            || StoryDataManager.Instance.GetCosplayItemByCoplayId(reward.reward_id, reward.reward_num) is not { } costume)
            return;
        SpecialText.Value = LocalizedLang.getString(costume.des);
        SpecialIcon.Sprite = parent.Load<Sprite>(costume.fileName);
    }
}
