/*
 * Holds one object for each part of the player's state and brings them up in a set order. The
 * field initialisers make the models, and the constructor then sorts them into two lists, one for
 * every package and one for the main package. InitModel walks the first list and, in the main
 * package only, the second, and then sets IsLoaded. Models filters the same lists by type. A reset
 * replaces the whole instance, so InitModel has to be called again afterwards.
 */
using QTK;

/// <summary>
/// The player's state, part by part. All parts are made when one is first asked for, and read what was stored while the game loads.
/// Their constructors must not ask for tables, constants or each other.
/// </summary>
public sealed class ObjectManager
{
    /// <summary>
    /// Replaced on a reset. A model kept from before then belongs to the former instance and no
    /// longer sees the present state, so fetch it through here each time.
    /// </summary>
    public static ObjectManager _instance = new();

    /// <summary>
    /// The order of these fields says nothing about the order of reading, which the lists in the
    /// constructor decide. A new model needs a field here and a place in one of the lists, or
    /// InitModel and Models do not reach it.
    /// </summary>
    public readonly UserDataModel userDataModel = new();
    public readonly UserADDataModel userADDataModel = new();
    public readonly ActivityUserDataModel activityUserDataModel = new();
    public readonly ABTestModel abTestModel = new();
    public readonly TownTaskModel townTaskModel = new();
    public readonly GameDataModel gameDataModel = new();
    public readonly SuccessBoxModel successBoxModel = new();
    public readonly ItemDataModel itemDataModel = new();
    public readonly CosplayDataModel cosplayDataModel = new();
    public readonly CharacterModel characterModel = new();
    public readonly TownModel townModel = new();
    public readonly CookBookModel cookBookModel = new();
    public readonly AlbumCollectionModel albumCollectionModel = new();
    public readonly SignInModel signInModel = new();
    public readonly ShopDataMode shopDataModel = new();
    public readonly PiggyBankModel piggyBankModel = new();
    public readonly MainPopModel mainPopModel = new();
    public readonly QZStoryModel qzStoryModel = new();
    public readonly MailModel mailModel = new();
    public readonly MsgStoryModel msgStoryModel = new();
    public readonly PushNoticeModel pushNoticeModel = new();
    public readonly RankingModel rankingModel = new();
    public readonly ExchangeModel exchangeModel = new();
    public readonly WheelModel wheelModel = new();
    public readonly NpcModel npcModel = new();
    public readonly FacebookModel facebookModel = new();
    public readonly NPCStoryModel npcStoryModel = new();
    public readonly ProsperityLevelModel prosperityLevelModel = new();
    public readonly NPCEmployModel npcEmployModel = new();
    public readonly FurnitureModel furnitureModel = new();
    public readonly CommonGoldGiftModel commonGoldGiftModel = new();
    public readonly CommonDiamondGiftModel commonDiamondGiftModel = new();
    public readonly CommonPropGiftModel commonPropGiftModel = new();
    public readonly CommonMixtureGiftModel commonMixtureGiftModel = new();
    public readonly HalloweenModel halloweenModel = new();
    public readonly DiningCarModel diningCarModel = new();
    public readonly WeekendGoLevelModel weekendGoLevelModel = new();
    public readonly OperatorRankingModel operatorRankingModel = new();
    public readonly SceneEventModel sceneEventModel = new();
    public readonly ChristmasPreheatModel christmasPreheatModel = new();
    public readonly NewYearModel newYearModel = new();
    public readonly ChristmasModel christmasModel = new();
    public readonly PuzzlePassModel puzzlePassModel = new();
    public readonly MoneyForSkinModel moneyForSkinModel = new();
    /// <summary>
    /// Declared late but read first, as it heads the list for every package.
    /// </summary>
    public readonly UserTagModel userTagModel = new();
    public readonly SpecialGiftModel specialGiftModel = new();
    public readonly AnalyticsModel analyticsModel = new();
    public readonly CommonEasterConversionModel commonEasterConversionModel = new();
    public readonly EasterPreHeatModel easterPreheatModel = new();
    public readonly CommonStrategyGiftDiamondModel commonStrategyGiftDiamondModel = new();
    public readonly CommonStrategyGiftGoldModel commonStrategyGiftGoldModel = new();
    public readonly TakeawayModel takeawayModel = new();
    public readonly MonthCardModel monthCardModel = new();
    public readonly GiftIntegrationModel giftIntegrationModel = new();
    public readonly ChallengeLevelModel challengeLevelModel = new();
    public readonly RichManGiftModel richManGiftModel = new();
    public readonly RichmanModel richmanModel = new();
    public readonly StarGiftModel starGiftModel = new();
    public readonly CosplayChooseDiamondModel cosplayChooseDiamondModel = new();

    /// <summary>In the order in which they read what was stored: each may rely on those before it.</summary>
    readonly BaseModel[] inEveryPackage;
    /// <summary>
    /// These models are made in the levels-only package too, but there InitModel does not read them
    /// and Models leaves them out: asking for NpcModel yields nothing.
    /// </summary>
    readonly BaseModel[] inMainPackage;

    /// <summary>
    /// The handler is added once, when the type is first used, and the first instance has been made
    /// by then, since static field initialisers run before this body.
    /// </summary>
    static ObjectManager() => Frame.Resetting += static () => _instance = new();

    /// <summary>
    /// Private, so instances come only from this class: one at first use and one for each reset.
    /// </summary>
    ObjectManager()
    {
        // The fields are already filled when this body runs, so the lists hold the very same
        // objects. Moving an entry changes what it can rely on: gameDataModel, for one, comes
        // after userDataModel.
        inEveryPackage =
        [
            userTagModel, analyticsModel, userDataModel, userADDataModel, activityUserDataModel, abTestModel, gameDataModel, successBoxModel,
            itemDataModel, shopDataModel, mainPopModel, piggyBankModel, specialGiftModel, rankingModel, exchangeModel, mailModel, facebookModel,
            wheelModel, weekendGoLevelModel, richManGiftModel, starGiftModel,
        ];
        // Read after the whole list above, so these may rely on its models, but not the other way
        // round. Within the list npcModel stands before npcStoryModel and townModel before
        // townTaskModel.
        inMainPackage =
        [
            characterModel, cosplayDataModel, townModel, townTaskModel, cookBookModel, albumCollectionModel, qzStoryModel, msgStoryModel,
            pushNoticeModel, npcModel, npcStoryModel, prosperityLevelModel, npcEmployModel, furnitureModel, commonGoldGiftModel,
            commonDiamondGiftModel, commonPropGiftModel, commonMixtureGiftModel, halloweenModel, operatorRankingModel, diningCarModel,
            sceneEventModel, christmasPreheatModel, newYearModel, christmasModel, puzzlePassModel, moneyForSkinModel,
            commonEasterConversionModel, easterPreheatModel, commonStrategyGiftDiamondModel, commonStrategyGiftGoldModel, takeawayModel,
            monthCardModel, giftIntegrationModel, challengeLevelModel, richmanModel, cosplayChooseDiamondModel,
        ];
    }

    /// <summary>
    /// Looks the field up at each call, so it gives the new instance after a reset.
    /// </summary>
    public static ObjectManager instance => _instance;
    public static ObjectManager GetInstance() => _instance;

    /// <summary>All models have read what was stored.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Called once, when the tables are there.</summary>
    public void InitModel()
    {
        Init(inEveryPackage);
        if (GameConst.GAME_TYPE == GameConstType.MAIN)
            Init(inMainPackage);
        // Says that each model in the lists had its turn, not that each succeeded, because Init
        // logs faults and goes on.
        IsLoaded = true;
    }

    /// <summary>The models that can do a certain thing, in their order.</summary>
    public IEnumerable<T> Models<T>() => inEveryPackage.Concat(GameConst.GAME_TYPE == GameConstType.MAIN ? inMainPackage : []).OfType<T>();

    /// <summary>A fault in one part keeps nobody from playing the others.</summary>
    static void Init(BaseModel[] models)
    {
        // The try stands inside the loop: if the second of three models throws, the first and the
        // third are still read. A later model may therefore meet an earlier one that was read only
        // in part.
        foreach (var model in models)
            try
            {
                model.InitModel();
            }
            catch (Exception fault)
            {
                Log.E(fault);
            }
    }
}
