/// <summary>A recipe.</summary>
public sealed class ICookBookVO
{
    public int ID;
    [TextKey] public string EnName = "";
    [Picture] public string PicName = "";
    /// <summary>1 to 4, the best being 4.</summary>
    public int Quality;
    public int Source;
    public int SourceNumber;
    [TextKey] public string Description = "";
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
    public string OrderReward = "";
    public int CookTime;
    public int ProsperityReward;
    public int CharacterID;
    public int IsShow;
    public int Prosperity;
}
