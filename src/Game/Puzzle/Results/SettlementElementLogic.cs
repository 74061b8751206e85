using System.Globalization;
using QTK;

/// <summary>A won item and how many of it. Some first show what the level gave, and then how an event doubles it.</summary>
[PrefabPath("SettlementElement")]
public sealed class SettlementElementLogic : EventTarget
{
    const float IconWidth = 0.8f * 92;
    const float DoubleAfter = 0.4f, NameWidth = 270;

    /// <summary>By the number of rows: the size of the text, and the cell's in the first row and in the others.</summary>
    public static readonly (int FontSize, float First, float Other)[] propScals = [(45, 1.1f, 1.1f), (40, 1, 0.9f), (35, 0.85f, 0.75f)];

    public Image ElementIcon;
    public Text ElementLb;
    [Optional] public Animation animation;
    public Color smallShadowColor = new(0.48f, 0.29f, 0.18f, 1);

    [NotCopied] public ItemVO ItemVo;
    [NotCopied] public SuccessViewLogic successViewLogic;

    bool IsRecipe => ItemVO.GetItemType(ItemVo.id) == EItemType.Cookbook;

    public void UpdateView(ItemVO item, SuccessViewLogic _successViewLogic)
    {
        (ItemVo, successViewLogic) = (item, _successViewLogic);
        UpdateIcon(item);
        UpdateLb(item);
    }

    public void UpdateIcon(ItemVO item)
    {
        string name = GetFileName(item);
        if (name.Length == 0 || name == ElementIcon.Sprite?.Name)
            return;
        ElementIcon.Sprite = successViewLogic.Load<Sprite>(item.id == (int)EItemID.Coin ? "common_gold_big_new" : name);
        ElementIcon.SetNativeSize();
        var size = ElementIcon.RectTransform.Size;
        float scale = IconWidth / size.X;
        ElementIcon.Transform.LocalScale = new(scale, scale * size.Y / size.X, 1);
    }

    public void UpdateLb(ItemVO item)
    {
        if (item is null)
            return;
        if (ItemVO.GetItemType(item.id) == EItemType.Cookbook && StaticDataManager.instance.GetICookBookVOByCookBookId(item.num) is { } recipe)
        {
            ElementLb.Value = LocalizedLang.GetUIValueByKey(recipe.EnName);
            MakeRoomForName();
            return;
        }
        int multiple = item.id switch
        {
            (int)EItemID.RichManDice when item.num > 1 => 2,
            (int)EItemID.TakeawayPizza => Math.Max(1, Player.takeawayModel.GetDoubleItemMultiple()),
            _ => 1,
        };
        int shown = item.num / multiple;
        Write(shown);
        if (multiple > 1)
            successViewLogic.takeAwayAction += () => this.After(DoubleAfter, () => Multiply(shown * multiple));
    }

    /// <summary>The picture's name; empty for an item that the tables don't know.</summary>
    public string GetFileName(ItemVO item) => StaticDataManager.instance.GetIItemVOByItemId(item.id)?.icon ?? "";

    /// <param name="curRow">Counted from 1.</param>
    public void ChangeTextScal(int totalRows, int curRow)
    {
        if (totalRows > propScals.Length)
            return;
        var (size, first, other) = propScals[totalRows - 1];
        ElementLb.FontSize = IsRecipe ? size * 2 / 3 : size;
        Transform.LocalScale = new(curRow >= 2 ? other : first);
        if (curRow < 2 && ItemVO.GetItemType(ItemVo.id) == EItemType.Currency)
            return;
        ElementLb.Color = Color.White;
        ElementLb.RimColor = smallShadowColor;
    }

    /// <summary>A name is longer than a number; picture and name stay in the middle.</summary>
    void MakeRoomForName()
    {
        var label = ElementLb.RectTransform;
        float more = NameWidth - label.Width;
        label.SetSize(0, NameWidth);
        ElementLb.FontSize = ElementLb.FontSize * 2 / 3;
        // Its left edge moves half as far as the label grows.
        label.AnchoredPosition += new Vector2(more * (label.Pivot.X - 0.5f), 0);
        ElementIcon.RectTransform.AnchoredPosition -= new Vector2(more / 2, 0);
    }

    void Multiply(int count)
    {
        Write(count);
        if (animation.Exists())
            animation.Play("SettlementElement_begin2_ani");
        if (successViewLogic.Load<GameObject>("effect_ui_shoujifankui2") is { } effect)
            Instantiate(effect, ElementLb.Transform).Transform.LocalIdentity();
    }

    void Write(int count) => ElementLb.Value = string.Create(CultureInfo.InvariantCulture, $"+{count}");
}
