/*
 * Plays the cookbook as a player would: recipes and foods are put in through the model and
 * `CookBookManager`, views are tapped or called, and recipe status, item stock and the order of
 * cards are read back. `Supply` does not cook by itself; a test then asks the manager to check or
 * to make the dish. Views open and close over several frames, so steps that touch them run frames
 * or wait first. Several tests restart the game to show that a result was saved. Two walk the
 * recipe table instead and compare it with levels, pictures and plates.
 */
using System.Numerics;
using QTK;
using static CookBookStatus;

namespace Tests;

public sealed class CookBookTests() : TaskWorld(true)
{
    const int Soup = 2, Toastie = 3, Split = 18, Cake = 19, Tomato = 5001, Onion = 5004, Egg = 5012;

    static CookBookModel Book => Models.cookBookModel;
    static CookBookManager Kitchen => CookBookManager.Instance;
    /// <summary>
    /// Null as long as no cooking view is open. The lookup is repeated on each read, so conditions
    /// given to `WaitFor` see the view come and go.
    /// </summary>
    static CookBookCompleteViewLogic Cooking => Find<CookBookCompleteViewLogic>();

    /// <summary>
    /// Four tomatoes alone open no cooking view; the onion completes the soup. One tomato and no
    /// onion remain, so cooking takes what the recipe needs and not the whole stock.
    /// </summary>
    [Fact]
    public void A_recipe_is_made_when_its_last_food_arrives_and_the_foods_are_gone()
    {
        Tasks.SetTaskDay(2, 5);
        Book.AddCookBook(Soup, true);
        Kitchen.AddFoodItem(Tomato, 4, true);
        Kitchen.CookBookFunctionOpen();
        Frame.Run(3);
        Assert.Equal((true, null), (Book.IsFinishOpen(), Cooking));

        Kitchen.AddFoodItem(Onion, 1, true);
        // The restart comes before the view is awaited, so cooking has to be taken up from saved
        // data.
        Restart();
        WaitFor(() => Cooking is { ClaimBtn.Interactable: true });
        // A second check reports false while this dish is being made, so two makings do not
        // overlap.
        Assert.False(Kitchen.CheckCookBookCollectComplete());
        Tap(Cooking.ClaimBtn.Transform);
        WatchStory();
        AssertTownAnswers();
        Assert.Equal((NEW_LEARN, 1, 0, false), (StatusOf(Soup), Stock(Tomato), Stock(Onion), Kitchen.MakeCookbookOngoing));

        // Adding a learned recipe again must not throw it back to unlearned.
        Book.AddCookBook(Soup, true);
        Restart();
        Assert.Equal((NEW_LEARN, Soup, true), (StatusOf(Soup), Kitchen.displayList.Single().CookBookId, Book.IsShowRedPoint()));
        Assert.NotEmpty(Book.GetMenuCard());
    }

    [Fact]
    public void A_dish_that_is_made_at_the_coast_leaves_the_player_there()
    {
        Store.Set(TownModel.FIRST_ENTER_R2_MAP, "1");
        Supply(Soup);
        Kitchen.MakeCookBookById(Soup);
        Models.townModel.OpenTownMapByTownID(TownModel.Coast, null, SwitchMapSource.OnClick);
        // Map and cloud effect are awaited together, so the toastie is not supplied in the middle
        // of the change of town.
        WaitFor(() => TownMapCtrl.Instance.GetCurTownMapID() == TownModel.Coast && Find<UICloudFlipEffectViewLogic>() is null);
        Frame.Run(1);
        Supply(Toastie);
        Assert.True(Kitchen.CheckCookBookCollectComplete());
        WaitFor(() => Cooking is { ClaimBtn.Interactable: true });
        Tap(Cooking.ClaimBtn.Transform);
        WaitFor(() => !Kitchen.MakeCookbookOngoing);
        Frame.Run(3);
        Assert.Equal((NEW_LEARN, false, TownModel.Coast), (StatusOf(Toastie), IsStorying, TownMapCtrl.Instance.GetCurTownMapID()));
    }

    /// <summary>
    /// Closed without a claim, the soup stays owned but unlearned and nothing is ongoing. Once the
    /// claim is clicked, story 110 started on top of it must not lose the dish.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Making_goes_on_after_its_view_was_closed_or_another_story_came_between(bool isClosed)
    {
        Supply(Soup);
        Supply(Toastie);
        Assert.True(Kitchen.CheckCookBookCollectComplete());
        if (isClosed)
            Cooking.CloseView(false);
        else
        {
            WaitFor(() => Cooking.ClaimBtn.Interactable);
            Cooking.OnClimClick();
            QZStoryManager.Instance.StartStoryById(110, null);
            WaitFor(() => Cooking is null);
        }
        // The toastie comes right after a soup that is made.
        Assert.Equal((isClosed ? OWN_NOT_LEARN : NEW_LEARN, !isClosed), (StatusOf(Soup), Kitchen.MakeCookbookOngoing));
    }

    /// <summary>
    /// Cards are sorted by status and then by ID: 12 is owned but uncooked, 15 newly learned, 14
    /// learned. Nine fit on a page, so 2 to 7 fill the first and 8 opens the second. 18 and 19 are
    /// on neither, as special recipes have their own part behind `BtnSpecial`.
    /// </summary>
    [Fact]
    public void The_book_lists_what_waits_first_and_its_tenth_recipe_on_the_second_page()
    {
        Book.AddCookBook(12, false);
        Book.ChangeCookBookStatus(15, NEW_LEARN, false);
        Book.ChangeCookBookStatus(14, OWN_LEARN, false);
        var book = OpenBook();
        Assert.Equal([12, 15, 14, 2, 3, 4, 5, 6, 7], PageOf(12));
        book.OnClickTurn(false);
        Frame.Run(1.5);
        Assert.Equal([8, 9, 10, 11, 13, 16, 17, 20, 21], PageOf(8));
        Assert.Equal((false, false), (Book.IsShowRedPoint(), book.BtnSpecial.ActiveSelf));

        Tap(Card(8).Transform);
        Frame.Run(1);
        Find<CookBookDetailsViewLogic>().OnCollectClick();
        WaitFor(() => TaskViewLogic.isOpen);
        Assert.Equal((null, false), (Find<CookBookViewLogic>(), Kitchen.ViewJumping));
    }

    [Fact]
    public void Some_recipes_lie_in_levels_and_whoever_was_past_them_has_them()
    {
        var rows = StaticDataManager.instance.CookBookMap.list.Where(row => row.Source == (int)CookBookSource.SOURCE_MAIN_LEVEL).ToList();
        Assert.NotEmpty(rows);
        // The model keeps what earlier rounds gave it, so the rows must come with rising
        // `SourceNumber`; a later row at the same or a lower level would already be owned where
        // `NONE` is expected.
        foreach (var row in rows)
        {
            var level = LanguageModel.LoadTargetLevel(row.SourceNumber);
            var rules = CsvDataCached.LoadCsvData<GamePlayCsvData>($"gameplay_{CsvDataCached.FileNumber(level.stage)}_en");
            // For a cookbook item the count carries the recipe ID, not an amount.
            Assert.Contains(level.getGameplayIdList().SelectMany(id => rules[id].GetCollectItems()),
                item => (item.Type, item.Count) == ((int)EItemID.CookBook, row.ID));
            // The bound is exclusive: for a recipe in level n, `TakeRecipesBefore(n)` leaves it
            // out and n + 1 hands it over.
            Book.TakeRecipesBefore(row.SourceNumber);
            Assert.Equal(NONE, StatusOf(row.ID));
            Book.TakeRecipesBefore(row.SourceNumber + 1);
            Assert.Equal(OWN_NOT_LEARN, StatusOf(row.ID));
        }
    }

    [Fact]
    public void Buying_takes_the_price_and_that_of_the_missing_foods()
    {
        // Comes to 40: 30 for the recipe and 2 * 5 = 10 for the missing foods. The two eggs in
        // stock are used up, as the zero at the end shows.
        const int cost = 30 + 2 * (1 + 2 + 2);
        Book.AddCookBook(Split, false);
        Kitchen.AddFoodItem(Egg, 2, false);
        // `ChangeItemNum` adds a difference, so subtracting the present count gives exactly 39
        // whatever the start was. That is one short and must be refused; the 1 added next makes it
        // 40.
        Models.itemDataModel.ChangeItemNum((int)EItemID.Money, cost - 1 - Count(EItemID.Money));
        Assert.False(Kitchen.BuyAndMakeCookBook(Cake) || Kitchen.BuyAndMakeCookBook(Soup));
        Models.itemDataModel.ChangeItemNum((int)EItemID.Money, 1);

        OpenBook().OnBtnSpecialClick();
        Frame.Run(0.2);
        Tap(Card(Cake).Transform);
        Frame.Run(1);
        Tap(Find<CookBookDetailsViewLogic>().buyButton.Transform);
        WaitFor(() => Kitchen.IsLearned(Cake));
        Assert.Equal((0, 0), (Count(EItemID.Money), Stock(Egg)));
    }

    /// <summary>
    /// Two dishes are known and the soup is on the board, so one roll must land on the toastie.
    /// </summary>
    [Fact]
    public void The_menu_board_rolls_to_the_next_dish_and_keeps_it()
    {
        const int board = 1006;
        foreach (int recipe in (int[])[Toastie, Soup])
        {
            Supply(recipe);
            Kitchen.MakeCookBookById(recipe);
        }
        Book.SetFinishOpen(true);
        Book.SaveMenuCardSprite(Soup);
        TownSlotManager.Instance.CreateCmdAndSaveStatuSaveCosplay(board, 1, -1, true);
        Restart();
        Frame.Run(3);
        TownCamera.Current.SetCameraPos(TownSlotManager.Instance.GetSlotTransformBySlotID(board).Position.AsVector2());
        Frame.Run(1);
        // The screen position is valid for the present camera, so it is worked out after the
        // camera has moved to the board.
        var at = TownCamera.Current.m_camera.WorldToScreen(Find<SlotMenuCard>().Transform.Position + new Vector3(0, 0.45f, 0)).AsVector2();
        Input.Press(at);
        Input.Release(at);
        Frame.Run(2);
        Restart();
        Frame.Run(3);
        Assert.Equal($"{Toastie}", Book.GetMenuCardSprite());
    }

    [Fact]
    public void Recipes_of_an_event_appear_only_for_who_could_take_part()
    {
        var table = StaticDataManager.instance.CookBookMap;
        table.list.AddRange(
            new() { ID = 30, IsShow = 1, StartTime = "20250301", EndTime = "20250401" }, new() { ID = 31, StartTime = "20250320", EndTime = "20250401" },
            new() { ID = 32, StartTime = "20240101", EndTime = "20240201" }, new() { ID = 33, StartTime = "20250301" });
        // Adding to the list is not enough: the map and then the model are rebuilt so that the new
        // rows can show up.
        table.InitMap();
        Book.InitData();
        Assert.Equal([(30, NONECANBUY)], Book.GetCookBookList().Where(recipe => recipe.CookBookId >= 30).Select(recipe => (recipe.CookBookId, recipe.Status)));
    }

    /// <summary>
    /// Text that breaks off inside an array is dropped without opening the book. In the valid text,
    /// status 5 makes the soup learned.
    /// </summary>
    [Fact]
    public void The_servers_recipes_open_the_book_and_nonsense_changes_nothing()
    {
        Book.SyncRecipeServerData("[1, 2");
        Assert.False(Book.IsOpenCookBook());
        Book.SyncRecipeServerData("""{"2": 5, "18": 3, "99": 5}""");
        Assert.Equal((true, true, true), (Book.IsFinishOpen(), Book.IsActiveSpecial(), Kitchen.IsLearned(Soup)));
        // If both dishes are equally likely, sixty draws miss one of them with a chance of about 2
        // / 2^60. Neither 18, sent with status 3, nor the unknown 99 may be drawn.
        Assert.Equal([1, Soup], Enumerable.Range(0, 60).Select(_ => Kitchen.GetRecipeByRandom()).Distinct().Order());
    }

    [Fact]
    public void Every_dish_has_its_pictures_and_a_plate_to_be_carried_on() => Assert.All(StaticDataManager.instance.CookBookMap.list, row =>
    {
        Assert.All(["_sketch", "_caipu"], end => Assert.NotNull(Assets.Load<Sprite>(row.PicName + end)));
        var plate = Assets.Load<GameObject>(StoryDataManager.Instance.GetCharacterById(row.CharacterID).resName);
        Assert.Equal("prop_" + row.PicName, plate.Transform.Find("Plate").GetComponent<SpriteRenderer>().Sprite.Name);
    });

    static CookBookStatus StatusOf(int recipe) => Book.GetCookBookVOById(recipe).Status;
    static int Stock(int food) => Models.itemDataModel.GetItemNum(food);
    static CookBookItemLogic Card(int recipe) => GameObject.Find($"Recipe{recipe}").GetComponent<CookBookItemLogic>();
    /// <summary>
    /// Goes from a card up to its page, so a card of that recipe must exist in the open book.
    /// </summary>
    static int[] PageOf(int recipe) => [.. Card(recipe).Transform.Parent.GetComponent<CookBookPageItemLogic>().data.Select(dish => dish.CookBookId)];

    /// <summary>
    /// Gives the recipe and exactly the foods on its list; starting to cook is left to the caller.
    /// </summary>
    static void Supply(int recipe)
    {
        Book.AddCookBook(recipe, false);
        Book.GetICookBookVOById(recipe).GetFoodList().ForEach(food => Kitchen.AddFoodItem(food.id, food.num, false));
    }

    static CookBookViewLogic OpenBook()
    {
        Find<MainUIViewLogic>().showCookBookView();
        Frame.Run(2);
        return Find<CookBookViewLogic>();
    }
}
