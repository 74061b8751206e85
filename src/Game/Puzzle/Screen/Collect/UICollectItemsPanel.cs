using QTK;

/// <summary>What the level asks for, shown before it begins.</summary>
public sealed class UICollectItemsPanel : Component
{
    public Text TitleLab;
    /// <summary>Leaves the screen before the items do.</summary>
    public Graphic BackImage;
    public GameObject Layout;
    /// <summary>The model for all items.</summary>
    public UICollectItem Item;

    [NotCopied] public List<UICollectItem> ItemList = [];

    protected override void OnCreate() => Item.Hide();

    /// <summary>Shows one item of each kind with the number of all.</summary>
    public void Init(List<ElementInfoVo> items, ResLoader loader)
    {
        LocalizedLang.SetUITextLocalization(TitleLab, "uigame_goals");
        foreach (var item in ItemList)
            DestroyNow(item.GameObject);
        ItemList.Clear();
        foreach (var kind in items.GroupBy(static item => item.Type))
        {
            var made = Instantiate(Item, Layout.Transform);
            made.Transform.ResetLocal();
            made.Show();
            made.Init([.. kind], kind.Sum(static item => item.Count), loader);
            ItemList.Add(made);
        }
        // More than three kinds need smaller pictures.
        float wanted = ItemList.Count * (Item.RectTransform.Width + Layout.GetComponent<RowLayout>().Spacing);
        Layout.Transform.LocalScale = Vector3.One * MathF.Min(1, Layout.RectTransform.Width / wanted);
    }

    public List<UICollectItem> GetItems() => ItemList;
}
