/*
 * Holds a record for each recipe by its ID, and the flags of the book as a whole, and saves the
 * two under separate keys. InitModel restores both, adds records for table rows that lack one, and
 * lets the manager build its lists from the result. During play, statuses change through
 * ChangeCookBookStatus, which saves, tells the server and can notify views. TakeMenu instead
 * writes the server's statuses straight into the records, while DataConflictChange sends the local
 * ones out.
 */
using System.Globalization;
using QTK;
using static CookBookStatus;

/// <summary>Keeps how far the player is with each recipe, and which dish the menu board shows.</summary>
public sealed class CookBookModel : BaseModel
{
    public const string cookBookMapKey = "COOK_BOOK_DATA";
    public const string cookBookDataVoKey = "COOK_BOOK_DATA_VO";
    public const string menuCardCreateKey = "MENU_CARD_CREATE_KEY";
    public const string menuCardSpriteKey = "MENU_CARD_Sprite_KEY";
    const int LocalDataStep = 6;

    public CookBookDataVO cookbookDataVo = new();
    public Dictionary<int, CookBookVO> cookBookDic = [];

    /// <summary>
    /// The values of cookBookDic, built on demand; null means build again. A changed status needs
    /// no reset, as the records are shared, but an added record does.
    /// </summary>
    List<CookBookVO> cookBookList;

    public override void InitModel()
    {
        InitData();
        cookbookDataVo = new();
        Restore(cookBookDataVoKey, cookbookDataVo);
        // Comes last, because the manager sorts the recipes by the statuses restored above.
        CookBookManager.Instance.Init();
    }

    public void InitData()
    {
        // Stays empty when nothing was saved, and UpdateCookBookData then fills it from the table.
        cookBookDic = [];
        Restore(cookBookMapKey, text => cookBookDic = DicFromJson<int, CookBookVO>(text));
        UpdateCookBookData();
    }

    /// <summary>Gives every recipe of the table its record. Those of an event wait until it has begun.</summary>
    public void UpdateCookBookData()
    {
        cookBookList = null;
        int known = cookBookDic.Count;
        foreach (var row in StaticDataManager.instance.CookBookMap.list)
        {
            // A record that exists keeps its status. An event's row is passed over before its
            // start and gets its record on a later call; one that ended at 500 is left out for a
            // player who registered at 500 or after.
            if (cookBookDic.ContainsKey(row.ID) || IsActivityCookBook(row.StartTime, row.EndTime) && !IsEffectiveCookbook(row.StartTimestamp, row.EndTimestamp))
                continue;
            bool isSpecial = IsSpecial(row);
            // IsShow 0 is tested first: such a row starts as OWN_LEARN even if special, so it
            // counts as made without cooking and its status can't be changed by
            // ChangeCookBookStatus.
            cookBookDic[row.ID] = new()
            {
                CookBookId = row.ID, IsActivityCookBook = isSpecial, Status = row.IsShow == 0 ? OWN_LEARN : isSpecial ? NONECANBUY : NONE,
            };
        }
        // Rows are only ever added here, so an equal count means there is nothing new to save.
        if (cookBookDic.Count > known)
            SaveCookBookMap();
    }

    public List<CookBookVO> GetCookBookList() => cookBookList ??= [.. cookBookDic.Values];
    public List<CookBookVO> GetCookBookListByType(int type) => GetCookBookList().FindAll(recipe => recipe.Row is { IsShow: 1 } row && row.Type == type);
    public CookBookVO GetCookBookVOById(int id) => cookBookDic.GetValueOrDefault(id);
    public ICookBookVO GetICookBookVOById(int id) => StaticDataManager.instance.GetICookBookVOByCookBookId(id);
    public CookBookVO LatestCookBookVo() => cookbookDataVo.LatestCookBook;

    public bool IsOpenCookBook() => cookbookDataVo.isOpenCookBook;
    public bool IsFinishOpen() => cookbookDataVo.isFinishOpen;
    public bool IsActiveSpecial() => cookbookDataVo.isActiveSpecial;
    public bool IsShowRedPoint() => cookbookDataVo.isShowRedPoint;

    public void SetCookBookOpenState(bool open) => Set(out cookbookDataVo.isOpenCookBook, open);
    public void SetFinishOpen(bool open) => Set(out cookbookDataVo.isFinishOpen, open);
    public void SetActiveSpecial(bool open) => Set(out cookbookDataVo.isActiveSpecial, open);
    public void SetRedPoint(bool open) => Set(out cookbookDataVo.isShowRedPoint, open);

    public void SetLatestCookBook(int id)
    {
        // An unknown id leaves the previous dish in place.
        if (GetCookBookVOById(id) is { } recipe)
            Set(out cookbookDataVo.LatestCookBook, recipe);
    }

    /// <summary>
    /// One of the two dates is enough to make it an event's recipe.
    /// </summary>
    public bool IsActivityCookBook(string startTime, string endTime) => !startTime.IsNullOrEmpty() || !endTime.IsNullOrEmpty();

    /// <summary>It has begun, and was not over before the player's first day.</summary>
    public bool IsEffectiveCookbook(int startSeconds, int endSeconds)
        => endSeconds > Player.userDataModel.getRegisterTime() && startSeconds < TimeManager.Instance.GetTimeStamp(true);

    /// <summary>Gives the player a recipe, unless they have it.</summary>
    public void AddCookBook(int id, bool needNotice)
    {
        // The pattern fails for an unknown id as well as for an owned recipe, so both end here.
        if (GetCookBookVOById(id) is not { IsOwned: false } recipe)
            return;
        // The first of its kind is announced by the book's own arrival.
        bool isFirst = !IsOpenCookBook() || recipe.IsActivityCookBook && !IsActiveSpecial();
        // Has to follow isFirst, which reads the flags as they were. The next call saves this one
        // too, as it writes the whole object.
        cookbookDataVo.isActiveSpecial |= recipe.IsActivityCookBook;
        SetCookBookOpenState(true);
        // The first special recipe counts as a first even in a book that is already open, so its
        // notice is dropped too.
        ChangeCookBookStatus(id, OWN_NOT_LEARN, needNotice && !isFirst);
    }

    /// <summary>Gives the recipes of levels that were won before there were any in them.</summary>
    public void TakeRecipesBefore(int level)
    {
        // The level itself is excluded: for level 10, recipes of levels up to 9 are given.
        // AddCookBook passes over those already owned.
        foreach (var row in StaticDataManager.instance.CookBookMap.list)
            if (row.Source == (int)CookBookSource.SOURCE_MAIN_LEVEL && row.SourceNumber < level)
                AddCookBook(row.ID, false);
    }

    /// <summary>A recipe that was made and looked at stays so.</summary>
    public void ChangeCookBookStatus(int id, CookBookStatus status, bool needNotice)
    {
        if (GetCookBookVOById(id) is not { Status: not OWN_LEARN } recipe)
            return;
        recipe.Status = status;
        // The red dot and the status are both saved before the event goes out, so listeners read
        // the new state.
        if (status == NEW_LEARN)
            SetRedPoint(true);
        SaveCookBookMap();
        SaveRecipeToServer(id, status);
        if (needNotice)
            EventManager.Instance.DispatchEvent(UserEventType.COOK_BOOK_STATUS_UPDATE, id);
    }

    public void SaveCookBookMap() => SaveItem(cookBookMapKey, DicToJson(cookBookDic));
    public void SaveCookBookDataVo() => SaveItem(cookBookDataVoKey, cookbookDataVo.ToJson());

    /// <summary>
    /// Sends a single pair, such as 8 with its new status, not the whole menu.
    /// </summary>
    public void SaveRecipeToServer(int bookId, CookBookStatus status)
        => ServerManager.Instance.UpdateDataToServer(ServerKey.RecipeData, new Dictionary<int, int> { [bookId] = (int)status }, true);

    /// <summary>Takes the server's recipes as they are. A value that can't be read changes nothing.</summary>
    public void SyncRecipeServerData(object data)
    {
        Log.I("获取的服务器菜谱数据：" + data + " (recipes from the server)");
        using var timing = new ServerValue.Timing("刷新服务器菜谱数据耗时：", "recipes");
        if (ServerManager.Instance.GetDataByJson<Dictionary<int, int>>(data) is { } menu)
            TakeMenu(menu);
    }

    /// <summary>
    /// Goes around ChangeCookBookStatus, so a status can also go down, even from OWN_LEARN, and
    /// nothing is sent back. Recipes that the menu doesn't name keep their local status.
    /// </summary>
    void TakeMenu(Dictionary<int, int> menu)
    {
        foreach (var (id, status) in menu)
        {
            // Can be null for an id that the table lacks. The recipe still gets a record, but not
            // as a special one.
            var row = GetICookBookVOById(id);
            if (!cookBookDic.TryGetValue(id, out var recipe))
                cookBookDic[id] = recipe = new() { CookBookId = id, IsActivityCookBook = row is not null && IsSpecial(row) };
            recipe.Status = (CookBookStatus)status;
            // Who comes back has seen the book arrive.
            if (recipe.IsOwned && row is { IsShow: 1 } && !IsOpenCookBook())
                cookbookDataVo.isOpenCookBook = cookbookDataVo.isFinishOpen = true;
            // Can only switch the flag on; a later recipe in the loop never clears it.
            cookbookDataVo.isActiveSpecial |= recipe.IsOwned && recipe.IsActivityCookBook;
        }
        // Dropped before the manager sorts the recipes, or its lists would miss those added above.
        cookBookList = null;
        CookBookManager.Instance.CheckCookBookStatus();
        SaveCookBookDataVo();
        SaveCookBookMap();
    }

    public object GetRecipeDataToServer()
    {
        AnalyticInit.GetLocalDataAnalytic(LocalDataStep);
        return Menu();
    }

    /// <summary>This game has come further than the server's, which gets all recipes anew.</summary>
    public void DataConflictChange(object data)
    {
        // The argument is not looked at: the local statuses go out whole, unless there are no
        // records.
        if (cookBookDic.Count > 0)
            ServerManager.Instance.UpdateDataToServer(ServerKey.RecipeData, Menu(), true);
    }

    /// <summary>
    /// Only its presence counts, so the key serves as its own value.
    /// </summary>
    public void SaveMenuCard() => SaveItem(menuCardCreateKey, menuCardCreateKey);

    /// <summary>Empty until the menu board has had a dish.</summary>
    public string GetMenuCard() => GetItem(menuCardCreateKey);

    public void SaveMenuCardSprite(int cookBookId)
    {
        // The invariant culture keeps the text the same whatever the device's language.
        string id = cookBookId.ToString(CultureInfo.InvariantCulture);
        SaveItem(menuCardSpriteKey, id);
        ServerManager.Instance.SaveServerItem(ServerKey.menuCardSpriteKey, id);
    }

    /// <summary>A board that has had a dish in the server's game is not introduced again.</summary>
    public void SyncMenuCardByServer()
    {
        // Null and empty both mean that the server knows no dish, and the local board stays as it
        // is.
        if (ServerManager.Instance.GetServerItem(ServerKey.menuCardSpriteKey) is not { Length: > 0 } dish)
            return;
        SaveItem(menuCardSpriteKey, dish);
        SaveMenuCard();
    }

    /// <summary>
    /// The local dish goes before the server's. With neither, it is "1", the id that the manager
    /// falls back on as BasicRecipe.
    /// </summary>
    public string GetMenuCardSprite()
        => GetItem(menuCardSpriteKey) is { Length: > 0 } own ? own
            : ServerManager.Instance.GetServerItem(ServerKey.menuCardSpriteKey) is { Length: > 0 } kept ? kept : "1";

    bool IsSpecial(ICookBookVO row) => row.Type == ICookBookVO.SpecialType || IsActivityCookBook(row.StartTime, row.EndTime);
    Dictionary<int, int> Menu() => cookBookDic.ToDictionary(static pair => pair.Key, static pair => (int)pair.Value.Status);

    /// <summary>
    /// Taking the field by out lets one helper write a flag or the latest dish in place and save
    /// the whole object right after.
    /// </summary>
    void Set<T>(out T field, T value)
    {
        field = value;
        SaveCookBookDataVo();
    }
}
