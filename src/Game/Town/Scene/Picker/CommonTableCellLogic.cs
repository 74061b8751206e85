/*
 * Draws one costume of the strip and passes taps on it back to the strip. The strip calls
 * setClickCall once when it makes a cell and setData whenever the cell gets a row, so setData sets
 * the price and lock marks anew, whatever row the cell showed before. SetSelectIconVisible stands
 * apart, because the selection can change while the row stays.
 */
using QTK;

/// <summary>A costume in the picker's strip, with what it takes to own it.</summary>
public sealed class CommonTableCellLogic : EventTarget
{
    const float SelectedScale = 1.2f;
    const float GrowSeconds = 0.2f;

    public Transform CanScaleNode;
    public RectTransform ItemIconBg;
    public Image CellIcon, PriceIcon;
    public Text PriceLb, LevelLb;
    public GameObject SelectIcon, PriceNode, ADNode, prosperousNode, TagIcon;

    int m_index;
    Action<int> m_clickCall;

    public void setClickCall(Action<int> clickCall) => m_clickCall = clickCall;

    /// <param name="position">From 1.</param>
    public void setData(int position, ITownCosplayItem row, ResLoader resLoader)
    {
        m_index = position;
        if (row.fileName.IsNotNullAndEmpty() && resLoader.LoadSync<Sprite>(row.fileName) is { } icon)
        {
            CellIcon.Sprite = icon;
            CellIcon.SetNativeSize();
            // Only ever shrinks: a 250 wide icon on a 200 wide background gets 0.8, while a 100
            // wide one stays at 1.
            CellIcon.Transform.LocalScale = new(MathF.Min(1, ItemIconBg.Width / icon.Size.X));
        }
        bool isLock = Player.cosplayDataModel.isCosplayLock(row.slotID, row.id);
        // Null hides the price: the costume is owned, or PriceIconOf has no icon for it.
        string money = isLock ? CostumePayment.PriceIconOf(row) : null;
        PriceNode.SetActive(money is not null);
        ADNode.SetActive(isLock && row.consumeType == CosplayConsumeType.CCT_ADVIDEO);
        prosperousNode.SetActive(isLock && row.consumeType == CosplayConsumeType.CCT_PROSPEROUSLEVEL);
        TagIcon.SetActive(isLock && row.tagType != CosplayTagType.CTT_NONE);
        if (prosperousNode.ActiveSelf)
            LevelLb.Value = LocalizedLang.GetUIValueByKey("Costume_Level", [$"{CostumePayment.LevelOf(row)}"]);
        if (money is not null)
            (PriceIcon.Sprite, PriceLb.Value) = (resLoader.LoadSync<Sprite>(money), $"{row.consumeNum}");
    }

    public void SetSelectIconVisible(bool visible, bool dispatchEvent)
    {
        SelectIcon.SetActive(visible);
        // A scaling still under way would work against the new one when the selection changes
        // quickly.
        CanScaleNode.KillTweens();
        CanScaleNode.ScaleTo(visible ? SelectedScale : 1, GrowSeconds).SetEase(Ease.OutBack);
        if (dispatchEvent)
            DispatchEvent(CustomEvent.EventTypeVal.COSPLAY_ITEMSCAL, new object[] { visible, this });
    }

    public void Onclick() => m_clickCall?.Invoke(m_index);
}
