/// <summary>A recipe.</summary>
public sealed class ICookBookVO
{
    public const int NormalType = 1, SpecialType = 2;

    public int ID;
    [TextKey] public string EnName = "";
    [Picture] public string PicName = "";
    /// <summary>1 to 4, the best being 4.</summary>
    public int Quality;
    public int Source;
    public int SourceNumber;
    [TextKey] public string Description = "";
    /// <summary>
    /// Each FoodID goes with the FoodNum of the same digit. An unused pair keeps 0 in either column
    /// and is dropped by GetFoodList.
    /// </summary>
    [RowOf("Item")] public int FoodID1;
    public int FoodNum1;
    [RowOf("Item")] public int FoodID2;
    public int FoodNum2;
    [RowOf("Item")] public int FoodID3;
    public int FoodNum3;
    /// <summary>2 for recipes of events.</summary>
    public int Type;
    public string StartTime = "";
    public string EndTime = "";
    public int AddNPC;
    public int BuildID;
    [RowOf("StoryList")] public int StoryID;
    public int RoleID;
    public int RewardGold;
    public int Price;
    public int OrderCost;
    [Items('|', ',')] public string OrderReward = "";
    public int CookTime;
    public int ProsperityReward;
    /// <summary>The dish that waiters carry.</summary>
    [RowOf("CharacterList")] public int CharacterID;
    public int IsShow;
    public int Prosperity;

    /// <summary>
    /// Both are filled on the first call and handed out again afterwards. A later change to the
    /// columns is not seen, and a caller who alters a returned list alters it for whoever asks
    /// next.
    /// </summary>
    List<ItemVO> foods, orderRewards;

    public bool IsHighQuality => Quality is 3 or 4;
    /// <summary>0 without a date.</summary>
    public int StartTimestamp => SecondOf(StartTime);
    /// <inheritdoc cref="StartTimestamp"/>
    public int EndTimestamp => SecondOf(EndTime);
    public List<ItemVO> FoodList => GetFoodList();
    public List<ItemVO> OrderRewardList => GetOrderReward();

    /// <summary>
    /// Source 3 looks up "Reci_Source3"; a number outside 1 to 4 gives an empty text without a
    /// lookup.
    /// </summary>
    public static string GetSourceName(int source) => source is >= 1 and <= 4 ? LocalizedLang.GetUIValueByKey($"Reci_Source{source}") : "";
    /// <summary>
    /// Takes the recipe's Type in spite of the name, not its Quality: 2 gives the activity
    /// background, any other number the normal one.
    /// </summary>
    public static string GetIconBgByQuality(int type) => type == SpecialType ? "ui_cb_iconbg_activity" : "ui_cb_iconbg_normal";
    /// <summary>
    /// Quality 4 gives "ui_cb_quality_s". 1 has no case of its own and shares "c" with numbers out
    /// of range, as it shares the default in the two colour methods below.
    /// </summary>
    public static string GetQualityIconByQuality(int quality) => "ui_cb_quality_" + quality switch { 2 => "b", 3 => "a", 4 => "s", _ => "c" };
    public static string GetLightIconByQuality(int quality) => quality == 4 ? "ui_cb_light_orange" : "ui_cb_light_white";

    public static Color GetOutlineColorByQuality(int quality)
        => Color.Parse(quality switch { 2 => "#16A3E7", 3 => "#7F64C5", 4 => "#E55234", _ => "#38B642" });

    public static Color GetShadowColorByQuality(int quality)
        => Color.Parse(quality switch { 2 => "#277DB470", 3 => "#565A9F70", 4 => "#955B1970", _ => "#2A612770" });

    /// <summary>
    /// Keeps only pairs whose id and number are both above 0, in column order, so the list has 0 to
    /// 3 entries. With FoodID1 = 5, FoodNum1 = 2 and the rest 0 it holds one.
    /// </summary>
    public List<ItemVO> GetFoodList() => foods ??=
    [
        .. new ItemVO[] { new() { id = FoodID1, num = FoodNum1 }, new() { id = FoodID2, num = FoodNum2 }, new() { id = FoodID3, num = FoodNum3 } }
            .Where(static food => food is { id: > 0, num: > 0 }),
    ];

    /// <summary>What a guest leaves for this dish.</summary>
    public List<ItemVO> GetOrderReward() => orderRewards ??= RewardText.Items(OrderReward, '|', ',');

    /// <summary>
    /// An empty date is answered here with 0, before the parser sees it, so callers must take 0 as
    /// "no date" and not as a moment in time.
    /// </summary>
    static int SecondOf(string date) => string.IsNullOrEmpty(date) ? 0 : TimeUtils.GetTimestamp(TimeUtils.GetDateTimeByString(date));
}
