/*
 * Shows a costume's sprite, shrunk to fit; an item that is no costume, or has no name or sprite,
 * leaves the picture as it was.
 */
using QTK;

/// <summary>A costume's picture in a list.</summary>
public sealed class FurnitureTableCellLogic : Component, IListItem<ItemVO, BaseViewLogic>
{
    const float Side = 127;

    public RectTransform node;
    public Image icon;

    public ItemVO data { get; set; }
    public BaseViewLogic parentLogic { get; set; }

    public void Init() => UpdateView();

    public void UpdateView()
    {
        if (!RewardPicture.IsCostume(data) || RewardPicture.NameOf(data) is not { Length: > 0 } name || parentLogic?.Load<Sprite>(name) is not { } sprite)
            return;
        icon.Sprite = sprite;
        icon.SetNativeSize();
        // Never enlarges: a longer side of 254 gives 0.5, one of 100 stays at 1.
        icon.Transform.LocalScale = new(MathF.Min(1, Side / MathF.Max(icon.RectTransform.Width, icon.RectTransform.Height)));
    }
}
