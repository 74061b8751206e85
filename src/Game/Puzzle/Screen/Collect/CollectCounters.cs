/*
 * Counts the foods, chips and recipes found on letters against what the level holds, and flies
 * each found item to its counter. UpdateUICollectItem runs for a new board or on its event, sums
 * up what there is to find and chooses the counters to show. AddElement runs for each found
 * letter: it picks what flies, pays the reward, starts the flight and raises the counts on Board
 * and Record at once. The texts are written only on landing, from Board. Challenge items leave
 * this path early and go to ChallengeDisplay.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Items found on letters fly to where they are counted.</summary>
public sealed class CollectCounters : ScreenPart
{
    const string CollectTrail = "effect_shucaishouji_tuowei";
    /// <summary>
    /// StampSeconds is how long the animated check mark stays before the lasting one takes over.
    /// </summary>
    const float RecipeFlightSeconds = 1, StampSeconds = 0.4f;

    /// <summary>Foods or chips, and the book that recipes come to.</summary>
    public GameObject Basket, CookBook;
    public GameObject ChipImg, ChipLogo, CookFood, CookParent, CookbookFinshObj;
    public Text BasketText;

    /// <summary>
    /// Totals to be found, the right-hand side of "2/5". What has been found is kept on Board, not
    /// here.
    /// </summary>
    int m_ChipCount, m_FoodCount, m_CookbookCount;
    /// <summary>The coins of the gift sound once, however many letters they lie on.</summary>
    bool playComboBoxCoinAudio;

    ExchangePanel Exchange => field ??= GetComponent<ExchangePanel>();

    public override void Begin()
    {
        Hear(Level.UpdateUICollectItem, UpdateUICollectItem);
        Hear(Level.ELEMENTCOLLECTION, AddElement);
        // Both counters stay hidden until ShowBoard has worked out what the level holds.
        Basket.SetActive(false);
        CookBook.SetActive(false);
    }

    public override void ShowBoard(GameCsvData board) => UpdateUICollectItem(0, null);

    /// <summary>Shows the counters that the present board needs.</summary>
    void UpdateUICollectItem(int tag, object data)
    {
        // The event can come while there is no board; the counters then stay as they are.
        if (Board is null)
            return;
        (m_ChipCount, m_FoodCount, m_CookbookCount) = (0, 0, 0);
        // What is found adds up from board to board, and so does what there is to find.
        foreach (var board in Stage.m_planeDataList.Values.Skip(Stage.GetCurStageIndex()))
            foreach (var row in board.m_stage.GamePlayList)
                foreach (var item in row.GetCollectItems())
                    if (item.Type == (int)EItemID.ThemeChip)
                        m_ChipCount += item.Count;
                    else if (ItemVO.GetItemType(item.Type) == EItemType.CookFood)
                        m_FoodCount += item.Count;
                    else if (ItemVO.GetItemType(item.Type) == EItemType.Cookbook)
                        m_CookbookCount += item.Count;
        // Foods and chips share one basket. Where a level has both, foods win: the chip picture is
        // hidden and WriteBasket shows the food count.
        Basket.SetActive(m_ChipCount > 0 || m_FoodCount > 0);
        ChipImg.SetActive(m_FoodCount == 0);
        CookFood.SetActive(m_FoodCount > 0);
        WriteBasket();
        Exchange.WriteCount();
        CookBook.SetActive(m_CookbookCount > 0);
        // The check mark depends on the rewards already on the board, so a recipe found earlier is
        // still marked when the counters are rebuilt.
        CookbookFinshObj.SetActive(Board.GetRewardInGame().Keys.Any(static id => ItemVO.GetItemType(id) == EItemType.Cookbook));
    }

    /// <summary>By the board: the record of a won level begins anew while its last item is still in the air.</summary>
    void WriteBasket() => BasketText.Value = m_FoodCount > 0 ? $"{Board.FoodCount}/{m_FoodCount}" : $"{Board.ItemChip}/{m_ChipCount}";

    /// <summary>A letter with an item was found.</summary>
    void AddElement(int tag, object data)
    {
        // Anything but a letter that carries an item is ignored.
        if (data is not GameLetterElement { Data: { } found } element)
            return;
        NoteTime(found);
        Dispatch(Level.ChangeDogAnim, StateType.ShowOffState);
        var (item, kind) = (found.Type, ItemVO.GetItemType(found.Type));
        var flying = AddElementFx(element, item, kind);
        // Coins fly in the pop-up layer, everything else inside this part. Z and the sibling order
        // belong to the parent, so they are set after this step.
        flying.Transform.SetParent(item == (int)EItemID.Coin ? ViewManager.Instance.pop.Transform : Transform);
        flying.Transform.LocalPosition = flying.Transform.LocalPosition with { Z = 0 };
        flying.Transform.SetAsLastSibling();
        PlayArrivalSound(found);
        // Compares by the order of the enum: every play type from GPT_CHALLENGE_COLLECTION upwards
        // counts as a challenge. Such items are neither paid nor counted here.
        if (found.GPT >= GamePlayType.GPT_CHALLENGE_COLLECTION)
        {
            GetComponent<ChallengeDisplay>().Collect(element);
            return;
        }
        // Paid before the flight starts, so the reward does not depend on the animation reaching
        // its end.
        LevelRewards.PayElement(element);
        var to = GetItemTargetPos(item, kind);
        GetTargetScale(flying.RectTransform, item, kind);
        // By the time this lands, UpdateBasket has long raised the counts. With two foods of one
        // each in the air, the first landing already writes both.
        flying.Transform.MoveTo(to, kind == EItemType.Cookbook ? RecipeFlightSeconds : 0.6).SetEase(Ease.InOutSine).OnComplete(() =>
        {
            WriteBasket();
            Exchange.WriteCount();
            Dispatch(UserEventType.ITEM_UPDATE, item);
            element.Recovery();
            if (kind == EItemType.Cookbook)
                ShowRecipe(flying);
        });
        // Starts the basket's animation 0.2 s before the food lands, as its flight takes 0.6 s.
        if (kind == EItemType.CookFood)
            Screen.After(0.4f, () => Basket.GetComponent<Animation>().Play());
        if (kind == EItemType.ExchangeItem)
            Exchange.Receive();
        UpdateBasket(item, kind, found.Count);
    }

    /// <summary>
    /// After the first item of a combo word the flag stays set, so later ones of that play type are
    /// silent; other items are not affected.
    /// </summary>
    void PlayArrivalSound(ElementInfoVo found)
    {
        if (found.GPT == GamePlayType.GPT_COMBO_WORD && playComboBoxCoinAudio)
            return;
        playComboBoxCoinAudio |= found.GPT == GamePlayType.GPT_COMBO_WORD;
        string sound = found.Type switch { (int)EItemID.Coin => "sound_coins_get", (int)EItemID.Star => "sound_close_star_fly2", _ => "sound_xiangqian" };
        // Half a second is just short of the usual 0.6 s flight.
        Screen.After(0.5f, () => PlayLanding(sound));
    }

    /// <summary>A recipe has come to the book.</summary>
    void ShowRecipe(GameObject flown)
    {
        // The flown object may be the letter's own item, when the recipe effect could not be had,
        // and that need not have a helper.
        flown.GetComponent<ParticlePlayHelper>()?.RecycleFx();
        PlayOn("effect_caipuwancheng_lizi", CookParent.Transform, 1);
        Screen.After(0.8f, () =>
        {
            // The animated check mark is replaced by the one that stays.
            var stamp = PlayAt("dagou_anim", CookbookFinshObj.Transform.Position, float.MaxValue);
            Screen.After(StampSeconds, () =>
            {
                // The mark was started with no end of its own, so it has to be recycled by hand.
                stamp?.GetComponent<ParticlePlayHelper>().RecycleFx();
                CookbookFinshObj.SetActive(true);
            });
        });
    }

    /// <summary>
    /// Notes when a goal was finished. An element word is noted as soon as it is found; element
    /// letters are counted in Record first and noted once the count reaches the number of entries
    /// in the configuration.
    /// </summary>
    void NoteTime(ElementInfoVo found)
    {
        int stage = Board.m_stage.stage;
        if (found.GPT == GamePlayType.GPT_ELEMENT_WORD)
            Record.AddGamePlayFinishTime(stage, (int)GamePlayType.GPT_ELEMENT_WORD);
        if (found.GPT != GamePlayType.GPT_ELEMENT_LETTER)
            return;
        Record.collectItemsCount++;
        // Without a configuration the right side is null and the comparison false, so no time is
        // noted.
        if (Record.collectItemsCount >= Board.m_stage.collectItem2PassStageConfig?.GetCollectItems().Count)
            Record.AddGamePlayFinishTime(stage, (int)GamePlayType.GPT_ELEMENT_LETTER);
    }

    /// <returns>What flies: a coin or a recipe of its own, else the item itself with a trail.</returns>
    GameObject AddElementFx(GameLetterElement element, int item, EItemType kind)
    {
        // The coin effect replaces the letter's item, which is hidden. Its 0.7 s outlast the 0.6 s
        // flight. If the effect is missing, the item itself flies.
        if (item == (int)EItemID.Coin && PlayAt("Effect_SettlementView_jinbi", element.Transform.Position, 0.7f) is { } coin)
        {
            element.Hide();
            return coin;
        }
        if (kind is EItemType.CookFood or EItemType.ExchangeItem or EItemType.ChallengeItem)
        {
            PlayLanding("sound_level_shicaishouji");
            PlayOn(CollectTrail, element.Transform, 0.6f);
        }
        else if (kind == EItemType.Cookbook)
        {
            PlaySound("sound_level_caipushouji");
            // It must last through the flight of a whole second, so it gets no end here;
            // ShowRecipe recycles it after landing.
            if (PlayAt("caipu_ani", element.Transform.Position, float.MaxValue, Board.LocalScale.X) is { } recipe)
            {
                recipe.GetComponentInChildren<Puppet>().SetAnimation(0, "fly_1", false);
                element.Hide();
                return recipe;
            }
        }
        return element.GameObject;
    }

    /// <summary>
    /// The arms are tried in order: chips and coins by their id, then recipes and exchange items by
    /// kind. Whatever is left goes to the food picture.
    /// </summary>
    Vector3 GetItemTargetPos(int item, EItemType kind) => item switch
    {
        (int)EItemID.ThemeChip => ChipLogo.Transform.Position + Vector3.UnitY * 0.08f,
        (int)EItemID.Coin => Screen.GoldIcon.Exists() ? Screen.GoldIcon.Position : Screen.TopUI.Transform.Position,
        _ when kind == EItemType.Cookbook => CookBook.Transform.Position + new Vector3(0.05f, 0.35f, 0),
        _ when kind == EItemType.ExchangeItem => Exchange.ExchangeTarget.Position,
        _ => CookFood.Transform.Position,
    };

    /// <summary>
    /// Foods swell and shrink in 0.3 + 0.3 s, so their feedback effect plays as the 0.6 s flight
    /// ends. A chip is fitted to the logo: a logo 60 wide and a chip 120 wide give a scale of 0.5.
    /// </summary>
    void GetTargetScale(RectTransform flying, int item, EItemType kind)
    {
        if (kind == EItemType.CookFood)
            new Sequence().Append(flying.ScaleTo(1.2f, 0.3)).Append(flying.ScaleTo(0.2f, 0.3)).AppendCallback(() =>
                PlayOn("effect_shucaishouji_fankui", CookFood.Transform, 1.5f));
        else if (kind == EItemType.Cookbook)
            flying.ScaleTo(1, 0.9).OnComplete(() => CookBook.GetComponent<Animation>().Play());
        else
            flying.ScaleTo(item == (int)EItemID.ThemeChip ? ChipLogo.RectTransform.Width / flying.Width : 1, 0.3);
    }

    /// <summary>
    /// Raises the count on Board, copies all three counts to Record and saves. Coins, recipes and
    /// other kinds have no count here and return without saving.
    /// </summary>
    void UpdateBasket(int item, EItemType kind, int count)
    {
        if (item == (int)EItemID.ThemeChip)
            Board.ItemChip += count;
        else if (kind == EItemType.CookFood)
            Board.FoodCount += count;
        else if (kind == EItemType.ExchangeItem)
            Board.ExchangeCount += count;
        else
            return;
        (Record.ItemChip, Record.FoodCount, Record.ExchangeCount) = (Board.ItemChip, Board.FoodCount, Board.ExchangeCount);
        Player.gameDataModel.SaveGameData();
    }
}
