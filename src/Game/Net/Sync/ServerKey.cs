/// <summary>The keys of the archive, and other names in the server's replies.</summary>
public static class ServerKey
{
    public const string GoodsData = "items";
    public const string UnlockSlotData = "slots";
    public const string Skins = "skins";
    public const string PhotoData = "photos";
    public const string UnlockCharacterData = "characters";
    public const string RecipeData = "menu";
    public const string HeadIconID = "avatar";
    public const string NickName = "name";
    public const string ProsperityLevel = "prosperity";
    public const string ChapterId = "chapter";
    public const string GameStageData = "stage";
    public const string CurrentTownID = "area";
    public const string CurrentTownReward = "rewards";
    public const string BuildingTask = "tasks";
    public const string GuideData = "guides";
    public const string openarea = "openarea";
    public const string ServerPrefs = "prefs";
    public const string UserTagLabels = "labels";

    public const string Archive = "increment";
    public const string Commit = "commit";
    public const string OnlineDays = "online";
    public const string SigninDays = "signin";
    public const string SigninTime = "signinTime";
    public const string MailsId = "mails";
    public const string FirstBind = "firstBind";
    public const string UserAmount = "amount";
    public const string UserPaid = "paid";

    // Inside "prefs".
    public const string LevelId = "levelid";
    public const string MaxLevelId = "max_level_id";
}
