/*
 * Lays one coin on each letter of the combo's word and keeps the coins moving until they are
 * forgotten. OpenComboRewardBox creates the coins through the board's items and hands them to
 * AlphaComboWord, which drops the former set and starts the rounds. Each round of
 * PlayComboWordAnim delays one TurnCoin per pair in seqRewardSeqList and schedules the next round.
 * ForgetCoins ends this, and the payout in ComboRewardWordLogic calls it before the coins are
 * collected.
 */
using QTK;

/// <summary>The combo's coins on their word: on open cells they spin, on found ones coin and letter take turns.</summary>
public sealed class ComboCoins(Plane plane) : BoardPart(plane)
{
    const float TurnSeconds = 0.3f;
    const float FrameSeconds = 0.05f;
    const float NextCoin = 0.2f;
    const float Rest = 2;

    /// <summary>
    /// A turn that was delayed looks its pair up here before it runs, so clearing the list also
    /// cancels turns still waiting.
    /// </summary>
    readonly List<(GameLetterElement Coin, GeneralLetter Cell)> seqRewardSeqList = [];
    /// <summary>
    /// Direction of the next round, flipped after each one; it matters only on found cells, where
    /// true hides the coin and shows the letter.
    /// </summary>
    bool m_isCoinUp = true;

    /// <summary>Lays the combo's coins on the letters of their word.</summary>
    /// <param name="fly2Letter">They fly there, each with its own effect object. Otherwise they lie there at once.</param>
    public void OpenComboRewardBox(Vector3 srcPos, bool fly2Letter, List<GameObject> coinFx)
    {
        string word = Record.comboRewardWord;
        Log.I("===select word:" + word);
        if (Logic.ComboRewardWord?.RewardVo is not { } reward)
            return;
        var coins = new List<GameLetterElement>();
        for (int i = 0; i < word.Length; i++)
        {
            var info = new ElementInfoVo(word, i, reward.Type, reward.Count) { GPT = GamePlayType.GPT_COMBO_WORD };
            if (board.Items.createElementByInfoVo(info) is not { } coin)
                continue;
            coins.Add(coin);
            // A missing or too short coinFx makes the comparison false, so that coin gets no
            // flight but still has its landing effect.
            if (fly2Letter)
                FlyCoin(coin, board.CellOf(word, i), i < coinFx?.Count ? coinFx[i] : null, i, word);
        }
        AlphaComboWord(coins);
    }

    public void AlphaComboWord(List<GameLetterElement> itemList)
    {
        ForgetCoins();
        foreach (var coin in itemList)
            if (board.CellOf(coin.Data.BelongWord, coin.Data.Index) is { } cell)
                seqRewardSeqList.Add((coin, cell));
        PlayComboWordAnim(0);
    }

    public void PlayComboWordAnim(float dt)
    {
        if (seqRewardSeqList.Count == 0)
            return;
        for (int i = 0; i < seqRewardSeqList.Count; i++)
        {
            var (coin, cell) = seqRewardSeqList[i];
            // Copied because the field flips right after the loop, while the delayed turns still
            // need this round's direction.
            bool isUp = m_isCoinUp;
            board.After(i * NextCoin, () => TurnCoin(coin, cell, isUp));
        }
        m_isCoinUp = !m_isCoinUp;
        // The wait grows with the word: five coins give 5 * 0.2 + 0.6 + 2 = 3.6 seconds, while the
        // last turn starts at 0.8 and ends at 1.4, so rounds do not overlap.
        TimeManager.Instance.Schedule(board, PlayComboWordAnim, 0, 1, seqRewardSeqList.Count * NextCoin + 2 * TurnSeconds + Rest);
    }

    /// <summary>Each letter of a word throbs twice, and then has one of the combo's coins.</summary>
    public void playCoinWordAni(string word)
    {
        if (Logic.ComboRewardWord?.RewardVo is not { } reward)
            return;
        foreach (var cell in board.FindWordLetters(word))
        {
            var coin = new ElementInfoVo(word, cell.ConfigData.GetLetterInex(word), reward.Type, reward.Count) { GPT = GamePlayType.GPT_COMBO_WORD };
            var throb = new Sequence().SetTarget(board);
            // Four steps of 0.2 seconds, so the coin is laid after 0.8; it is not added to
            // seqRewardSeqList here and does not turn.
            foreach (float size in (float[])[2, 1, 2, 1])
                throb.Append(cell.Transform.ScaleTo(new Vector3(size, size, 1), 0.2));
            throb.AppendCallback(() => board.Items.createElementByInfoVo(coin));
        }
    }

    void FlyCoin(GameLetterElement coin, GeneralLetter cell, GameObject flying, int index, string word)
    {
        float start = index * 0.1f;
        if (flying.Exists())
        {
            // The real coin stays hidden until its flying double lands, 0.5 seconds after start.
            coin.GameObject.SetActive(false);
            flying.Transform.ScaleTo(coin.Transform.WorldScale, 0.3).SetEase(Ease.InSine).SetDelay(start);
            flying.Transform.MoveTo(cell.Transform.Position, 0.5).SetEase(Ease.InSine).SetDelay(start).OnComplete(() =>
            {
                coin.GameObject.SetActive(true);
                EngineObject.Destroy(flying);
            });
        }
        // For index 3 the flight starts at 0.3, the effect plays at 0.6 and the coin lands at 0.8.
        // A word already paid has left ComboRewardWord null, so asking again for the payout does
        // nothing.
        board.After(start + 0.3f, () =>
        {
            FxEffectManager.Instance.PlayFxAtTarget("effect_ui_jinbici_baoxiang_1", cell.Transform, 2, FxEffectType.InGame);
            // The word may have been found while the box was still on its way.
            if (index == word.Length - 1 && Words[word].TrueForAll(number => board.GridObject[number] is { IsFill: true }))
                board.Combo.ComboRewardWordLogic([word]);
        });
    }

    void TurnCoin(GameLetterElement coin, GeneralLetter cell, bool isUp)
    {
        if (!seqRewardSeqList.Contains((coin, cell)) || !coin.GameObject.TryGetComponent(out SwitchImageTools frames)
            || !coin.GameObject.TryGetComponent(out CoinImageTool pictures))
            return;
        frames.ImageList = !cell.IsFill ? pictures.FlipCircleList : isUp ? pictures.FlipDownList : pictures.FlipUpList;
        (frames.Interval, frames.lastStay, frames.Enabled) = (FrameSeconds, true, true);
        frames.EnableAnim();
        if (!cell.IsFill)
        {
            coin.Transform.ScaleTo(0.7f, TurnSeconds).OnComplete(() => coin.Transform.ScaleTo(1, TurnSeconds));
            return;
        }
        Transform face = coin.Transform, back = cell.letterImg.Transform;
        if (!isUp)
            (face, back) = (back, face);
        if (LogHelper.IslogEnable())
            LogHelper.Log($"m_isCoinUp:{isUp}  first:{face.GameObject.Name}  second:{back.GameObject.Name} letter:{cell.GameObject.Name}");
        // The second side grows only when the first has shrunk to nothing, so coin and letter are
        // not seen together.
        face.ScaleTo(0, TurnSeconds).OnComplete(() => back.ScaleTo(1, TurnSeconds));
    }

    /// <summary>The coins lie still, and the letters are back.</summary>
    public void ForgetCoins()
    {
        TimeManager.Instance.UnSchedule(PlayComboWordAnim, board);
        foreach (var (coin, cell) in seqRewardSeqList)
        {
            if (coin.GameObject.TryGetComponent(out SwitchImageTools frames))
                frames.Enabled = false;
            foreach (var part in (Transform[])[coin.Transform, cell.letterImg.Transform])
            {
                // Tweens are stopped before the scale is set, or they would go on changing it; a
                // side caught in mid-turn could otherwise stay shrunken.
                part.KillTweens();
                part.LocalScale = Vector3.One;
            }
        }
        seqRewardSeqList.Clear();
        m_isCoinUp = true;
    }
}
