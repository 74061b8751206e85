/*
 * Shows one recipe and what the player can do about it. OnEnter builds the fixed texts and a cell
 * for each food; UpdateView fills in what depends on ownership and stock, and runs again on
 * COOK_BOOK_UPDATE and after a purchase. Buying and collecting both end in LeaveBook, which closes
 * this view, tells the book to close, and takes the next step after a pause.
 */
using QTK;
using static LocalizedLang;

/// <summary>One recipe: its foods, the cook's note, and the way to what is still missing.</summary>
[PrefabPath("CookBookDetailsView")]
public sealed class CookBookDetailsViewLogic : DialogLogic
{
    /// <summary>The book needs a moment to close.</summary>
    const double AfterBook = 1;

    public Text nameTextQuality, sourceText, describeText, NoteText, moneyText;
    public Transform foodListParent;
    public GameObject collectBigButton, buyButton, FoodItemGo;
    public CookBookItemLogic CookBookItem;

    [NotCopied] public CookBookDetailsViewData Data;

    readonly List<CookBookFoodItemLogic> foodItemLogicList = [];

    static CookBookManager Manager => CookBookManager.Instance;
    static TownTaskModel Tasks => Player.townTaskModel;
    public CookBookVO Recipe => Data.cookBookVO;

    public override void OnEnter()
    {
        Data = DataOrNew<CookBookDetailsViewData>();
        if (Recipe?.Row is not { } row)
        {
            // Leaves before listeners and cells exist, since UpdateView needs a row.
            CloseViewAin();
            return;
        }
        AddEventListener(UserEventType.COOK_BOOK_UPDATE, (_, _) => UpdateView());
        AddEventListener(UserEventType.START_STORY, (_, _) => Close(3));
        this.CoverHud(CookBookViewLogic.TopSub);
        nameTextQuality.Value = GetUIValueByKey(row.EnName);
        sourceText.Value = $"{GetUIValueByKey(LangTypeKey.RecipesSource)}{LanguageModel.GetLanguageColon()} {ICookBookVO.GetSourceName(row.Source)}";
        foreach (var food in row.GetFoodList())
        {
            var cell = CloneGamemObject(FoodItemGo, foodListParent, default).GetComponent<CookBookFoodItemLogic>();
            (cell.data, cell.parentLogic) = (food, this);
            // The count before the cell is added is its index: 0, 1 and 2 for the first three
            // foods, which decides how the line is turned.
            cell.SetHintLine(foodItemLogicList.Count);
            foodItemLogicList.Add(cell);
        }
        UpdateView();
        CookBookReports.RecipeOpened(Recipe, Data.IsNew);
    }

    public void UpdateView()
    {
        var row = Recipe.Row;
        CookBookItem.Show(Recipe, this);
        foodItemLogicList.ForEach(static cell => cell.Init());
        NoteText.Value = GetUIValueByKey(Recipe.IsOwned ? LangTypeKey.Reci_Note : LangTypeKey.Recipes_Unlock);
        // Ownership is tested first, so the source matters only while the recipe is missing. A
        // missing one from main level 12 gets the level text with 12; sources without an arm keep
        // the text that is there.
        describeText.Value = (CookBookSource)row.Source switch
        {
            _ when Recipe.IsOwned => GetUIValueByKey(row.Description, [$"{row.Prosperity}"]),
            CookBookSource.SOURCE_TASK => GetUIValueByKey(LangTypeKey.Recipes_Unlock_Task, $"{Tasks.GetTaskDayById(row.SourceNumber)}"),
            CookBookSource.SOURCE_MAIN_LEVEL => GetUIValueByKey(LangTypeKey.Recipes_Unlock_Level, $"{row.SourceNumber}"),
            _ => describeText.Value,
        };
        UpdateButton();
    }

    public void OnConfirmBuy()
    {
        if (!Manager.BuyAndMakeCookBook(Recipe.CookBookId))
        {
            ViewManager.Instance.ShowView<ShopViewLogic>(new ShopViewData { enterWay = EnterShopViewWay.MoneyNotEnough }, ViewManager.ViewLayer.NORMAL, false);
            return;
        }
        UpdateView();
        foodItemLogicList.ForEach(static cell => cell.ShowDuiGou());
        // The purchase has only supplied the recipe and its foods. The check that starts the
        // cooking waits for the ticks and for the book to close; without foods there are no ticks
        // to wait for.
        this.HoldTouchesFor(foodItemLogicList.Count > 0 ? CookBookFoodItemLogic.TickSeconds : 0,
            () => LeaveBook(CookBookViewLogic.Bought, static () => Manager.CheckCookBookCollectComplete()));
    }

    public void OnCollectClick()
    {
        CookBookReports.RecipeClosed(Recipe, 2);
        // Set before leaving, so it already holds while the book closes. The manager clears it
        // again when the source has no place to jump to.
        Manager.ViewJumping = true;
        var source = (CookBookSource)Recipe.Row.Source;
        LeaveBook(CookBookViewLogic.Jumping, () => Manager.JumpToCookBookSource(source));
    }

    public void ShowAlertView(string title, string content, EItemID iconItemId, string btnStr, Action callback)
        => ViewManager.Instance.ShowView<AlertViewLogic>(
            new AlertViewData { title = title, content = content, iconItemId = iconItemId, btnStr = btnStr, callback = callback },
            ViewManager.ViewLayer.POP, true);

    public void OnConfirmRecharge() => Log.I("点击确定充值 (goes to buy diamonds)");
    public void OnCloseClick() => Close(1);
    public void OnClickEmpty() => Close(3);

    void UpdateButton()
    {
        // The recipe's price counts only until it is owned; missing foods are added to it. At a
        // price of 100 with two foods lacking at 5 each, the cost is 110, and 10 once the recipe
        // is owned.
        int cost = Manager.GetBuyAndMakeCookbookCost(Recipe);
        long now = TimeManager.Instance.GetTimeStamp(true);
        moneyText.Value = $"{cost}";
        buyButton.SetActive(!Recipe.IsLearned && Recipe.IsActivityCookBook && cost > 0);
        // A recipe that is not of an event can be sought at any time, an event's only strictly
        // between its start and end. Both kinds lose the button once made.
        collectBigButton.SetActive(!Recipe.IsLearned && (!Recipe.IsActivityCookBook || now > Recipe.Row.StartTimestamp && now < Recipe.Row.EndTimestamp));
    }

    void Close(int reason)
    {
        CookBookReports.RecipeClosed(Recipe, reason);
        CloseViewAin();
    }

    void LeaveBook(int why, Action then) => CloseViewAin(() =>
    {
        EventManager.Instance.DispatchEvent(UserEventType.COOK_BOOK_CLOSE_VIEW, why);
        // The delegate doubles as the key of the hold, so the release must get this same instance.
        // It comes before the next step, which then starts without this hold.
        ViewManager.Instance.HoldTouchMask(then);
        Tween.After(AfterBook, () =>
        {
            ViewManager.Instance.ReleaseTouchMask(then);
            then();
        });
    }, false);
}
