/*
 * Declares the game's static tables as fields and ties them through attributes to the files that
 * fill them. Maps find a row by its key column, while lists keep rows that are walked in order or
 * have no single key. The order of the fields counts, since it is the reading order.
 * InitConfigConstant copies the rows of configConstant into the constants that getConfigConstant
 * answers from, so that table must be filled before it runs.
 */
using QTK;

/// <summary>The tables, in the order in which they are read.</summary>
public sealed partial class StaticDataManager
{
    /// <summary>
    /// The language attribute appends GameConst.GetLanguage(false) to this prefix, so the file
    /// depends on the player's language; AllFiles lists one for each name in LANGUAGE_ENUM.
    /// </summary>
    [StaticDataListMetaLanguage("Lang_UI_")] public SerializableDataMap<string, ILangVO> UILangMap = new("key");
    [StaticDataListMetaLanguage("Language_Story_")] public SerializableDataMap<string, ILangVO> LanguageStory = new("key");
    [StaticDataListMetaLanguage("AI_Language_")] public SerializableDataMap<int, INpcAiLangVO> NpcAiLangMap = new();
    /// <summary>
    /// KeyColumn makes the key, not the id, the column that must be unique. Row order matters as
    /// well: InitConfigConstant adds with TryAdd, so an earlier row that suits the package wins
    /// over a later one with the same key.
    /// </summary>
    [StaticDataListMeta("ConfigConstant", KeyColumn = nameof(IConfigConstant.key))] public SerializableDataList<IConfigConstant> configConstant = new();
    [StaticDataListMeta("Condition")] public SerializableDataList<ConditionItem> ConditionList = new();
    /// <summary>
    /// The argument is the name of the key column in the row class, here ITownTaskVO.TaskID.
    /// Renaming that field means changing this text too, as the compiler does not check it.
    /// </summary>
    [StaticDataListMeta("Task")] public SerializableDataMap<int, ITownTaskVO> TaskMap = new("TaskID");
    [StaticDataListMeta("StorySlotAction")] public SerializableDataMap<int, IStorySlotActionVO> StorySlotAction = new();
    /// <summary>
    /// RowOf columns refer to a table by its file name, "StoryList", and not by the field name
    /// storyMap, so the two texts must change together.
    /// </summary>
    [StaticDataListMeta("StoryList")] public SerializableDataMap<int, IStoryItem> storyMap = new();
    [StaticDataListMeta("TaskGiftList")] public SerializableDataMap<int, ITaskGiftItem> TaskGiftMap = new("RewardId");
    [StaticDataListMeta("CosplayReward")] public SerializableDataList<CosplayRewardVO> CosplayReward = new();
    [StaticDataListMeta("CookBook")] public SerializableDataMap<int, ICookBookVO> CookBookMap = new("ID");
    [StaticDataListMeta("Item")] public SerializableDataMap<int, IItemVO> ItemMap = new();
    [StaticDataListMeta("AlbumPhoto")] public SerializableDataMap<int, IAlbumPhotoVO> AlbumPhotoMap = new("PhotoID");
    [StaticDataListMeta("AlbumCharacter")] public SerializableDataMap<int, IAlbumCharacterVO> AlbumCharacterMap = new("CharacterID");
    [StaticDataListMeta("NickNameLimit")] public SerializableDataList<ILimitNameVO> NickNameLimitList = new();
    /// <summary>
    /// The rows carry a UserTag, and days for different tags repeat the same ID. That is why
    /// SharesIds is set and why an ID alone does not pick out a row.
    /// </summary>
    [StaticDataListMeta("EveryDaySign", SharesIds = true)] public SerializableDataList<ISignInVO> SignInList = new();
    [StaticDataListMeta("CoinBox")] public SerializableDataMap<int, IStarBoxVO> StarBoxMap = new();
    [StaticDataListMeta("UIStyle")] public SerializableDataMap<int, IUIStyleVO> UIStyleMap = new();
    /// <summary>No file fills it.</summary>
    public SerializableDataMap<int, IShareUrlVO> ShareUrlMap = new();
    [StaticDataListMeta("shop")] public SerializableDataList<IShopItem> ShopList = new();
    [StaticDataListMeta("CheckShop")] public SerializableDataList<IShopItem> CheckShopList = new();
    [StaticDataListMeta("PiggyBank")] public SerializableDataList<IPiggyBankVO> PiggyBankList = new();
    [StaticDataListMeta("Mail")] public SerializableDataList<IMailVO> MailVOList = new();
    [StaticDataListMeta("Exchange")] public SerializableDataList<ExchangeVO> ExchangeDataList = new();
    [StaticDataListMeta("Icecream")] public SerializableDataList<IIcecreamVO> IcecreamDataList = new();
    [StaticDataListMeta("ranking")] public SerializableDataList<RankingVO> RankingDataList = new();
    [StaticDataListMeta("Prosperity")] public SerializableDataList<IProsperityVO> ProsperityList = new();
    [StaticDataListMeta("PuzzlePass")] public SerializableDataList<IPuzzlePassVO> PuzzlePassList = new();
    [StaticDataListMeta("NpcStory")] public SerializableDataList<INPCStoryDialogueVO> NPCStoryDislogueList = new();
    [StaticDataListMeta("QuestionBank")] public SerializableDataList<INPCStoryAnswerVO> NPCStoryAnswerList = new();
    [StaticDataListMeta("NpcGreet")] public SerializableDataList<INPCStoryGreetVO> NPCStoryGreetList = new();
    /// <summary>
    /// A map in spite of its name: the slot's Id finds the row.
    /// </summary>
    [StaticDataListMeta("NpcSlot")] public SerializableDataMap<int, INPCEmploySlotVO> NPCEmploySlotList = new("Id");
    [StaticDataListMeta("NpcShop")] public SerializableDataList<INPCEmployShopVO> NPCEmployShopList = new();
    /// <summary>
    /// This and PetNameMap have no initial value, unlike the other tables, so they are null until
    /// they are read on demand; code that reaches for the field directly must allow for that.
    /// </summary>
    [StaticDataListMetaLanguage("CharacterName_", IsReadLate = true)] public SerializableDataMap<int, INameLanguageVO> CharacterNameMap;
    [StaticDataListMetaLanguage("PetName_", IsReadLate = true)] public SerializableDataMap<int, INameLanguageVO> PetNameMap;
    [StaticDataListMeta("ActivityNPCName")] public SerializableDataList<ActivityNPCNameVO> ActivityNPCNameList = new();
    [StaticDataListMeta("SceneEvent")] public SerializableDataMap<int, ISceneEventVO> SenceEventMap = new();
    /// <summary>
    /// Keyed by type, so look up with a sub-event's type and not with its id.
    /// </summary>
    [StaticDataListMeta("SceneSubEvent")] public SerializableDataMap<int, ISceneSubEventVO> SenceSubEventMap = new("type");
    [StaticDataListMeta("MoneyForSkin")] public SerializableDataList<MoneyForSkinVO> MoneyForSkinDataList = new();
    [StaticDataListMeta("UserTagNoVideo")] public SerializableDataList<IUserTagNoVideo> UserTagNoVideoList = new();
    [StaticDataListMeta("AutoBoardOrder")] public SerializableDataList<MainPopAutoBoardOrderVO> autoBoardOrderList = new();
    [StaticDataListMeta("ShopRank")] public SerializableDataList<IShopRankVO> shopRankList = new();
    /// <summary>
    /// Keyed by the task and not by the row's id, so a finished task leads straight to its picture,
    /// and a task can have only one.
    /// </summary>
    [StaticDataListMeta("AreaComplete")] public SerializableDataMap<int, IAreaComplete> areaCompleteMap = new("taskId");
    [StaticDataListMeta("PizzaNpcName")] public SerializableDataList<PizzaNpcNameVO> PizzaNpcNameList = new();
    [StaticDataListMeta("ChallengeRewardList")] public SerializableDataMap<int, IChallengeRewardVO> challengeRewardMap = new();
    [StaticDataListMeta("RichmanMap")] public SerializableDataList<RichmanMapVO> RichmanMapDataList = new();
    [StaticDataListMeta("RichmanReward")] public SerializableDataList<RichmanRewardVO> RichmanRewardDataList = new();
}
