using QTK;

// Items on the cells, and the word that stays hidden until enough others are found.
public sealed partial class Plane
{
    static readonly Vector2 itemPlace = new(0, 2);

    bool triggerHideWord;

    void CreateElements()
    {
        foreach (var rule in Row.GamePlayList)
            foreach (var item in rule.GetCollectItems())
                createElementByInfoVo(item);
        if (m_curGameVO.comboRewardWord.IsNullOrEmpty() || !m_curGameVO.openWordBox || Row.comboPlayData?.GetComboReward() is not { } reward)
            return;
        m_logicData.ComboRewardWord = new() { RewardVo = reward, Word = m_curGameVO.comboRewardWord };
        OpenComboRewardBox(default, false, null);
    }

    /// <summary>Puts an item on its letter. Nothing when the board has no such letter.</summary>
    public GameLetterElement createElementByInfoVo(ElementInfoVo infoVo)
    {
        if (CellOf(infoVo.BelongWord, infoVo.Index) is not { } cell)
            return null;
        var element = ResCacheManager.Instance.GetRes<GameLetterElement>();
        element.Name = nameof(GameLetterElement);
        element.Transform.SetParent(cell.Content.Transform, false);
        element.LocalIdentity();
        element.RectTransform.AnchoredPosition = itemPlace;
        element.SetData(infoVo);
        // Goals are shown by the play screen first, and fly to their letters from there.
        bool isGoal = Line != GameCSVType.MainLine || infoVo.GPT == GamePlayType.GPT_ELEMENT_LETTER;
        element.GameObject.SetActive(!isGoal || m_curGameVO.HasShowCollectPanel);
        int number = SolutionOf(cell);
        if (!m_Elements.TryGetValue(number, out var elements))
            m_Elements[number] = elements = [];
        elements.Add(element);
        cell.Elements = elements;
        return element;
    }

    /// <summary>Collects what lies on a filled cell.</summary>
    /// <param name="index">The cell's number when its letter is in place.</param>
    /// <param name="needNotice">The items fly to where they are kept. Otherwise they have done so before.</param>
    /// <param name="isRewardWord">The combo's coins count too.</param>
    /// <param name="letter">A cell that has the items as well.</param>
    public void CheckIsElement(int index, bool needNotice, bool isRewardWord, GeneralLetter letter)
    {
        if (!m_Elements.TryGetValue(index, out var elements))
            return;
        foreach (var element in elements.ToArray())
        {
            if (!element.Exists() || !isRewardWord && !IsCollectedByFilling(element.Data.GPT))
                continue;
            m_logicData.AddElementItem(element.Data);
            if (needNotice)
            {
                // Whoever hears of it lets the item fly: the cell must have let go of it by then.
                GridObject[index]?.RemoveElement(element, element.Data.GPT);
                letter?.RemoveElement(element, element.Data.GPT);
                EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ELEMENTCOLLECTION, element);
            }
            else
                element.Recovery();
            elements.Remove(element);
        }
    }

    /// <summary>What lies on a found letter is the player's from now on, also when the game ends before the letter lands.</summary>
    void OweItems(GeneralLetter cell)
    {
        if (!m_Elements.TryGetValue(SolutionOf(cell), out var elements))
            return;
        foreach (var element in elements)
            if (element.Owed is null && IsCollectedByFilling(element.Data.GPT))
                element.Owed = Items.Owe(element.Data.Type, element.Data.Count, (EItemChgReason)element.Data.GPT, InfoReportSource.UIGame);
    }

    static ItemDataModel Items => ObjectManager.GetInstance().itemDataModel;

    static bool IsCollectedByFilling(GamePlayType type)
        => type is GamePlayType.GPT_ELEMENT_LETTER or GamePlayType.GPT_ELEMENT_WORD or GamePlayType.GPT_CHALLENGE_COLLECTION
            or GamePlayType.GPT_CHALLENGE_COOKBOOK or GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK;

    /// <summary>Hides the cells of the word that is to appear later.</summary>
    void CreateAppendGoldTrap()
    {
        foreach (var cell in getElementGridList())
            cell.GameObject.SetActive(false);
    }

    List<GeneralLetter> getElementGridList()
    {
        var cells = new List<GeneralLetter>();
        foreach (var item in Row.collectItemHideInLetterConfig?.GetCollectItems() ?? [])
            if (CellOf(item.BelongWord, item.Index) is { } cell)
                cells.Add(cell);
        return cells;
    }

    /// <summary>On a board that is taken up again the hidden word may be in sight already.</summary>
    void ShowHiddenWordAgain()
    {
        if (Row.collectItemHideInLetterConfig is not { } rule || !int.TryParse(rule.condition, out int needed) || m_logicData.GetFillWords().Count < needed)
            return;
        triggerHideWord = true;
        foreach (var cell in getElementGridList())
            cell.GameObject.SetActive(true);
    }

    /// <summary>Lets the hidden word appear once enough others are found: they get a frame, and send their stars.</summary>
    /// <param name="condition">How many words are found.</param>
    public void AppendGoldLogic(List<string> addWords, int condition)
    {
        if (Row.collectItemHideInLetterConfig is not { } rule || !int.TryParse(rule.condition, out int needed))
            return;
        if (needed != 0 && (condition < needed || condition == 0 || triggerHideWord))
            return;
        triggerHideWord = true;
        if (needed == 0)
            return;
        var stars = new List<GeneralLetter>();
        foreach (string word in m_logicData.GetFillWords())
            FrameWord(word, stars);
        var hidden = getElementGridList();
        for (int i = 0; i < hidden.Count; i++)
        {
            if (hidden[i].GameObject.ActiveSelf || hidden[i].IsFill)
                continue;
            if (i < stars.Count)
                stars[i].PlayTriggerCoinWordStarFx(hidden[i].Transform.Position);
            var (cell, place) = (hidden[i], i);
            Later(1, _ => Appear(cell, place, hidden.Count, rule.gameplay_Id));
        }
    }

    void FrameWord(string word, List<GeneralLetter> cells)
    {
        var letters = FindWordLetters(word);
        bool isAcross = Row.WordLayourTab.GetValueOrDefault(word);
        for (int i = 0; i < letters.Count; i++)
        {
            var cell = letters[i];
            cells.Add(cell);
            var frame = FxEffectManager.Instance.PlayFxAtPosition("effect_jinbici_ewaici_bk_1", Transform, cell.Transform.Position, Vector3.One, 2, FxEffectType.InGame)
                ?.GetComponent<ParticlePlayHelper>();
            frame?.HideEdge(isAcross, i == 0, i == letters.Count - 1, false);
            if (cell.ConfigData.GetOtherWord(word) is { } other && m_logicData.GetFillWords().Contains(other))
            {
                int at = cell.ConfigData.GetLetterInex(other);
                frame?.HideEdge(Row.WordLayourTab.GetValueOrDefault(other), at == 0, at == other.Length - 1, true);
            }
        }
    }

    void Appear(GeneralLetter cell, int place, int count, int rule)
    {
        const float step = 0.2f;
        cell.GameObject.SetActive(true);
        cell.PlayLetterBgScaleAnim((count - 1 - place) * step);
        cell.PlayItemsScaleAnim(place * step);
        TimeManager.Instance.Schedule(cell, _ =>
        {
            FxEffectManager.Instance.PlayFxAtTarget("Effect_ui_ewaijinbici_b", cell.Transform, 0.6f, FxEffectType.InGame);
            if (place == count - 1)
                EventManager.Instance.DispatchEvent(UserEventType.GUIDE_STAGE_GAMEPLAY_TYPE, rule);
        }, 0, 1, place * step);
    }

    /// <summary>The cell of a word's letter, wherever it stands.</summary>
    GeneralLetter CellOf(string word, int index)
        => word is not null && Words.TryGetValue(word, out var cells) && index >= 0 && index < cells.Count ? GridObject[cells[index]] : null;

    int SolutionOf(GeneralLetter cell) => cell.ConfigData.RightColumn + cell.ConfigData.RightRow * Row.width;

    void Later(float seconds, Action<float> act) => TimeManager.Instance.Schedule(this, act, 0, 1, seconds);
}
