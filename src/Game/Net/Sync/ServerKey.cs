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

    // Inside "prefs". What an event keeps for a run of its own is named in its model.
    public const string LevelId = "levelid";
    public const string MaxLevelId = "max_level_id";
    /// <summary>The day whose gift was claimed last. Its tasks alone don't tell that when no day follows.</summary>
    public const string ClaimedDay = "TASK_CLAIMED_DAY";
    public const string prosItemRewardGetStatusKey = "PROSITEM_REWARD_GET_STATUS_KEY";
    public const string menuCardSpriteKey = "MENU_CARD_Sprite_KEY";
    public const string NPC_UNLOCK_LIST = "NPC_UNLOCK_LIST";
    /// <summary>Who works where.</summary>
    public const string Staff = "NPC_EMPLOY_STAFF";
    public const string PetName = "PET_NAME";
    public const string LanguageKey_Server = "Language";
    public const string LimitItems = "LIMIT_ITEM_SERVER_DATA";
    /// <summary>The letters of the table that have been claimed.</summary>
    public const string ClaimedLetters = "MAIL_CLAIMED";
    public const string AdRemovedUntil = "AD_REMOVED_UNTIL";
    public const string UserTagPassStageKey_PassNum = "ut_PassStageNum";
    public const string MonthCardLowItemKey = "MONTHCARD_LOW_ITEM_DATA_KEY";
    public const string MonthCardMiddleItemKey = "MONTHCARD_MIDDLE_ITEM_DATA_KEY";
    public const string MonthCardHeightItemKey = "MONTHCARD_HEIGHT_ITEM_DATA_KEY";
    public const string challengeLevelServerKey = "CHALLENGE_LEVEL_SERVER_KEY";
    public const string challengeStarServerKey = "CHALLENGE_STAR_SERVER_KEY";
    public const string puzzlePassStartTimeKey = "PUZZLEPASS_START_TIME_KEY";
    public const string puzzlePassConfigKey = "PUZZLEPASS_Config_KEY";
    public const string puzzlePassLevelKey = "PUZZLEPASS_LEVEL_KEY";
    public const string puzzlePassGetPermitKey = "PUZZLEPASS_GET_PERMIT_KEY";
    public const string puzzlePassFreeRewardGetStatusKey = "PUZZLEPASS_FREE_REWARD_GET_STATUS_KEY";
    public const string puzzlePassGoldenRewardGetStatusKey = "PUZZLEPASS_GOLDEN_REWARD_GET_STATUS_KEY";
    public const string puzzlePassFinishedIdListKey = "PUZZLEPASS_Finished_Id_List_KEY";

    /// <summary>What becomes of a value of the archive, or of a small text, that two computers have changed since they last had the same game.</summary>
    internal static Joining JoiningOf(string key) => key switch
    {
        GoodsData or LimitItems or puzzlePassLevelKey => Joining.AddsUp,
        UnlockSlotData or PhotoData or UnlockCharacterData or GuideData or CurrentTownReward or ClaimedLetters or NPC_UNLOCK_LIST => Joining.Unites,
        Skins or HeadIconID or NickName or UserTagLabels or Staff or menuCardSpriteKey or PetName or LanguageKey_Server or AdRemovedUntil => Joining.Later,
        MonthCardLowItemKey or MonthCardMiddleItemKey or MonthCardHeightItemKey => Joining.Months,
        _ => Joining.Higher,
    };
}
