/*
 * Pays and draws the reward for a full combo. ComboFinish takes the config row: a letter reward
 * goes through CreateGlodLetter, which picks a wheel letter, saves its index and lets an icon fly
 * there before Gild puts the picture on it; a normal reward is handed to the board and marked as
 * complete. InitByRecord later uses the saved index to gild the same letter again.
 * RefreshMainFullComboReward draws the prize at the bar from the completion flag, while
 * FinishNormalCombo only plays the burst and pays nothing.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>What a full combo pays: coins at once, or a golden letter on the wheel.</summary>
public sealed partial class GameUIViewLogic
{
    /// <summary>From the word that fills the combo to the end of its banner.</summary>
    const float FullComboSeconds = 3.4f;
    /// <summary>
    /// Caps the coins that are seen flying, not the coins that are paid.
    /// </summary>
    const int CoinsOfALetter = 3;

    public GameObject ComboFullCoin;
    public Image ComboFullRewardImg;
    public Text ComboFullRewardLab;
    public GameObject Heap;

    /// <summary>Shows what waits at the end of the bar.</summary>
    public void RefreshMainFullComboReward()
    {
        var row = gameConfig?.comboPlayData;
        // Without a config, or when the row isn't of the normal type, the reward is null and the
        // prize stays hidden.
        var reward = row?.judgePlayType(GamePlayType.GPT_COMBO_NORMAL) is true ? row.GetComboReward() : null;
        bool hasReward = reward is { Type: not 0 } && !isFirstStage;
        ComboFullCoin.SetActive(hasReward);
        if (!hasReward)
            return;
        // The sprite is found by the enum name of the item, so Coin loads "CoinHeap".
        ComboFullRewardImg.Sprite = resLoader.LoadSync<Sprite>((EItemID)reward.Type + "Heap");
        ComboFullRewardImg.SetNativeSize();
        // Icon and heap exclude each other: the icon waits until the combo is complete, the heap
        // stands there afterwards.
        ComboFullRewardImg.SetSelfActive(!curGameVO.completeNormalCombo);
        ComboFullRewardLab.Value = "X" + reward.Count;
        Heap.SetActive(curGameVO.completeNormalCombo);
    }

    /// <summary>The board has counted the last word of the combo.</summary>
    void ComboFinish(int tag, object data)
    {
        // Set before the reward is checked, because ComboTipSMoveEffect measures its wait for the
        // flying letters from here even if nothing is paid.
        fullComboAt = Clock.SinceScene;
        m_stageData.StayFor(FullComboSeconds);
        if (data is not GamePlayCsvData row || row.GetComboReward() is not { Type: not 0 } reward)
            return;
        // The two types are tested one after the other, so a row that passes both tests gives a
        // golden letter and the normal reward.
        if (row.judgePlayType(GamePlayType.GPT_COMBO_LETTER))
            CreateGlodLetter(reward);
        if (!row.judgePlayType(GamePlayType.GPT_COMBO_NORMAL))
            return;
        Log.I("====set combo :" + Line);
        curGameVO.AddGamePlayFinishTime(1, (int)GamePlayType.GPT_COMBO_NORMAL);
        Board.AddNormalComboReward(reward.Type, reward.Count);
        // Record and board both get the flag before the save.
        curGameVO.completeNormalCombo = Board.NormalComboComplete = true;
        Player.gameDataModel.SaveGameData();
    }

    void ComboRward(int tag, object data)
    {
        if (data is ComboRewardVo reward)
            Player.itemDataModel.ChangeItemNum(reward.Type, reward.Count);
    }

    /// <summary>The bar has filled: its reward bursts and heaps up.</summary>
    void FinishNormalCombo(int tag, object data)
    {
        ComboFullRewardImg.Hide();
        if (ComboFullCoin.GetComponent<Animation>() is { Count: > 0 } burst)
        {
            foreach (string name in (string[])["effect_Masonry_par", "Masonry"])
                if (resLoader.LoadSync<GameObject>(name) is { } template)
                    ComponentUtil.CreateGameObject(template, ComboFullCoin.Transform).Name = name;
            burst.Play();
            // The new effects were added behind the label as later siblings; moving it to the end
            // draws the count over them.
            ComboFullRewardLab.Transform.SetAsLastSibling();
        }
        After(1, () =>
        {
            Heap.SetActive(true);
            Heap.GetComponent<Puppet>().SetAnimation(0, "show", false);
        });
    }

    /// <summary>Gives back the golden letter of a level that was left.</summary>
    void InitByRecord(GamePlayCsvData comboPlayData)
    {
        // An index below 0 means that no letter was chosen.
        if (curGameVO.comboRewardLetterIndex < 0 || comboPlayData?.GetComboReward() is not { Type: not 0 } reward)
            return;
        foreach (var letter in LetterObjects)
            if (letter.m_index == curGameVO.comboRewardLetterIndex && letter.m_RewarVo is null)
                Gild(letter, reward);
    }

    void CreateGlodLetter(ComboRewardVo reward)
    {
        var plain = LetterObjects.FindAll(static letter => letter.m_RewarVo is null);
        if (plain.Count == 0)
            return;
        var letter = plain[Rng.Shared.Next(plain.Count)];
        // Reward and index are set before the icon flies: a second call during that second can't
        // pick this letter, and the save already knows it. Only the picture waits for the landing.
        letter.m_RewarVo = reward;
        curGameVO.comboRewardLetterIndex = letter.m_index;
        Player.gameDataModel.SaveGameData();
        ComboRewarAni(letter.m_Obj.Transform.Position, () => Gild(letter, reward));
    }

    void Gild(LetterObject letter, ComboRewardVo reward)
    {
        // CreateGlodLetter has set this already, but InitByRecord comes here without it.
        letter.m_RewarVo = reward;
        CreateElement(letter)?.setIcon(StaticDataManager.instance.GetIItemVOByItemId(reward.Type)?.icon);
    }

    void ComboRewarAni(Vector3 toPos, Action callBack)
    {
        // A copy flies under the screen's own transform, since the icon at the bar is hidden as it
        // leaves.
        var icon = Instantiate(ComboView.ComboRewardIcon.GameObject, Transform);
        icon.Name = "rewardIcon";
        icon.SetActive(true);
        icon.Transform.Position = ComboView.ComboRewardIcon.Transform.Position;
        ComboView.ComboRewardIcon.Hide();
        icon.Transform.MoveTo(toPos, 1).SetEase(Ease.InOutCirc).OnComplete(() =>
        {
            callBack();
            Destroy(icon);
        });
    }

    /// <summary>Coins of a golden letter. The counter goes up when they are there.</summary>
    void FlyToCounter(ComboRewardVo reward, Vector3 from)
    {
        // With a cap of 3, a reward of 5 coins sends 3 and one of 2 sends 2. Other items, or a
        // missing counter, send none.
        int coins = reward.Type == (int)EItemID.Coin && GoldIcon.Exists() ? Math.Min(CoinsOfALetter, reward.Count) : 0;
        for (int i = 0; i < coins; i++)
            After(0.12f * i, () =>
            {
                PlaySound("sound_coins_get");
                FxEffectManager.Instance.PlayFxAtPosition("Effect_SettlementView_jinbi", ViewManager.Instance.pop.Transform, from, Vector3.One, 0.7f, FxEffectType.InGame)
                    ?.Transform.MoveTo(GoldIcon.Position, 0.6).SetEase(Ease.InOutSine);
            });
        // The first coin lands after 0.6 seconds, and the counter is told then; a third one,
        // leaving at 0.24, lands at 0.84.
        After(coins > 0 ? 0.6f : 0, () => Dispatch(UserEventType.ITEM_UPDATE, reward.Type));
    }

    /// <summary>A little picture on a wheel letter.</summary>
    UIElement CreateElement(LetterObject letterObj)
    {
        if (ResCacheManager.Instance.GetRes<UIElement>() is not { } element)
            return null;
        element.Transform.SetParent(letterObj.m_Obj.Transform, false);
        // The element comes from a cache, so its place, parent and visibility are set anew here.
        element.Transform.ResetLocal();
        element.GameObject.SetActive(true);
        letterObj.Element = element;
        return element;
    }
}
