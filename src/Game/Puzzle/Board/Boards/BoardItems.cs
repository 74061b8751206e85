using QTK;

/// <summary>The items that lie on a board's cells.</summary>
public sealed class BoardItems(Plane plane) : BoardPart(plane)
{
    static readonly Vector2 itemPlace = new(0, 2);

    public void CreateElements()
    {
        foreach (var rule in Row.GamePlayList)
            foreach (var item in rule.GetCollectItems())
                createElementByInfoVo(item);
        if (Record.comboRewardWord.IsNullOrEmpty() || !Record.openWordBox || Row.comboPlayData?.GetComboReward() is not { } reward)
            return;
        Logic.ComboRewardWord = new() { RewardVo = reward, Word = Record.comboRewardWord };
        board.Coins.OpenComboRewardBox(default, false, null);
    }

    /// <summary>Puts an item on its letter. Null when the board has no such letter.</summary>
    public GameLetterElement createElementByInfoVo(ElementInfoVo infoVo)
    {
        if (board.CellOf(infoVo.BelongWord, infoVo.Index) is not { } cell)
            return null;
        var element = ResCacheManager.Instance.GetRes<GameLetterElement>();
        element.Name = nameof(GameLetterElement);
        element.Transform.SetParent(cell.Content.Transform, false);
        element.LocalIdentity();
        element.RectTransform.AnchoredPosition = itemPlace;
        element.SetData(infoVo);
        // Goals are shown by the play screen first, and fly to their letters from there.
        bool isGoal = Line != GameCSVType.MainLine || infoVo.GPT == GamePlayType.GPT_ELEMENT_LETTER;
        element.GameObject.SetActive(!isGoal || Record.HasShowCollectPanel);
        int number = board.SolutionOf(cell);
        if (!board.m_Elements.TryGetValue(number, out var elements))
            board.m_Elements[number] = elements = [];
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
        if (!board.m_Elements.TryGetValue(index, out var elements))
            return;
        foreach (var element in elements.ToArray())
        {
            if (!element.Exists() || !isRewardWord && !IsCollectedByFilling(element.Data.GPT))
                continue;
            Logic.AddElementItem(element.Data);
            if (needNotice)
            {
                if (IsCollectedByFilling(element.Data.GPT))
                    LevelRewards.OweElement(element);
                // Whoever hears of it lets the item fly: the cell must have let go of it by then.
                board.GridObject[index]?.RemoveElement(element, element.Data.GPT);
                letter?.RemoveElement(element, element.Data.GPT);
                EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ELEMENTCOLLECTION, element);
            }
            else
                element.Recovery();
            elements.Remove(element);
        }
    }

    /// <summary>Books what lies on a letter that has been found.</summary>
    public void OweItems(GeneralLetter cell)
    {
        foreach (var element in cell.Elements)
            if (IsCollectedByFilling(element.Data.GPT))
                LevelRewards.OweElement(element);
    }

    static bool IsCollectedByFilling(GamePlayType type)
        => type is GamePlayType.GPT_ELEMENT_LETTER or GamePlayType.GPT_ELEMENT_WORD or GamePlayType.GPT_CHALLENGE_COLLECTION
            or GamePlayType.GPT_CHALLENGE_COOKBOOK or GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK;
}
