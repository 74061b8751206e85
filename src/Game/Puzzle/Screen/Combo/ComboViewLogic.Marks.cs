/*
 * Puts the gift and the stars on the combo bar and hands out what the bar has reached.
 * InitComboStar walks the level's ComboStarTab once and gives each accepted entry a child of
 * CollectItemParent through PlaceMark, which passes the gift on to CreateComboBox. OnFrame calls
 * CheckReward whenever the filling bar has gained a whole combo, and stars go on from there to
 * TakeStars. m_collectItemTab and m_collectItemDataTab share the combo as key, so both have to be
 * filled before rewards are taken.
 */
using QTK;

/// <summary>What lies on the bar's way: the gift, and in the small package stars.</summary>
public sealed partial class ComboViewLogic
{
    const int NoBox = -1;
    const float BubbleSeconds = 2;

    static readonly Color comboColor = Color.Parse("#A25B41");
    static readonly Color itemColor = Color.Parse("#D44714");

    /// <summary>
    /// Set only once a row was found, so calls that come before the stage has its combo data can be
    /// repeated; after that InitComboStar returns at once.
    /// </summary>
    [NotCopied] public bool initCombo;
    /// <summary>
    /// The gift's key in m_collectItemTab, or NoBox as long as PlaceMark has met no gift.
    /// </summary>
    [NotCopied] public int boxOpenCombo = NoBox;
    /// <summary>
    /// Stays 0 on levels without GPT_COMBO_NORMAL, and CheckReward takes 0 as no such goal.
    /// </summary>
    [NotCopied] public int normalFinishCombo;
    [NotCopied] public bool normalReward;
    /// <summary>The marks by the combo that reaches them.</summary>
    [NotCopied] public SortedDictionary<int, Image> m_collectItemTab = [];
    [NotCopied] public SortedDictionary<int, ItemVO> m_collectItemDataTab = [];
    /// <summary>
    /// Combos whose stars ShowReachedStars has hidden; PlaceMark reads it so that laying out the
    /// marks doesn't bring them back.
    /// </summary>
    [NotCopied] public List<int> hideStarList = [];
    [NotCopied] public GameObject ComboBox;
    [NotCopied] public GameObject box_Info;
    /// <summary>The highest combo whose stars are counted.</summary>
    [NotCopied] public int comboStar;

    /// <summary>Lays out the marks of the level.</summary>
    public void InitComboStar()
    {
        if (initCombo || Level.m_mainStage?.comboPlayData is not { } row)
            return;
        m_comboPlayData = row;
        initCombo = true;
        // A combo that was finished according to the record counts as cheered already, which keeps
        // OnFrame from calling Celebrate again.
        success = curGameVO.comboFinsh;
        m_collectItemTab.Clear();
        if (row.judgePlayType(GamePlayType.GPT_COMBO_NORMAL))
            normalFinishCombo = row.condition.ToInt();
        m_collectItemDataTab = row.ComboStarTab;
        boxOpenCombo = NoBox;
        int slot = 0;
        // The slot moves on only when PlaceMark has used it, so skipped marks leave no gap. With
        // comboRewardCount 3 and marks at 3 and 5, the one at 3 is passed over and the one at 5
        // takes the first child.
        foreach (var (combo, item) in row.ComboStarTab)
            if (slot == CollectItemParent.ChildCount)
                Log.E($"[Combo] The bar has no place for the mark at {combo}.");
            else if (combo > curGameVO.comboRewardCount && PlaceMark(CollectItemParent.GetChild(slot), combo, item))
                slot++;
        DispatchEvent(CustomEvent.EventTypeVal.UPDATE_COMBO_VIEW, null);
        if (curGameVO.comboCountCache > curGameVO.commboCount && !curGameVO.comboFinsh)
            UpdateGrayBar(curGameVO.comboCountCache);
    }

    /// <summary>The gift on the bar.</summary>
    public void CreateComboBox(Image image, GameObject itemObj, int combo, GameDataVO stageData)
    {
        // One box is enough: a later call only enters it in the table under its combo and adds no
        // second click handler.
        if (ComboBox.Exists())
        {
            m_collectItemTab[combo] = ComboBox.GetComponent<Image>();
            return;
        }
        // The box is a copy of the slot that hangs on the bar itself; the slot it was made from is
        // switched off below.
        ComboBox = Instantiate(itemObj, ComboBar.Transform);
        ComboBox.Transform.ResetLocal();
        // Not by way of the world: the bar has no width yet while the screen comes in.
        ComboBox.Transform.LocalPosition = CollectItemParent.LocalPosition + itemObj.Transform.LocalPosition - ComboBar.Transform.LocalPosition;
        ComboBox.GetComponent<Button>().Click.Add(OnClickComboBox);
        var number = ComboBox.GetComponentInChildren<Text>(true);
        number.Value = combo.ToString();
        number.SetSelfActive(!IsMainPackage);
        itemObj.SetActive(false);
        var picture = m_collectItemTab[combo] = ComboBox.GetComponent<Image>();
        picture.Sprite = GiftPicture(stageData.openWordBox);
        picture.Color = Color.White;
        box_Info = ComboBox.Transform.Find("BoxCombo/Image").GameObject;
        box_Info.Transform.LocalPosition += new Vector3(0, 8, 0);
        box_Info.SetActive(false);
        ComboBox.SetActive(stageData.HasShowCollectPanel);
    }

    /// <summary>Tells for a while what is in the gift.</summary>
    public void OnClickComboBox()
    {
        box_Info.SetActive(true);
        // A second tap starts the time anew: tapped at 0 and at 1.5 seconds, the bubble goes at
        // 3.5 and not at 2.
        UnSchedule(HideBubble);
        Schedule(HideBubble, 0, 1, BubbleSeconds);
    }

    void HideBubble(float dt) => box_Info.SetActive(false);

    /// <summary>
    /// Needs a gift that was laid out: with boxOpenCombo still NoBox the lookup throws.
    /// </summary>
    public void OpenGift() => m_collectItemTab[boxOpenCombo].Sprite = GiftPicture(true);

    /// <summary>Gives what the bar has reached.</summary>
    public void CheckReward()
    {
        // BiggestCombo runs one ahead of the bar, as the first word of a row doesn't fill it. A
        // goal of 5 is therefore reached at a BiggestCombo of 6. The flag is raised before the
        // event, so a listener that leads back here can't give the reward twice.
        if (IsMainPackage && !normalReward && normalFinishCombo > 0 && Board.BiggestCombo >= normalFinishCombo + 1 && Board.NormalComboComplete)
        {
            normalReward = true;
            DispatchEvent(CustomEvent.EventTypeVal.FinishNormalCombo, null);
        }
        if (!Board.OpenComboBox && boxOpenCombo != NoBox && Board.BiggestCombo >= boxOpenCombo + 1)
        {
            Board.OpenComboBox = true;
            DispatchEvent(CustomEvent.EventTypeVal.ComboBox_Open, null);
            // Has to be set before the save below, because CreateComboBox picks the open or closed
            // picture by it.
            curGameVO.openWordBox = true;
            Player.gameDataModel.SaveGameData();
        }
        if (!IsMainPackage)
            TakeStars();
    }

    /// <summary>What a full bar brings to a letter of the wheel.</summary>
    void ShowLetterReward(GamePlayCsvData row)
    {
        var reward = row.judgePlayType(GamePlayType.GPT_COMBO_LETTER) && !curGameVO.comboFinsh ? row.GetComboReward() : null;
        ComboRewardIcon.SetSelfActive(reward is { Type: not 0 });
        if (reward is { Type: not 0 })
            ComboRewardIcon.Sprite = resLoader.LoadSync<Sprite>(IconOf(reward.Type));
    }

    /// <returns>Whether the mark has taken its slot.</returns>
    bool PlaceMark(Transform slot, int combo, ItemVO item)
    {
        bool isGift = item.id == (int)EItemID.ComboExtraWord;
        // With the combo finished only the gift is still laid out; false leaves the slot to the
        // next mark.
        if (!isGift && curGameVO.comboFinsh)
            return false;
        var picture = slot.GetComponent<Image>();
        slot.Find("effect").GameObject.SetActive(false);
        // The mark's middle would lie at its share of the bar, less half its own width and 7 more.
        // A bar 500 wide with 10 combos puts a mark 40 wide for combo 4 at 200 - 20 - 7 = 173. The
        // height below is then 77 / 25 - 23, about -19.9; it is lowest with -23 at x = 250 and
        // stops rising at -18 from 125 to either side.
        float x = ComboBar.RectTransform.Width / MainBoard.m_maxCombo * combo - picture.RectTransform.Width / 2 - 7;
        // The bar hangs through a little.
        float y = MathF.Min(-18, MathF.Abs(x - 250) / 25 - 23);
        // The gift is shifted only after its height was worked out, so the shift doesn't change
        // how low it hangs.
        if (isGift)
        {
            boxOpenCombo = combo;
            x += IsMainPackage ? 10 : -45;
        }
        picture.RectTransform.AnchoredPosition = new(x, y);
        if (isGift)
        {
            CreateComboBox(picture, slot.GameObject, combo, curGameVO);
            return true;
        }
        // In the main package a star keeps its slot and its table entry but is not seen.
        slot.GameObject.SetActive(!IsMainPackage && !hideStarList.Contains(combo));
        slot.Find("BoxCombo").GameObject.SetActive(false);
        picture.Color = Color.White;
        picture.Sprite = resLoader.LoadSync<Sprite>(IconOf(item.id) + "_bg");
        slot.GetComponentInChildren<Text>(true).Value = combo.ToString();
        m_collectItemTab[combo] = picture;
        return true;
    }

    Sprite GiftPicture(bool isOpen) => resLoader.LoadSync<Sprite>(IconOf((int)EItemID.ComboExtraWord) + (isOpen ? "_open" : ""));

    static string IconOf(int item) => StaticDataManager.instance.GetIItemVOByItemId(item).icon;
}
