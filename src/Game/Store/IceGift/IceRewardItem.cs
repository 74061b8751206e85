using QTK;

/// <summary>One reward of a pack in a line: its picture and its count. Set its fields, then call <see cref="Init"/>.</summary>
public class IceRewardItem : Component
{
    /// <summary>The count of coins and diamonds, and that of all else.</summary>
    public Text RewardText, RewardItemText;
    public Image RewardIcon;
    public Vector3 IconScale = Vector3.One;
    /// <summary>The template's sizes hold unless these are above 0.</summary>
    public int GoldTextFontSize = -1, ItemTextFontSize = -1;

    [NotCopied] public ItemVO itemData;
    [NotCopied] public BaseViewLogic parentLogic;

    /// <param name="rewardTextFormat">Coins and diamonds get an "x" too.</param>
    public void Init(bool rewardTextFormat)
    {
        if (itemData is null || !parentLogic.Exists() || GetShowIconName(itemData) is not { Length: > 0 } icon)
            return;
        RewardIcon.ShowSprite(parentLogic, icon);
        RewardIcon.Transform.LocalScale = IconScale;
        RewardItemText.Value = $"x{itemData.num}";
        RewardText.Value = rewardTextFormat ? RewardItemText.Value : $"{itemData.num}";
        bool isMoney = OfferText.IsMoney(itemData.id);
        var (shown, size) = isMoney ? (RewardText, GoldTextFontSize) : (RewardItemText, ItemTextFontSize);
        if (size > 0)
            shown.FontSize = size;
        RewardText.GameObject.SetActive(isMoney);
        RewardItemText.GameObject.SetActive(!isMoney);
    }

    public virtual string GetShowIconName(ItemVO itemVO) => StaticDataManager.instance.GetIItemVOByItemId(itemVO.id)?.icon;
    public void SetHorizontalLayoutSpacing(int spacing) => GetComponent<RowLayout>().Spacing = spacing;
}
