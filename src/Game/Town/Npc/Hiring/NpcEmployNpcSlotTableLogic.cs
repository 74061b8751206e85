/*
 * Lays out a restaurant's slots from top to bottom, each with a card and a point, and with a title
 * where its row has one. OnEnter adds up the distances of the rows to a depth and places clones of
 * the templates there. The depth of the last open slot decides how far the lit line reaches. Each
 * card is given this view, and calls UpdateNpcTime when its slot changes hands.
 */
using QTK;

/// <summary>A restaurant's slots along a line, which is lit as far as they are open.</summary>
[PrefabPath("NpcEmployNpcSlotTable")]
public sealed class NpcEmployNpcSlotTableLogic : BaseViewLogic
{
    /// <summary>
    /// Put casts these to the index of the template, so Title takes entry 5.
    /// </summary>
    enum Part { Anchor, Line, Point, LitLine, LitPoint, Title, Card }

    /// <summary>In the order of <see cref="Part"/>.</summary>
    public List<GameObject> templates = [];
    public Transform Parent_rows;
    public Transform Parent_lineBg;
    public Transform Parent_line;
    public Transform Parent_pointBg;
    public Transform Parent_point;
    public Transform Parent_title;

    readonly List<NpcEmployNpcSlotInfoLogic> npcSlotInfoLogicList = [];
    readonly Dictionary<int, Text> lbRoomTimeDic = [];
    List<OneNpcSlotData> npcSlotDataList = [];

    static NPCEmployModel Staff => Player.npcEmployModel;

    /// <summary>
    /// The same as the depth of the lowest row; 0 until OnEnter has laid the rows out.
    /// </summary>
    public float getHeight() => npcSlotDataList.Sum(static row => row.distance);
    public List<NpcEmployNpcSlotInfoLogic> GetNpcSlotInfoLogicList() => npcSlotInfoLogicList;

    public override void OnEnter()
    {
        var data = DataOrNew<NpcEmployNpcSlotTableLogicData>();
        npcSlotDataList = OneNpcSlotData.LayOut(data.npcSlotVOList);
        float depth = 0, lit = 0;
        foreach (var row in npcSlotDataList)
        {
            // The distance lies above its row, so it is added first: distances of 100 and 150 put
            // the rows at 100 and 250.
            depth += row.distance;
            AddCard(row, depth, data);
            bool isOpen = Staff.isNpcSlotUnlock(row.slotVO.Id);
            Put(Part.Point, isOpen ? Parent_lineBg : Parent_pointBg, depth);
            // Ends as the depth of the last open slot. With open slots at 100 and 400 the lit line
            // runs to 400, past a locked one at 250.
            if (isOpen)
                Put(Part.LitPoint, Parent_point, lit = depth);
            if (row.roomTitle.Length > 0)
                AddTitle(row, depth);
        }
        DrawLine(Part.Line, Parent_lineBg, depth);
        DrawLine(Part.LitLine, Parent_line, lit);
    }

    /// <summary>
    /// Depth grows downwards and y upwards, hence the minus.
    /// </summary>
    RectTransform Put(Part part, Transform parent, float depth) => CloneGamemObject(templates[(int)part], parent, new(0, -depth, 0)).RectTransform;

    void AddCard(OneNpcSlotData row, float depth, NpcEmployNpcSlotTableLogicData data) => npcSlotInfoLogicList.Add(
        this.OpenPanel<NpcEmployNpcSlotInfoLogic>(templates[(int)Part.Card], Put(Part.Anchor, Parent_rows, depth), new NpcEmployNpcSlotInfoLogicData
        {
            ncpSlotVO = row.slotVO,
            npcSlotDirect = row.direction,
            hideNodeList = data.hideNodeList,
            newNpcSlotID = data.newNpcSlotID,
            slotViewLogic = data.slotViewLogic,
            tableLogic = this,
        }));

    /// <summary>From a depth up to the top.</summary>
    void DrawLine(Part part, Transform parent, float depth)
    {
        if (depth <= 0)
            return;
        var line = Put(part, parent, depth);
        line.SizeDelta = new(line.Width, depth);
        // First among its siblings, the line is drawn behind the points that share its parent.
        line.SiblingIndex = 0;
    }

    void AddTitle(OneNpcSlotData row, float depth)
    {
        var title = Put(Part.Title, Parent_title, depth - 43);
        var name = title.Find("Text").GetComponent<Text>();
        LocalizedLang.SetUITextLocalization(name, row.roomTitle);
        // Needs the translated name in place, as it goes by its width: a name 200 wide puts the
        // icon at 200 * 0.5 + 60 = 160.
        title.Find("time_icon").LocalPosition = new(name.PreferredWidth * 0.5f + 60, -3, 0);
        // Stored before the call below, which finds the label through this dictionary.
        lbRoomTimeDic[row.slotVO.RangeID] = title.Find("time_icon/lbTime").GetComponent<Text>();
        UpdateNpcTime(row.slotVO.MapID, row.slotVO.RangeID);
    }

    public void UpdateNpcTime(int mapID, int roomID)
    {
        // A room without a title has no label and is passed over.
        if (lbRoomTimeDic.TryGetValue(roomID, out var label))
            label.Value = StaffRows.TimeSaved(Staff.SceneEventNpcBuffTime(mapID, roomID));
    }
}
