/*
 * Fills one row of the board's table, either a page of the trail or a cap. updateView builds the
 * tiles from the map table, joins each stone with its reward cell and files it in mGridDic under
 * the cell's index. The walk event collects tiles from there for RichmanViewLogic, and the golden
 * road event redraws them.
 */
using QTK;

/// <summary>A page of the board: thirty stones of the trail, and the land beside them.</summary>
[PrefabPath("RichmanItem")]
public sealed class RichmanItemLogic : BaseTableItem
{
    /// <summary>
    /// A page is 18 * 126 = 2268 high; RichmanViewLogic computes scroll offsets from both values.
    /// </summary>
    public const float RowHeight = 126, PageHeight = Rows * RowHeight;
    const int Rows = 18, Columns = 4;

    public GameObject GameObjMapCell, Ground, Hedge;
    public RectTransform NodeContent;

    /// <summary>
    /// Keyed by the cell's index on the whole board, from 0.
    /// </summary>
    readonly Dictionary<int, RichmanMapCellLogic> mGridDic = [];

    /// <summary>Both from 1, and from the lower left.</summary>
    public static (int Row, int Column) PlaceOf(RichmanMapVO tile)
        => RewardText.Numbers(tile.mapId, ';', ',') is [[var row, var column]] ? (row, column) : (1, 1);

    public override void OnEnter()
    {
        AddEventListener(UserEventType.RICHMAN_PALYER_WALK_ANIM, _OnEventWalkAnim);
        AddEventListener(UserEventType.RICHMAN_GIFT_GOLDROAD_UPDATE, _OnEventUpdateGoldRoad);
    }

    public override void updateView(int idx, TableCellData data)
    {
        var page = (RichmanItemDataVO)data;
        // Rows are filled more than once, so the old tiles must leave the dictionary before they
        // are destroyed.
        mGridDic.Clear();
        for (int i = NodeContent.ChildCount - 1; i >= 0; i--)
            Destroy(NodeContent.GetChild(i).GameObject);
        Ground.SetActive(page.cellType == RichmanItemDataVO.Page);
        Hedge.SetActive(page.cellType == RichmanItemDataVO.BottomCap);
        // The hedge hides where the trail begins.
        if (Hedge.ActiveSelf)
            Tween.After(0, Transform.SetAsLastSibling).SetTarget(this);
        if (!Ground.ActiveSelf)
            return;
        // Map rows of type 0 get no tile.
        foreach (var row in StaticDataManager.instance.RichmanMapDataList.list.Where(static row => row.mapType != 0))
        {
            var tile = ComponentUtil.CreateGameObject(GameObjMapCell, NodeContent).GetComponent<RichmanMapCellLogic>();
            var (y, x) = PlaceOf(row);
            // Centres the grid on the node: row 1 lies at (1 - 9.5) * 126 = -1071, and row 18 at
            // 1071.
            tile.Transform.LocalPosition = new((x - (Columns + 1) / 2f) * tile.RectTransform.Size.X, (y - (Rows + 1) / 2f) * RowHeight, 0);
            // Map row 5 on page 2 gives 5 + 2 * 30 - 1 = 64.
            int key = row.idx + page.rewardIdx * RichmanModel.CellsOnPage - 1;
            // Beyond the last cell this is null, and the tile is then handled like scenery and
            // stays out of mGridDic.
            var cell = row.mapType == RichmanMapCellLogic.Stone ? RichmanModel.Cells.ElementAtOrDefault(key) : null;
            if (cell is not null)
                mGridDic[key] = tile;
            tile.InitRichmanMapData(new() { tileMapVo = row, rewardVo = cell, isGuide = page.isGuide }, true, false);
        }
    }

    /// <summary>A page that is out of sight keeps its old tiles, and must not answer with them.</summary>
    void _OnEventWalkAnim(int tag, object data)
    {
        if (data is not RichmanViewWalkData walk || !GameObject.ActiveSelf)
            return;
        // Both ends are included; the walk itself drops the starting stone.
        for (int i = walk.Start; i <= walk.Start + walk.Steps; i++)
        {
            if (mGridDic.TryGetValue(i, out var tile))
                walk.callBackAdd(tile);
        }
    }

    void _OnEventUpdateGoldRoad(int tag, object data)
    {
        // The token stays where it is, and only the coins play.
        foreach (var tile in mGridDic.Values)
            tile.InitRichmanMapData(tile.Data, false, true);
    }
}
