using QTK;

// What was won, and its place on the panel.
public sealed partial class SuccessViewLogic
{
    /// <summary>More than these get smaller.</summary>
    const int MostRows = 3;
    const float LowestPanel = 300, HigherRow = 60;

    public Graphic ContentBg;
    public Transform Content;
    public GameObject SettlementElement;

    /// <summary>In the order of the list.</summary>
    [NotCopied] public List<SettlementElementLogic> collectDic = [];

    /// <summary>Lays out a cell for every item.</summary>
    public void UpdateView()
    {
        foreach (var cell in collectDic)
            Destroy(cell.GameObject);
        collectDic.Clear();
        // The star has its own place, those of the combo were given during the level, and tokens have a display of their own.
        Data.rewardList.RemoveAll(static item => item.id is (int)EItemID.Star or (int)EItemID.ComboStar || ItemVO.GetItemType(item.id) == EItemType.ExchangeItem);
        var list = Data.rewardList;
        if (list.Count == 0)
            return;
        bool hasRecipes = list.Exists(static item => ItemVO.GetItemType(item.id) == EItemType.Cookbook);
        int columns = hasRecipes || list.Count == 1 ? 1 : 2;
        int rows = (list.Count + columns - 1) / columns;
        // A longer list makes the panel taller, and lifts whoever sits on it.
        float growth = LowestPanel + HigherRow * (Math.Min(rows, MostRows) - 1) - ContentBg.RectTransform.Height;
        ContentBg.RectTransform.SetSize(1, ContentBg.RectTransform.Height + growth);
        Main_p.LocalPosition += new Vector3(0, growth / 2, 0);
        Content.LocalPosition(0, rows switch { 1 => 37, 2 => 64, _ => 105 });
        Content.LocalScale = new(MathF.Min(1, MostRows / (float)rows));
        for (int i = 0; i < list.Count; i++)
        {
            var cell = CloneGamemObject(SettlementElement, Content, new(columns == 1 ? 0 : i % 2 == 0 ? -100 : 100, -80 * (i / columns), 0))
                .GetComponent<SettlementElementLogic>();
            cell.GameObject.SetActive(true);
            cell.UpdateView(list[i], this);
            cell.ChangeTextScal(rows, i / columns + 1);
            collectDic.Add(cell);
        }
    }

    /// <summary>The player has all of it from now on; the counters learn of it when it gets there.</summary>
    static void Pay() => Player.itemDataModel.PayAllOwed(ChestCoins);
}
