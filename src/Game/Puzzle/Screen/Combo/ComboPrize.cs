/*
 * Handles the rewards tied to the combo bar, mostly in answer to events. ComboFinish notes the
 * time and, by the row's play type, gilds a wheel letter or keeps the reward; FinishNormalCombo
 * plays the burst and shows the heap. A golden letter is kept in two places, m_RewarVo on the
 * letter and comboRewardLetterIndex in the record, and InitByRecord rebuilds the first from the
 * second. OnRightWord pays for the golden letters in a word. ComboDisplay calls Beckon and
 * InitByRecord, and reads fullComboAt to hold back the filling of the bar.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Shows what a full combo brings: coins at once, or a golden letter on the wheel.</summary>
public sealed class ComboPrize : ScreenPart
{
    /// <summary>From the word that fills the combo until its number pops up, which then asks for its own time.</summary>
    const float FullComboSeconds = 1.2f;
    const int CoinsOfALetter = 3;

    public ComboViewLogic ComboView;
    public GameObject ComboFullCoin, Heap;
    public Image ComboFullRewardImg;
    public Text ComboFullRewardLab;

    LetterWheel Wheel => field ??= GetComponent<LetterWheel>();

    /// <summary>By the clock of the scene.</summary>
    public float fullComboAt { get; private set; }

    public override void Begin()
    {
        Hear(Level.COMBO_FINISH, ComboFinish);
        Hear(Level.COMBO_ADD_REWARD, ComboRward);
        Hear(Level.FinishNormalCombo, FinishNormalCombo);
        Hear(Level.RIGHTWORD, OnRightWord);
        RefreshMainFullComboReward();
    }

    /// <summary>
    /// ComboDisplay may have restored the letter already; InitByRecord skips letters that hold a
    /// reward, so a second call adds no second picture.
    /// </summary>
    public override void ShowBoard(GameCsvData board) => InitByRecord(Stage.m_mainStage.comboPlayData);

    public override void Leave() => ComboFullCoin.SetActive(false);

    /// <summary>What waits at the end of the bar hops, the higher the nearer it is.</summary>
    public void Beckon()
    {
        // Asking for an m_maxCombo above zero also guards the division below.
        if (Board is not { m_maxCombo: > 0, m_comboFinsh: false } board)
            return;
        var prize = ComboView.ComboBox.Exists() ? ComboView.ComboBox : ComboFullCoin.ActiveSelf
            ? ComboFullCoin : ComboView.ComboRewardIcon.GameObject;
        // Grows from 0.1 at the first word: with 3 of 4 counted it is 0.1 + 0.3 * 2 / 4 = 0.25.
        // The float factor comes first, so no whole-number division cuts off the fraction.
        float size = 0.1f + 0.3f * (board.m_comboCount - 1) / board.m_maxCombo;
        prize.Transform.KillTweens(true);
        prize.Transform.PunchScale(new(size, size, 0), 0.5, 6);
    }

    /// <summary>Shows what waits at the end of the bar.</summary>
    void RefreshMainFullComboReward()
    {
        var row = Screen.gameConfig?.comboPlayData;
        var reward = row?.judgePlayType(GamePlayType.GPT_COMBO_NORMAL) is true ? row.GetComboReward() : null;
        bool hasReward = reward is { Type: not 0 } && !Screen.isFirstStage;
        ComboFullCoin.SetActive(hasReward);
        if (!hasReward)
            return;
        // The enum's name forms the sprite's name: Coin gives "CoinHeap".
        ComboFullRewardImg.Sprite = Load<Sprite>((EItemID)reward.Type + "Heap");
        ComboFullRewardImg.SetNativeSize();
        // Picture and heap exclude each other: the heap stands for a combo already completed.
        ComboFullRewardImg.SetSelfActive(!Record.completeNormalCombo);
        ComboFullRewardLab.Value = "X" + reward.Count;
        Heap.SetActive(Record.completeNormalCombo);
    }

    /// <summary>The board has counted the last word of the combo.</summary>
    void ComboFinish(int tag, object data)
    {
        // Set before the checks, since ComboDisplay uses the time even when the combo brings no
        // reward.
        fullComboAt = Clock.SinceScene;
        Stage.StayFor(FullComboSeconds);
        if (data is not GamePlayCsvData row || row.GetComboReward() is not { Type: not 0 } reward)
            return;
        if (row.judgePlayType(GamePlayType.GPT_COMBO_LETTER))
            CreateGlodLetter(reward);
        if (row.judgePlayType(GamePlayType.GPT_COMBO_NORMAL))
            LevelRewards.KeepFullCombo(Board, reward);
    }

    void ComboRward(int tag, object data)
    {
        if (data is ComboRewardVo reward)
            LevelRewards.PayComboReward(reward);
    }

    /// <summary>The bar has filled: its reward bursts and heaps up.</summary>
    void FinishNormalCombo(int tag, object data)
    {
        ComboFullRewardImg.Hide();
        if (ComboFullCoin.GetComponent<Animation>() is { Count: > 0 } burst)
        {
            foreach (string name in (string[])["effect_Masonry_par", "Masonry"])
                if (Load<GameObject>(name) is { } template)
                    ComponentUtil.CreateGameObject(template, ComboFullCoin.Transform).Name = name;
            burst.Play();
            // The last sibling is drawn on top, so the number isn't covered by the pieces just
            // added.
            ComboFullRewardLab.Transform.SetAsLastSibling();
        }
        Screen.After(1, () =>
        {
            Heap.SetActive(true);
            Heap.GetComponent<Puppet>().SetAnimation(0, "show", false);
        });
    }

    /// <summary>Gives back the golden letter of a level that was left.</summary>
    public void InitByRecord(GamePlayCsvData comboPlayData)
    {
        // A negative index means that the record holds no golden letter.
        if (Record.comboRewardLetterIndex < 0 || comboPlayData?.GetComboReward() is not { Type: not 0 } reward)
            return;
        foreach (var letter in Wheel.LetterObjects)
            if (letter.m_index == Record.comboRewardLetterIndex && letter.m_RewarVo is null)
                Gild(letter, reward);
    }

    void CreateGlodLetter(ComboRewardVo reward)
    {
        // Only letters without a reward can be chosen; if none is left, nothing is recorded or
        // shown.
        var plain = Wheel.LetterObjects.FindAll(static letter => letter.m_RewarVo is null);
        if (plain.Count == 0)
            return;
        var letter = plain[Rng.Shared.Next(plain.Count)];
        // The letter is marked and saved before the icon flies. So a word laid during the flight
        // already finds the reward, and leaving the level doesn't lose it.
        letter.m_RewarVo = reward;
        Record.comboRewardLetterIndex = letter.m_index;
        Player.gameDataModel.SaveGameData();
        ComboRewarAni(letter.m_Obj.Transform.Position, () => Gild(letter, reward));
    }

    /// <summary>
    /// Both ways to a golden letter, fresh or restored, end here. If no element is to be had, the
    /// letter keeps its reward but shows no picture.
    /// </summary>
    void Gild(LetterObject letter, ComboRewardVo reward)
    {
        letter.m_RewarVo = reward;
        CreateElement(letter)?.setIcon(StaticDataManager.instance.GetIItemVOByItemId(reward.Type)?.icon);
    }

    void ComboRewarAni(Vector3 toPos, Action callBack)
    {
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

    void OnRightWord(int tag, object data)
    {
        Player.userADDataModel.useItemID = EItemID.None;
        // The data holds positions in LetterObjects; anything but a list of numbers counts as an
        // empty word.
        foreach (int i in data as List<int> ?? [])
            if (Wheel.LetterObjects[i] is { m_RewarVo: { } reward } letter)
            {
                // Paid before the flight, which is only for show and may have no coins at all.
                LevelRewards.PayGoldenLetter(reward);
                FlyToCounter(reward, letter.m_Obj.Transform.Position);
            }
    }

    /// <summary>Coins of a golden letter. The counter goes up when they are there.</summary>
    void FlyToCounter(ComboRewardVo reward, Vector3 from)
    {
        // A reward of 5 coins sends 3 and one of 2 sends 2; other items, or a missing counter
        // icon, send none.
        int coins = reward.Type == (int)EItemID.Coin && Screen.GoldIcon.Exists() ? Math.Min(CoinsOfALetter, reward.Count) : 0;
        for (int i = 0; i < coins; i++)
            Screen.After(0.12f * i, () =>
            {
                PlayLanding("sound_coins_get");
                FxEffectManager.Instance.PlayFxAtPosition("Effect_SettlementView_jinbi", ViewManager.Instance.pop.Transform, from, Vector3.One, 0.7f,
                    FxEffectType.InGame)
                    ?.Transform.MoveTo(Screen.GoldIcon.Position, 0.6).SetEase(Ease.InOutSine);
            });
        // The first coin starts at once and needs 0.6 seconds, so the counter is updated as it
        // lands; a third coin lands at 0.24 + 0.6 = 0.84. Without coins there is nothing to wait
        // for.
        Screen.After(coins > 0 ? 0.6f : 0, () => Dispatch(UserEventType.ITEM_UPDATE, reward.Type));
    }

    /// <summary>A little picture on a wheel letter.</summary>
    UIElement CreateElement(LetterObject letterObj)
    {
        if (ResCacheManager.Instance.GetRes<UIElement>() is not { } element)
            return null;
        element.Transform.SetParent(letterObj.m_Obj.Transform, false);
        element.Transform.ResetLocal();
        element.GameObject.SetActive(true);
        letterObj.Element = element;
        return element;
    }
}
