using System.Globalization;
using QTK;
using static TopUIInfoType;

/// <summary>
/// The results of a won level: a moment of triumph, what was won, a chest that fills a little, and the way on. Everything it shows has been earned
/// with the win; it only pays it out.
/// </summary>
[PrefabPath("SuccessView")]
public sealed class SuccessViewLogic : BaseViewLogic
{
    /// <summary>Which buttons there are below: one that collects, one that leads home, or one that leads on and another that leads home.</summary>
    public enum BTNType { Collect, Next_Hide, Next_Normal }

    public const string overAnimName = "SuccessView_over_ani";
    public const string over2AnimName = "SettlementElement_over2_ani";
    const int FirstLevelWithHomeGuide = 5;
    const int HomeGuide = 18;
    /// <summary>More rows of items than these get smaller.</summary>
    const int MostRows = 3;
    const float RoomForRows = 2.7f, TopOfRows = 138;
    const float LowestPanel = 300, HigherRow = 60;
    /// <summary>So far the panel can grow before the buttons have to make way.</summary>
    const float RoomAboveButtons = 30;

    public static readonly TopUIInfoType[] TopSub = [COIN, MONEY, STAR];
    public static readonly TopUIInfoType[] TopSub_Challenge = [COIN, CHALLENGETICKE];
    /// <summary>The results are open.</summary>
    public static bool isSuccessView;

    /// <summary>Parent of the character who cheers.</summary>
    public Transform Main_p;
    /// <summary>Holds the cheer; out of sight while a dialog covers it.</summary>
    public Transform CharacterArea;
    public Text LevelLb;
    /// <summary>What was won.</summary>
    public GameObject Infos;
    public AniButton CommonButton;
    public Text collectTxt;
    /// <summary>The button's faces: as it is, and with a video to watch.</summary>
    public GameObject collectGO, videoGO;
    public GameObject noThanksGO;
    public AniButton HomeBtn;
    public AniButton WordBtn;
    public Animation ViewAnimation;
    public Graphic ContentBg;
    /// <summary>The level's scene, behind what was won.</summary>
    public Image ThemeImg;
    /// <summary>Lies under the prizes, so that they stand out from the scene.</summary>
    public GameObject Ground;
    /// <summary>The level's land, which gives way to the results.</summary>
    public LevelScene Land;
    public Transform Content;
    public GameObject SettlementElement;
    public Transform PigContent;

    // The chest.
    public GameObject BoxProgressNode, BoxComplete, FlyBox, BoxBoomFx, BoxBoomSmallFx, RewardBubble;
    public Slider BoxProgress;
    public Animation OpenBoxAnim;
    /// <summary>Shows what was in the chest, and gives it.</summary>
    public GameObject OpenBoxNode;
    public AniButton ConfirmBtn, DoubleBoxBtn;
    public Text BoxProgressText, RewardClaimText, DoubleRewardNum, BoxRewardCount;
    public Image DoubleRewardImg;
    public float progressTime = 0.3f;

    // What flies to the top bar.
    public Transform StartIcon, StartEffect;
    public GameObject CoinEffectModel, MoneyEffectModel;

    [NotCopied] public SuccessViewData Data;
    [NotCopied] public BTNType btnType;
    /// <summary>Null while there is no piggy bank.</summary>
    [NotCopied] public PiggyBankIconUIViewLogic PiggyBankIcon;
    /// <summary>Null when the win means nothing to the exchange or the weekend race.</summary>
    [NotCopied] public SettlementDropRelayLogic exchangeLogic;
    [NotCopied] public bool clickHome;
    /// <summary>Cells that have more to show once the chest is done.</summary>
    [NotCopied] public Action takeAwayAction;
    /// <summary>In the order of the list.</summary>
    [NotCopied] public List<SettlementElementLogic> collectDic = [];

    static SuccessViewLogic() => Frame.Resetting += static () => isSuccessView = false;

    public SuccessChest Chest => field ??= new(this);
    public ResultsVideo Video => field ??= new(this);
    public ResultsFlyOut FlyOut => field ??= new(this);

    static GameDataModel Progress => Player.gameDataModel;
    public static bool IsMainLine => GameViewLogicData.Instance.GameCsvType == GameCSVType.MainLine;
    public static bool IsChallenge => GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge;
    /// <summary>The level that the win has led to.</summary>
    public static int NextLevel => Progress.GetStageId(GameCSVType.MainLine);

    public static bool IsRobotPlaying
        => RobotPassLevelController.IsAutoPassLevel && (IsChallenge ? Progress.GetStageId(GameCSVType.Challenge) : NextLevel) is var next
            && next >= RobotPassLevelController.StartLevelID && next <= RobotPassLevelController.EndLevelID;

    protected override void OnCreate()
    {
        HomeBtn.Click.Add(OnClickHome);
        WordBtn.Click.Add(OnClickWordBtn);
        HomeBtn.SetSelfActive(false);
        WordBtn.SetSelfActive(false);
        btnType = RobotPassLevelController.IsAutoPassLevel ? BTNType.Next_Normal : ChooseButtons();
    }

    public override void OnEnter()
    {
        isSuccessView = ViewManager.LogAssets = true;
        Data = DataOrNew<SuccessViewData>();
        LevelLb.Value = LocalizedLang.GetUIValueByKey("Level_Complete", [(NextLevel - 1).ToString(CultureInfo.InvariantCulture)]);
        Land.Show(Load<GameObject>(CrossTools.GetLand()));
        ThemeImg.Sprite = Load<Sprite>("ui_main_scene_theme_" + CrossTools.GetColor());
        Infos.SetActive(false);
        CommonButton.SetSelfActive(false);
        noThanksGO.SetActive(false);
        if (IsChallenge)
            ChallengeUISuccess.ShowOn(this);
        else
            Cheer();
        AudioManager.Instance.StopMusic();
        AudioManager.Instance.PlayMusic(GameMusicController.Fanfare, false, true);
        AudioManager.Instance.ResetFaceMusic();
        // After a very short level the last fanfare was still fading away.
        AudioManager.Instance.SetMusicSourceVolume(1);
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = IsMainLine ? TopSub : TopSub_Challenge }, false);
        // What a chest brings is counted first: the other coins wait until they are seen to come in.
        if (LevelRewards.ChestCoins is null)
            LevelRewards.PayWin();
        InitDropRelay();
        UpdateView();
        if (IsMainLine)
            PiggyBankIcon = PiggyBankIconUIViewLogic.ShowOnResults(this, PigContent);
        if (!IsChallenge)
            Chest.BeginChest();
        AddEventListener(UserEventType.CHANGE_SUCCESS_VIEW_STAR, (_, isShown) => CharacterArea.SetSelfActive(isShown is true));
        DispatchEvent(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Video.DecideVideo();
    }

    public override void OnExit()
    {
        base.OnExit();
        isSuccessView = ViewManager.LogAssets = false;
        LevelRewards.PayWin();
        GameViewLogicData.Instance.StageData.m_wordDictionary.Clear();
        ViewManager.Instance.ReleaseTouchMask(this);
        TopUIViewLogic.PopSub(GameObject);
        DispatchEvent(UserEventType.MAIN_POP_SUB_UPDATE, null);
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(collectTxt, btnType switch
    {
        BTNType.Next_Normal => LangTypeKey.Next_SuccessView,
        BTNType.Next_Hide => LangTypeKey.Home_SuccessView,
        _ => LangTypeKey.Collect,
    });

    /// <summary>The back key leads home, or where the only button does; never to a video.</summary>
    public override bool OnBackPressed()
    {
        if (HomeBtn.GameObject.ActiveSelf)
            OnClickHome();
        else if (CommonButton.GameObject.ActiveSelf)
            FlyOut.GoCollect();
        return true;
    }

    protected override void OnFrame() => Chest.Fill();

    public void OnClickCollect() => Video.OnClickCollect();
    public void OnClickNoThanks() => Video.OnClickNoThanks();
    public void OnClickBoxIcon() => Chest.OnClickBoxIcon();
    public void OnClickConfirmReward() => Chest.OnClickConfirmReward();
    public void OnClickDoubleBtn() => Chest.OnClickDoubleBtn();

    public void OnClickHome()
    {
        if (FlyOut.isLeaving)
            return;
        clickHome = true;
        FlyOut.GoCollect();
        NextPresses.ReportHome("TapHome");
    }

    /// <summary>All words of the level, to be looked up.</summary>
    public void OnClickWordBtn()
    {
        CharacterArea.SetSelfActive(false);
        WordDictionaryViewLogic.closeStarEffect += () => this.After(0.15f, () => CharacterArea.SetSelfActive(true));
        ViewManager.Instance.ShowView<WordDictionaryViewLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    public void InitDropRelay()
    {
        if (GameConst.GAME_SCENE == GameSceneType.ChallengeScene || exchangeLogic.Exists())
            return;
        exchangeLogic = SettlementDropRelayLogic.ShowOnResults(this, Data.rewardList.Find(IsExchangeToken)?.num ?? 0);
        // An opened chest covers it.
        exchangeLogic?.Transform.SiblingIndex = OpenBoxNode.Transform.SiblingIndex;
    }

    /// <summary>Lays out a cell for every item.</summary>
    public void UpdateView()
    {
        foreach (var cell in collectDic)
            Destroy(cell.GameObject);
        collectDic.Clear();
        // The star has its own place, those of the combo were given during the level, and the exchange's tokens have a display of their own.
        Data.rewardList.RemoveAll(static item => item.id is (int)EItemID.Star or (int)EItemID.ComboStar || IsExchangeToken(item));
        var list = Data.rewardList;
        if (list.Count == 0)
            return;
        bool hasRecipes = list.Exists(static item => ItemVO.GetItemType(item.id) == EItemType.Cookbook);
        int columns = hasRecipes || list.Count == 1 ? 1 : list.Count > 2 * MostRows ? 3 : 2;
        int rows = (list.Count + columns - 1) / columns;
        // A longer list makes the panel taller, and lifts whoever sits on it.
        float growth = LowestPanel + HigherRow * (Math.Min(rows, MostRows) - 1) - ContentBg.RectTransform.Height;
        ContentBg.RectTransform.SetSize(1, ContentBg.RectTransform.Height + growth);
        Main_p.LocalPosition += new Vector3(0, growth / 2, 0);
        HomeBtn.Transform.Parent.LocalPosition += new Vector3(0, -MathF.Max(0, growth / 2 - RoomAboveButtons), 0);
        float scale = rows > MostRows ? RoomForRows / rows : 1;
        Content.LocalPosition(0, rows switch { 1 => 37, 2 => 64, MostRows => 105, _ => TopOfRows - 40 * scale });
        Content.LocalScale = new(scale);
        Ground.SetActive(true);
        // Three in a row keep clear of the gift.
        var pitch = columns > 2 ? new Vector2(150, 72) : new Vector2(200, 80);
        for (int i = 0; i < list.Count; i++)
        {
            var cell = CloneGamemObject(SettlementElement, Content, new((i % columns - (columns - 1) / 2f) * pitch.X, -pitch.Y * (i / columns), 0))
                .GetComponent<SettlementElementLogic>();
            cell.GameObject.SetActive(true);
            cell.UpdateView(list[i], this);
            cell.ChangeTextScal(rows, i / columns + 1);
            collectDic.Add(cell);
        }
    }

    /// <summary>Plays a clip when there is one of that name.</summary>
    /// <param name="finish">Called when it has ended.</param>
    public bool PlayEnterExitAnim(string clipName, Animation animation, Action finish = null)
    {
        if (!animation.Exists() || animation[clipName] is not { } clip)
            return false;
        animation.Stop();
        animation.Play(clipName);
        if (finish is not null)
            this.After(clip.Length, finish);
        return true;
    }

    static bool IsExchangeToken(ItemVO item) => ItemVO.GetItemType(item.id) == EItemType.ExchangeItem;

    static BTNType ChooseButtons()
    {
        bool leadsOn = StaticDataManager.instance.getConfigConstant("NextOpen", "0").ToInt() == 1 && ABTestManager.Instance.GetNextState();
        // A challenge level always leads back to its map.
        if (IsChallenge)
            return BTNType.Next_Normal;
        return !leadsOn ? BTNType.Collect : ConditionCtrl.IsHideNext(NextLevel) && IsAwaitedAtHome() ? BTNType.Next_Hide : BTNType.Next_Normal;
    }

    /// <summary>What opens at a level is there as soon as it is reached. Only the lucky wheel keeps to its days.</summary>
    static bool IsAwaitedAtHome() => NextLevel != ConditionCtrl.GetConditionParmByIndex(WheelModel.OpenCondition, 0)
        || Player.wheelModel.IsWaitingAtHome() || Player.townTaskModel.HasTaskToDo(more: 1);

    /// <summary>Shows the cheering character, and "Great!" or its like in the player's language.</summary>
    void Cheer()
    {
        if (Load<GameObject>("SuccessView_Woman") is { } template)
        {
            var friend = Instantiate(template, Main_p);
            friend.Transform.LocalIdentity();
            if (friend.GetComponentInChildren<Puppet>() is { } puppet)
            {
                puppet.SetAnimation(0, "02jiesuan_begin", false);
                puppet.AddAnimation(0, "02jiesuan_idle", true);
            }
        }
        else
            Log.I("主线关 结算加载角色失败 (the results have nobody to show)");
        string language = GameConst.GetLanguage(false).ToString();
        if (Load<GameObject>("MainLb_" + language) is not { } banner)
            return;
        var cheer = Instantiate(banner, CharacterArea).Name("MainLb");
        cheer.GetComponentInChildren<Text>().Value = LocalizedLang.GetUIValueByKey(Data.praise);
        cheer.RectTransform.AnchoredPosition = new(-5, 387);
        if (cheer.GetComponent<Animation>() is { Clip: { } begin } animation)
            this.After(begin.Length, () => animation.Play($"MainLb_{language}_idle_ani"));
    }

    /// <summary>Everything is there: the player can go on.</summary>
    public void ShowButtons()
    {
        Infos.SetActive(!IsChallenge);
        CommonButton.SetSelfActive(true);
        WordBtn.SetSelfActive(CanShowWords());
        HomeBtn.SetSelfActive(btnType == BTNType.Next_Normal && !IsChallenge);
        Video.OfferVideo();
        if (HomeBtn.GameObject.ActiveSelf && NextLevel - 1 >= FirstLevelWithHomeGuide && Player.townTaskModel.HasTaskToDo())
            DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, HomeGuide);
        if (IsRobotPlaying)
            OnClickCollect();
    }

    /// <summary>Not after the very first level, and only where there is a dictionary.</summary>
    static bool CanShowWords() => Progress.GetGameDataVO(GameViewLogicData.Instance.GameCsvType).stage != 2
        && GameViewLogicData.Instance.StageData.m_wordDictionary.Count > 0 && !GameViewLogicData.Instance.LockWordDictionary
        && GameConst.GetLanguage(false) == LANGUAGE_ENUM.en;
}
