using QTK;
using static CookBookStatus;

/// <summary>Makes a recipe once all its foods are there, sells the special ones, and knows what guests can order.</summary>
public sealed class CookBookManager : Singleton<CookBookManager>
{
    const int BasicRecipe = 1, ProsperitySource = 3;
    const int FirstDishStory = 39, DishStory = 40;

    /// <summary>Recipes that are followed by a story of their own.</summary>
    static readonly Dictionary<int, int> closingStories = new() { [8] = 390, [10] = 434 };

    /// <summary>A recipe is being made: no other begins, and no guest comes in.</summary>
    public bool MakeCookbookOngoing;
    /// <summary>The player is on the way from a recipe to where it is found.</summary>
    public bool ViewJumping;
    public List<CookBookVO> currentLearnedList = [], lowQualityList = [], highQualityList = [];
    /// <summary>The dishes that the menu board shows in turn.</summary>
    public List<CookBookVO> displayList = [];

    CookBookManager() { }

    static CookBookModel Book => Player.cookBookModel;
    static ItemDataModel Items => Player.itemDataModel;
    static EventManager Events => EventManager.Instance;
    static QZStoryManager Stories => QZStoryManager.Instance;

    public void Init() => CheckCookBookStatus();

    public void CheckCookBookStatus()
    {
        currentLearnedList = Book.GetCookBookList().FindAll(static recipe => recipe.IsLearned);
        highQualityList = currentLearnedList.FindAll(static recipe => recipe.Row is { IsHighQuality: true });
        lowQualityList = [.. currentLearnedList.Except(highQualityList)];
        displayList = currentLearnedList.FindAll(static recipe => recipe.Row is { IsShow: 1 });
    }

    /// <summary>A tab of the book: what waits for foods, what is new, what is known, what is missing.</summary>
    public List<CookBookVO> GetCookBookListByType(int type) =>
    [
        .. Book.GetCookBookListByType(type).OrderBy(static recipe => recipe.IsOwned ? (int)recipe.Status : int.MaxValue)
            .ThenBy(static recipe => recipe, Comparer<CookBookVO>.Create(SortList)),
    ];

    public int SortList(CookBookVO vo1, CookBookVO vo2) => vo1.CookBookId.CompareTo(vo2.CookBookId);

    public List<CookBookVO> GetLearnedCookbooks() => currentLearnedList;
    public List<CookBookVO> GetDisplayCookbooks() => displayList;
    public List<int> GetUnLockList() => IdsOf(static recipe => recipe.IsOwned);
    public List<int> GetNewLearList() => IdsOf(static recipe => recipe.Status == NEW_LEARN);
    public bool IsLearned(int id) => Book.GetCookBookVOById(id) is { IsLearned: true };
    public bool IsCookBookActive(int id) => IsLearned(id);

    /// <summary>What the made recipes are worth, for the day when prosperity opens.</summary>
    public int GetRecipeProsperityReward() => currentLearnedList.Sum(static recipe => recipe.Row?.ProsperityReward ?? 0);

    public int GetRecipeByRandom() => GetCookbookVoByRandom(0).ID;

    /// <param name="_type">0 any made recipe, 1 a plain one, 2 a fine one.</param>
    public ICookBookVO GetCookbookVoByRandom(int _type)
    {
        var choice = _type switch { 0 => currentLearnedList, 1 => lowQualityList, 2 => highQualityList, _ => [] };
        return (choice.Count > 0 ? choice[Rng.Shared.Next(choice.Count)].Row : null) ?? Book.GetICookBookVOById(BasicRecipe);
    }

    public bool CheckItemEnough(int id, int num) => id < 1 || Items.GetItemNum(id) >= num;

    public bool CheckCanMakeById(int id)
        => Book.GetCookBookVOById(id) is { Status: OWN_NOT_LEARN, Row: { } row } && row.GetFoodList().TrueForAll(food => CheckItemEnough(food.id, food.num));

    public bool HasCookbookCanMake() => NextToMake() is not null;
    public bool IsHaveCompleteCookBook() => NextToMake() is { CookBookId: >= 1 };

    /// <summary>Makes the first recipe that has all its foods, as soon as home is free: its story, the cooking, and a word about the dish.</summary>
    /// <returns>Whether there is one to make.</returns>
    public bool CheckCookBookCollectComplete()
    {
        if (MakeCookbookOngoing || NextToMake() is not { CookBookId: >= 1 } recipe)
            return false;
        MakeCookbookOngoing = true;
        // The auto-runner never leaves home free.
        if (QZStoryAutoRun.Instance.GetIsRun())
            Begin();
        else
            MainPopManager.Instance.Turns.Ask(HomeTurn.Recipe, Begin);
        return true;

        void Begin()
        {
            if (recipe.Row.StoryID < 1)
                Cook(recipe);
            else
                TellBeforeCooking(recipe, 0.01);
        }
    }

    public void MakeCookBookById(int id)
    {
        if (!CheckCanMakeById(id))
            return;
        var row = Book.GetICookBookVOById(id);
        Book.SetLatestCookBook(id);
        Book.ChangeCookBookStatus(id, NEW_LEARN, true);
        CheckCookBookStatus();
        foreach (var food in row.GetFoodList())
            DeductFoodItem(food.id, food.num, false);
        BuildSlotByCookbook(row);
        AddCompleteAward(row);
    }

    /// <summary>The dish is in the book: somebody says a word about it, its points fly, and the next recipe is made.</summary>
    public void FinishMaking(ICookBookVO row)
    {
        // The board is put up before there is a dish for it, so it can't tell which one is the first.
        int story = displayList.Count <= 1 ? FirstDishStory : closingStories.GetValueOrDefault(row.ID, DishStory);
        // Nobody leaves the coast for a look at the menu board. It shows the dish when the player comes back.
        if (story == DishStory && TownMapCtrl.Instance.GetCurTownMapID() == TownModel.Coast)
            Finish();
        else
            Tell(story, Finish);

        void Finish()
        {
            Log.I("菜谱制作完成的拍手剧情播放完成: (the applause for the recipe is over)");
            MakeCookbookOngoing = false;
            if (row.ProsperityReward > 0 && ProsperityLevelManager.Instance.JudgeProsperitySysIsOpen())
                ProsperityLevelManager.Instance.FLyProsperityNumsAct(Vector3.Zero, row.ProsperityReward);
            CheckCookBookCollectComplete();
        }
    }

    public void BuildSlotByCookbook(ICookBookVO vo)
    {
        if (vo.BuildID > 0 && Player.townModel.GetSlotVOById(vo.BuildID) is { BuildStatus: SlotBuildStatus.SBS_UNBUILD })
            TownSlotManager.Instance.BuildSlotLogic(vo.BuildID, 0);
    }

    public void AddCompleteAward(ICookBookVO vo)
    {
        if (vo.RoleID > 0)
            Events.DispatchEvent(UserEventType.ALBUM_UPDATE_REDPOINT, new object[] { PhotoType.Character, vo.RoleID });
        if (vo.ProsperityReward > 0)
            ProsperityLevelManager.Instance.ChangeProsperityNums(vo.ProsperityReward, false, ProsperitySource);
        Events.DispatchEvent(UserEventType.COOK_BOOK_LEARNING_COMPLETE, vo.ID);
    }

    /// <summary>Pays diamonds for a special recipe and the foods that it lacks. It can then be made.</summary>
    public bool BuyAndMakeCookBook(int id)
    {
        if (Book.GetCookBookVOById(id) is not { IsActivityCookBook: true, IsLearned: false, Row: { } row } recipe
            || !Items.Spend((int)EItemID.Money, GetBuyAndMakeCookbookCost(recipe)))
            return false;
        Book.AddCookBook(id, false);
        foreach (var food in row.GetFoodList())
            AddFoodItem(food.id, food.num, false);
        return true;
    }

    /// <summary>In diamonds; -1 for an unknown recipe.</summary>
    public int GetBuyAndMakeCookbookCost(CookBookVO vo) => vo?.Row is { } row ? (vo.IsOwned ? 0 : row.Price) + GetBuyFoodCostTotal(vo) : -1;

    /// <inheritdoc cref="GetBuyAndMakeCookbookCost"/>
    public int GetBuyFoodCostTotal(CookBookVO vo) => vo?.Row?.GetFoodList().Sum(food => GetBuyItemCost(food.id, food.num)) ?? -1;

    public int GetBuyItemCost(int itemId, int needNum) => (Items.GetIItemVOById(itemId)?.price ?? 0) * Math.Max(0, needNum - Items.GetItemNum(itemId));

    /// <summary>Tops a food up to this number.</summary>
    public void AddFoodItem(int itemId, int needNum, bool needNotice)
    {
        if (!CheckItemEnough(itemId, needNum))
            Items.Give(itemId, needNum - Items.GetItemNum(itemId), needNotice: needNotice);
    }

    public void DeductFoodItem(int itemId, int num, bool needNotice) => Items.Spend(itemId, num, needNotice: needNotice);

    /// <summary>Lets the book arrive on the main screen, or new foods go into it.</summary>
    public void CookBookFunctionOpen()
    {
        if (Book.IsOpenCookBook())
            Events.DispatchEvent(UserEventType.COOK_BOOK_FUNCTION_OPEN, Book.IsFinishOpen());
    }

    public void JumpToCookBookSource(CookBookSource source)
    {
        switch (source)
        {
            case CookBookSource.SOURCE_TASK:
                TaskViewLogic.Show(new TaskViewData(), null);
                break;
            case CookBookSource.SOURCE_MAIN_LEVEL or CookBookSource.SOURCE_CHALLENGE_LEVEL:
                Events.DispatchEvent(UserEventType.FROM_MAINUI_TO_STAGE, null);
                break;
            default:
                Log.I("跳转活动 (goes to the event)");
                ViewJumping = false;
                break;
        }
    }

    static List<int> IdsOf(Predicate<CookBookVO> counts) => Book.GetCookBookList().FindAll(counts).ConvertAll(static recipe => recipe.CookBookId);
    CookBookVO NextToMake() => Book.GetCookBookList().Find(recipe => CheckCanMakeById(recipe.CookBookId));

    /// <summary>Another story that is playing has its say first.</summary>
    void TellBeforeCooking(CookBookVO recipe, double wait) => Tween.After(wait, () =>
    {
        if (Stories.isStorying)
        {
            TellBeforeCooking(recipe, 0.5);
            return;
        }
        Log.I("开始播放菜谱剧情:" + recipe.Row.StoryID + " (the recipe's story begins)");
        Tell(recipe.Row.StoryID, () =>
        {
            Log.I("菜谱剧情播放完毕:" + recipe.Row.StoryID + " (the recipe's story is over)");
            Cook(recipe);
        });
    });

    /// <summary>Goes on at once when the story can't be played.</summary>
    void Tell(int story, Action then)
    {
        bool isMissing = StaticDataManager.instance.storyMap.GetItem(story) is null;
        if (isMissing)
            Log.W($"[CookBook] there is no story {story}");
        if (isMissing || Stories.isStorying)
            then();
        else
            Stories.StartStoryById(story, then);
    }

    void Cook(CookBookVO recipe)
    {
        if (ViewManager.Instance.ShowView<CookBookCompleteViewLogic>(new CookBookCompleteViewData { cookBookVO = recipe }, ViewManager.ViewLayer.POP, false)
            .Exists())
            return;
        // Nobody watches, as under the auto-runner.
        MakeCookBookById(recipe.CookBookId);
        MakeCookbookOngoing = false;
    }
}
