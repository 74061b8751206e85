/*
 * Keeps the cells of one word out of sight until the number of found words reaches the rule's
 * condition, then brings them in with frames, stars and staggered animations. CreateAppendGoldTrap
 * hides the cells. After that, ShowHiddenWordAgain shows them at once on a resumed board, or
 * AppendGoldLogic reveals them during play through FrameWord and Appear. Both reveals set
 * triggerHideWord, which is not set back here, and from then on Hides answers false.
 */
using QTK;

/// <summary>The word that stays hidden until enough others are found.</summary>
public sealed class HiddenWord(Plane plane) : BoardPart(plane)
{
    bool triggerHideWord;

    /// <summary>Hides the cells of the word that is to appear later.</summary>
    public void CreateAppendGoldTrap()
    {
        foreach (var cell in getElementGridList())
            cell.GameObject.SetActive(false);
    }

    /// <summary>Whether a cell still waits for its word to appear.</summary>
    public bool Hides(GeneralLetter cell) => !triggerHideWord && getElementGridList().Contains(cell);

    /// <summary>
    /// Looks up the cell of each item in the rule by word and letter index. Without a rule the list
    /// is empty, and an item whose letter has no cell is dropped.
    /// </summary>
    List<GeneralLetter> getElementGridList()
    {
        var cells = new List<GeneralLetter>();
        foreach (var item in Row.collectItemHideInLetterConfig?.GetCollectItems() ?? [])
            if (board.CellOf(item.BelongWord, item.Index) is { } cell)
                cells.Add(cell);
        return cells;
    }

    /// <summary>On a board that is taken up again the hidden word may be in sight already.</summary>
    public void ShowHiddenWordAgain()
    {
        // A condition that is not a whole number leaves the cells as they are. With a condition of
        // 3, two found words return here and three go on.
        if (Row.collectItemHideInLetterConfig is not { } rule || !int.TryParse(rule.condition, out int needed) || Logic.GetFillWords().Count < needed)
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
        // With a condition of 5 the fifth word passes, while four words, or a later call after the
        // reveal, stop here. A condition of 0 passes, but then just sets the flag.
        if (needed != 0 && (condition < needed || condition == 0 || triggerHideWord))
            return;
        triggerHideWord = true;
        if (needed == 0)
            return;
        var stars = new List<GeneralLetter>();
        foreach (string word in Logic.GetFillWords())
            FrameWord(word, stars);
        var hidden = getElementGridList();
        for (int i = 0; i < hidden.Count; i++)
        {
            if (hidden[i].GameObject.ActiveSelf || hidden[i].IsFill)
                continue;
            // Hidden cell i gets its star from letter i of the found words. With 3 such letters
            // and 5 hidden cells, the last two appear without a star.
            if (i < stars.Count)
                stars[i].PlayTriggerCoinWordStarFx(hidden[i].Transform.Position);
            // The loop variable is shared by all the delayed calls, so its value is copied for
            // this one.
            var (cell, place) = (hidden[i], i);
            board.After(1, () => Appear(cell, place, hidden.Count, rule.gameplay_Id));
        }
    }

    void FrameWord(string word, List<GeneralLetter> cells)
    {
        var letters = board.FindWordLetters(word);
        bool isAcross = Row.WordLayourTab.GetValueOrDefault(word);
        for (int i = 0; i < letters.Count; i++)
        {
            var cell = letters[i];
            cells.Add(cell);
            var frame = FxEffectManager.Instance.PlayFxAtPosition("effect_jinbici_ewaici_bk_1", board.Transform, cell.Transform.Position, Vector3.One, 2,
                FxEffectType.InGame)
                ?.GetComponent<ParticlePlayHelper>();
            frame?.HideEdge(isAcross, i == 0, i == letters.Count - 1, false);
            // Where a second found word crosses this cell, the frame is adjusted for that word's
            // direction and ends too.
            if (cell.ConfigData.GetOtherWord(word) is { } other && Logic.GetFillWords().Contains(other))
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
        // Backgrounds run from the last place to the first, items the other way. Of 4 cells, place
        // 1 waits 0.4 for its background and 0.2 for its items.
        cell.PlayLetterBgScaleAnim((count - 1 - place) * step);
        cell.PlayItemsScaleAnim(place * step);
        cell.After(place * step, () =>
        {
            FxEffectManager.Instance.PlayFxAtTarget("Effect_ui_ewaijinbici_b", cell.Transform, 0.6f, FxEffectType.InGame);
            if (place == count - 1)
                EventManager.Instance.DispatchEvent(UserEventType.GUIDE_STAGE_GAMEPLAY_TYPE, rule);
        });
    }
}
