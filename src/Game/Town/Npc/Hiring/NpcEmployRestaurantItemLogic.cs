/*
 * Draws one restaurant's entry in the staff list and unfolds its timeline of slots on a tap. Init
 * fills in the picture, the names and the staffing progress, then AutoOpen unfolds the entry that
 * the screen asks for and scrolls to the new slot. The timeline panel is made when first needed
 * and afterwards only shown or hidden, while the entry changes its own height to make room for it.
 * Both data and parentLogic must be set before Init runs.
 */
using QTK;

/// <summary>One restaurant in the staff screen. A tap unfolds its rooms and slots.</summary>
[PrefabPath("NpcEmployRestaurantItem")]
public sealed class NpcEmployRestaurantItemLogic : BaseViewLogic, IListItem<List<INPCEmploySlotVO>, NpcEmployNpcSlotViewLogic>
{
    const float Width = 627, FoldedHeight = 300;
    /// <summary>The picture, the first room's title and the last card.</summary>
    const float AroundTimeline = 320 + 70 + 250;
    /// <summary>A slot that lies no deeper in the list is in sight as it is.</summary>
    const float InSight = 800;

    public Image restaurantBg;
    public GameObject restaurantNode;
    public Text lbCommingSoon;
    public Text lbRestaurantName1;
    public Text lbRestaurantName2;
    public Text lbRestaurantName3;
    public Text lbPeopleNumProgress;
    public Image progressPeopleNum;
    public Transform FoldArrow;
    public GameObject LineParent;
    public GameObject LineTablePrefab;

    NpcEmployNpcSlotTableLogic RestaurantNpcSlotTableLogic;
    bool isShowRoomState;

    public List<INPCEmploySlotVO> data { get; set; }
    public NpcEmployNpcSlotViewLogic parentLogic { get; set; }

    /// <summary>
    /// Taken from the first slot, so the list must hold at least one, and its slots are expected to
    /// share a map.
    /// </summary>
    int MapID => data[0].MapID;
    bool isCommingSoon => MapID == (int)RestaurantType.Restaurant_soon;
    bool IsMapOpen => Player.townModel.IsUnlock_Map(MapID);

    public void Init()
    {
        resLoader ??= parentLogic.resLoader;
        // Guides find these by name.
        restaurantBg.GameObject.Name = $"restaurantBg_{MapID}";
        GameObject.Name = $"NpcEmployRestaurantItem_{MapID}";
        restaurantBg.Sprite = resLoader.LoadSprite($"ui_npcEmploy_RestIcon_{MapID}");
        lbCommingSoon.GameObject.SetSelfActive(isCommingSoon);
        restaurantNode.SetSelfActive(!isCommingSoon);
        // The "coming soon" entry has only a made-up slot, which must not be counted, named or
        // unfolded.
        if (isCommingSoon)
            return;
        UpdateProgress();
        SetText();
        AutoOpen();
    }

    void UpdateProgress()
    {
        // A slot counts when it is unlocked and somebody works there; one without a saved state
        // fails the pattern. With 3 of 8 staffed the label reads 3/8 and the bar is filled to
        // 0.375. The cast to float below keeps the division from dropping to 0.
        int staffed = data.Count(static slot => Player.npcEmployModel.GetOneNpcSlotStateVO(slot.Id) is { unlock: true, npcID: > 0 });
        lbPeopleNumProgress.Value = $"{staffed}/{data.Count}";
        progressPeopleNum.FillAmount = (float)staffed / data.Count;
    }

    void SetText()
    {
        // Map numbers below 1 use the texts of restaurant 1. The digit is appended as text, so map
        // 2 gives NPC_EMPLOY_Restaurant2_title1 for the first label, then title2 when the map is
        // open or title3 when it is locked.
        string key = $"NPC_EMPLOY_Restaurant{Math.Max(1, MapID)}_title";
        LocalizedLang.SetUITextLocalization(lbRestaurantName1, key + 1);
        LocalizedLang.SetUITextLocalization(IsMapOpen ? lbRestaurantName2 : lbRestaurantName3, key + (IsMapOpen ? 2 : 3));
        lbRestaurantName2.GameObject.SetSelfActive(IsMapOpen);
        lbRestaurantName3.GameObject.SetSelfActive(!IsMapOpen);
        FoldArrow.GameObject.SetSelfActive(IsMapOpen);
    }

    void AutoOpen()
    {
        // A running guide keeps entries from unfolding by themselves.
        if (GuideManager.Instance.IsPlayGuide() || parentLogic.OpenRestaurant != MapID)
            return;
        // Goes the way of a tap, so a locked map is not unfolded. Without a timeline FocusNpcSlot
        // then does nothing.
        OnClickRestaurant();
        FocusNpcSlot(parentLogic.NewNpcSlotID);
    }

    public void OnClickRestaurant()
    {
        if (isCommingSoon)
            return;
        if (IsMapOpen)
            PlayShowRoom(!isShowRoomState);
        else
            Log.I($"qwm--地图未解锁:{MapID} (this map is not open yet)");
    }

    void PlayShowRoom(bool show)
    {
        // Made once and kept, so folding and unfolding again reuses the same cards.
        RestaurantNpcSlotTableLogic ??= _CreateLineTable();
        RestaurantNpcSlotTableLogic.GameObject.SetSelfActive(show);
        isShowRoomState = show;
        FoldArrow.LocalScale = new(1, show ? -1 : 1, 1);
        // A timeline 1000 high makes the entry 1640 high, as 640 is added for what surrounds it.
        // The parent's layout is rebuilt straight after, so the neighbouring entries move at once.
        RectTransform.SizeDelta = new(Width, show ? RestaurantNpcSlotTableLogic.getHeight() + AroundTimeline : FoldedHeight);
        Layout.RebuildNow((RectTransform)Transform.Parent);
    }

    NpcEmployNpcSlotTableLogic _CreateLineTable() => parentLogic.OpenPanel<NpcEmployNpcSlotTableLogic>(LineTablePrefab, LineParent.Transform,
        new NpcEmployNpcSlotTableLogicData
        {
            npcSlotVOList = data,
            hideNodeList = parentLogic.hideTransList,
            newNpcSlotID = parentLogic.NewNpcSlotID,
            slotViewLogic = parentLogic,
        });

    void FocusNpcSlot(int slotID)
    {
        // Leaves the list where it is when no timeline was made or no card has this ID.
        if (RestaurantNpcSlotTableLogic?.GetNpcSlotInfoLogicList().Find(card => card.GetSlotVO().Id == slotID) is not { } card)
            return;
        // The entries below this one are not there yet.
        Tween.After(0, () =>
        {
            var list = parentLogic.scrollView.GetScrollRect();
            Layout.RebuildNow(list.Content);
            // Measured downwards from the content's top edge, plus a margin of 110. The scroll
            // position runs from 1 at the top to 0 at the bottom: a depth of 1200 in content 3000
            // high gives 0.6.
            float depth = list.Content.Rect.YMax - list.Content.ToLocal(card.Transform.Position).Y + 110;
            if (depth > InSight)
                list.VerticalPosition = Math.Clamp(1 - depth / list.Content.Height, 0, 1);
        }).SetTarget(this);
    }
}
