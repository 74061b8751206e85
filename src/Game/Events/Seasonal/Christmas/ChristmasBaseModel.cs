using QTK;

/// <summary>What Christmas and its eve share: the list of decorations, the marker in the town and their reports.</summary>
public abstract class ChristmasBaseModel : SeasonModel
{
    /// <summary>In the order in which they are given; the last one is the big gift.</summary>
    public List<ItemVO> mRewardItemList = [];

    /// <summary>Christmas as soon as it is open, and its eve until then.</summary>
    public static ChristmasBaseModel Current => Player.christmasModel.CheckOpen() ? Player.christmasModel : Player.christmasPreheatModel;

    /// <summary>On the eve's closing day both phases are open, and only Christmas answers.</summary>
    public bool IsCurrent => Current == this && CheckOpen();

    protected override CosplayChooseType Dressing => CosplayChooseType.Christmas;

    public override void InitModel()
    {
        base.InitModel();
        InitModelChild();
        EventManager.Instance.AddEventListener(UserEventType.SCENE_CLICK_EVENT, EventOnTouchMould);
    }

    public virtual void InitModelChild() => ReadParameters();

    public override void InitNewActivityData()
    {
        ReadParameters();
        base.InitNewActivityData();
    }

    public abstract ShopVO GetChristmasGiftProduct(int idx);

    /// <param name="rewardConfig">Empty for the event's own list.</param>
    public List<ItemVO> GetChristmasGiftRewardList(string rewardConfig) => rewardConfig.IsNullOrEmpty() ? mRewardItemList : Parse(rewardConfig);

    /// <summary>Three numbers: the entry to show, the count of all, and the first decoration still to come or -1. Null on the eve.</summary>
    public virtual int[] GetNotHaveItemIdx() => null;

    public ItemVO GetItemByIdx(int idx) => mRewardItemList.ElementAtOrDefault(idx);

    /// <param name="dotType">3 a preview began, 5 it ended; each phase has more of its own.</param>
    public virtual void EventDotChristmasMethon(int dotType, int uiType, int dotValue1 = 0, int dotValue2 = 0)
    {
        if (dotType == 3)
            Report(new { Christmas_decoratepreview = uiType });
        else if (dotType == 5)
            Report(new { Christmas_decoratepreview_close = uiType });
    }

    /// <summary>Tries looks on in the town, and reports who asked.</summary>
    public void Preview(IEnumerable<ItemVO> prizes, int from, Action close, Action back)
    {
        const int fromList = 3;
        EventDotChristmasMethon(3, from);
        EventPrizes.Preview(prizes, close, () =>
        {
            EventDotChristmasMethon(5, from == fromList ? 2 : 1);
            back();
        });
    }

    public void EventOnTouchMould(int tag, object data)
    {
        if (data is SimplePolygonTouchMono { MonoType: SimplePolygonTouchMonoType.Christmas } && IsCurrent)
            ChristmasPreheatViewLogic.Open(new() { state = 3, openType = 1 });
    }

    protected virtual void ReadParameters() => mRewardItemList = Parse(GetParametersProperty("RewardConfig"));

    protected static ShopVO UnboughtProduct(int id) => Player.shopDataModel.GetShopVOById(id, IsUnbought);
    protected static void Report(object values) => AnalyticInit.Send("g_ChristmasActivity", values);

    static List<ItemVO> Parse(string text) => [.. RewardText.Numbers(text, ';', '|').Where(static entry => entry is [1, _, >= 1, ..] or [2, _, _, ..])
        .Select(RewardText.Prize)];
}
