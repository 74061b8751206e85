using System.Globalization;
using QTK;
using static TopUIInfoType;

/// <summary>
/// The results of a won level: a moment of triumph, what was won, a chest that fills a little, and the way on. Everything it shows has been earned
/// with the win; it only pays it out.
/// </summary>
[PrefabPath("SuccessView")]
public sealed partial class SuccessViewLogic : BaseViewLogic
{
    /// <summary>Which buttons there are below: one that collects, one that leads home, or one that leads on and another that leads home.</summary>
    public enum BTNType { Collect, Next_Hide, Next_Normal }

    const string overAnimName = "SuccessView_over_ani";
    const string over2AnimName = "SettlementElement_over2_ani";
    const string NextsKey = "SuccessView_TapNext";
    const int FirstLevelWithHomeGuide = 5;
    const int HomeGuide = 18;

    public static readonly TopUIInfoType[] TopSub = [COIN, MONEY, STAR];
    public static readonly TopUIInfoType[] TopSub_Challenge = [COIN, CHALLENGETICKE];
    /// <summary>The results are open.</summary>
    public static bool isSuccessView;

    /// <summary>Holds whoever is glad with the player.</summary>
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

    [NotCopied] public SuccessViewData Data;
    [NotCopied] public BTNType btnType;
    [NotCopied] public bool clickHome;
    /// <summary>Cells that have more to show once the chest is done.</summary>
    [NotCopied] public Action takeAwayAction;

    static SuccessViewLogic() => Frame.Resetting += static () => (isSuccessView, videoKVP) = (false, null);

    static ObjectManager Player => ObjectManager.GetInstance();
    static GameDataModel Progress => Player.gameDataModel;
    static bool IsMainLine => GameViewLogicData.Instance.GameCsvType == GameCSVType.MainLine;
    /// <summary>The level that the win has led to.</summary>
    static int NextLevel => Progress.GetStageId(GameCSVType.MainLine);

    static bool IsRobotPlaying
        => RobotPassLevelController.IsAutoPassLevel && NextLevel >= RobotPassLevelController.StartLevelID && NextLevel <= RobotPassLevelController.EndLevelID;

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
        isSuccessView = true;
        Data = DataOrNew<SuccessViewData>();
        LevelLb.Value = LocalizedLang.GetUIValueByKey("Level_Complete", [(NextLevel - 1).ToString(CultureInfo.InvariantCulture)]);
        Infos.SetActive(false);
        CommonButton.SetSelfActive(false);
        noThanksGO.SetActive(false);
        Cheer();
        AudioManager.Instance.StopMusic();
        AudioManager.Instance.PlayMusic("sound_game_win", false, true);
        AudioManager.Instance.ResetFaceMusic();
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = IsMainLine ? TopSub : TopSub_Challenge }, false);
        // What a chest brings is counted first: the other coins wait until they are seen to come in.
        if (ChestCoins is null)
            Pay();
        UpdateView();
        BeginChest();
        AddEventListener(UserEventType.CHANGE_SUCCESS_VIEW_STAR, (_, isShown) => CharacterArea.SetSelfActive(isShown is true));
        DispatchEvent(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        DecideVideo();
    }

    public override void OnExit()
    {
        base.OnExit();
        isSuccessView = false;
        Pay();
        GameViewLogicData.Instance.StageData.m_wordDictionary.Clear();
        ViewManager.Instance.SetTouchMaskVisible(false);
        TopUIViewLogic.PopSub(GameObject);
        DispatchEvent(UserEventType.MAIN_POP_SUB_UPDATE, null);
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(collectTxt, btnType switch
    {
        BTNType.Next_Normal => LangTypeKey.Next_SuccessView,
        BTNType.Next_Hide => LangTypeKey.Home_SuccessView,
        _ => LangTypeKey.Collect,
    });

    /// <summary>The back key is the big button.</summary>
    public override bool OnBackPressed()
    {
        if (CommonButton.GameObject.ActiveSelf)
            OnClickCollect();
        return true;
    }

    public void OnClickHome()
    {
        if (isLeaving)
            return;
        clickHome = true;
        OnClickCollect();
        int nexts = Store.Get(NextsKey).ToInt();
        AnalyticInit.OnEvent("FunctionNext", SerializeHelper.ToJson(new Dictionary<string, int> { ["TapHome"] = 1, ["NextTime"] = nexts }));
        SaveNexts(0);
    }

    /// <summary>All words of the level, to be looked up.</summary>
    public void OnClickWordBtn()
    {
        if (Views.Has("WordDictionaryView"))
            ViewManager.Instance.ShowView("WordDictionaryView", null, ViewManager.ViewLayer.POP, true);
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
            Schedule(_ => finish(), 0, 1, clip.Length);
        return true;
    }

    static BTNType ChooseButtons()
    {
        bool leadsOn = StaticDataManager.instance.getConfigConstant("NextOpen", "0").ToInt() == 1 && ABTestManager.Instance.GetNextState();
        return !leadsOn ? BTNType.Collect : ConditionCtrl.IsHideNext(NextLevel) ? BTNType.Next_Hide : BTNType.Next_Normal;
    }

    /// <summary>Somebody is glad with the player, in the player's language.</summary>
    void Cheer()
    {
        if (Load<GameObject>("SuccessView_Woman") is { } template)
        {
            var friend = Instantiate(template, Main_p);
            friend.Transform.LocalIdentity();
            if (friend.GetComponent<Puppet>() is { } puppet)
            {
                puppet.SetAnimation(0, "02jiesuan_begin", false);
                puppet.AddAnimation(0, "02jiesuan_idle", true);
            }
        }
        else
            Logger.Log("主线关 结算加载角色失败");
        string language = GameConst.GetLanguage(false).ToString();
        if (Load<GameObject>("MainLb_" + language) is not { } banner)
            return;
        var cheer = Instantiate(banner, CharacterArea).Name("MainLb");
        cheer.RectTransform.AnchoredPosition = new(-5, 387);
        if (cheer.GetComponent<Animation>() is { Clip: { } begin } animation)
            Schedule(_ => animation.Play($"MainLb_{language}_idle_ani"), 0, 1, begin.Length);
    }

    /// <summary>Everything is there: the player can go on.</summary>
    void ShowButtons()
    {
        Infos.SetActive(true);
        CommonButton.SetSelfActive(true);
        OfferVideo();
        WordBtn.SetSelfActive(CanShowWords());
        HomeBtn.SetSelfActive(btnType == BTNType.Next_Normal);
        if (btnType == BTNType.Next_Normal && NextLevel - 1 >= FirstLevelWithHomeGuide)
            DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, HomeGuide);
        if (IsRobotPlaying)
            OnClickCollect();
    }

    /// <summary>Not after the very first level, and only where there is a dictionary.</summary>
    static bool CanShowWords() => Views.Has("WordDictionaryView") && Progress.GetGameDataVO(GameViewLogicData.Instance.GameCsvType).stage != 2
        && GameViewLogicData.Instance.StageData.m_wordDictionary.Count > 0 && !GameViewLogicData.Instance.LockWordDictionary
        && GameConst.GetLanguage(false) == LANGUAGE_ENUM.en;

    static void SaveNexts(int count) => Store.Set(NextsKey, count.ToString(CultureInfo.InvariantCulture));
}
