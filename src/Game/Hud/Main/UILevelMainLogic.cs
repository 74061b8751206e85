/*
 * Builds the screen in OnEnter: themed pictures, the dog's states and the level label, then the
 * entry animation, halfway through which music, Play and the idle dog start. Later events refresh
 * the label or ask for the place of the Play button. GoToGame plays the leaving animation, closes
 * the view and then hands over to the stage logic. The label and the check in GoToGame both look
 * up the row of the stored stage number.
 */
using QTK;

/// <summary>The home screen of the package that has levels only: the window in the player's theme, the dog, and Play.</summary>
[PrefabPath("UIMain")]
public sealed class UILevelMainLogic : BaseViewLogic
{
    const string BeginAnim = "uimain_begin_ani";
    const double LeaveSeconds = 0.87;

    public Image WindowScene, BackBG;
    public Puppet DogSpine;
    public Animation UIAnimation;
    public AniButton PlayBtn;
    public Text LevelText;

    StateMachine m_dogStateMachine;

    static GameDataModel Progress => Player.gameDataModel;

    /// <summary>Null when all levels are won.</summary>
    public static GameCsvData NextLevel => RowOf(Progress.gameDataVO.stage);

    public override void OnEnter()
    {
        WindowScene.Sprite = Load<Sprite>(CrossTools.GetColor() + "_main_window");
        BackBG.Sprite = Load<Sprite>("ui_main_scene_theme_" + CrossTools.GetColor());
        var dog = m_dogStateMachine = new(DogSpine);
        // The states have to be in place before the delayed step of PlayEnterAnim asks for
        // IdleState.
        foreach (var mood in (State[])[new IdleState(dog), new HappyState(dog), new SleepyState(dog), new CheerState(dog)])
            dog.AddState(mood);
        UpdateStage(0, null);
        PlayEnterAnim();
        AddEventListener(UserEventType.STAGE_UPDATE, UpdateStage);
        AddEventListener(UserEventType.SIGNIN_PROP_FLY, PlayFlyAnim);
        DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData { isUpdata = true });
    }

    public override void OnExit()
    {
        base.OnExit();
        // The idle dog listens for the player, and must not go on doing so in the level.
        m_dogStateMachine.OnDestroy();
    }

    public override bool OnBackPressed()
    {
        QuitGameAlertViewLogic.Ask();
        return true;
    }

    /// <summary>
    /// Past the last row it counts on: if the row before has level_id 200, the label says Level
    /// 201. Without that row either, the stored level_id is shown.
    /// </summary>
    public void UpdateStage(int tag, object data)
        => LevelText.Value = $"Level {NextLevel?.level_id ?? RowOf(Progress.gameDataVO.stage - 1)?.level_id + 1 ?? Progress.gameDataVO.level_id}";

    /// <summary>
    /// The callback runs within this call and receives the button's transform; data of another type
    /// is ignored.
    /// </summary>
    public void PlayFlyAnim(int tag, object data) => (data as Action<object>)?.Invoke(PlayBtn.Transform);

    public void GoToGame()
    {
        if (NextLevel is null)
        {
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_WaitintForUpdate));
            return;
        }
        // With Play hidden during the wait, a second tap on it can't start the stage again.
        HideButtons();
        this.HoldTouches();
        UIAnimation.Play("uimain_over_ani");
        this.After(LeaveSeconds, () =>
        {
            AudioManager.Instance.StopMusic();
            CloseView(false);
            Progress.DoPlayStageLogic();
        });
    }

    public void HideButtons() => PlayBtn.SetSelfActive(false);
    public void OnClickSet() => ViewManager.Instance.ShowView<GameSingleSettingViewLogic>(null, ViewManager.ViewLayer.POP, true);

    static GameCsvData RowOf(int stage) => CsvDataCached.GetCsvLineData<GameCsvData>($"{Progress.stageFileName}_{CsvDataCached.FileNumber(stage)}", stage);

    void PlayEnterAnim()
    {
        HideButtons();
        UIAnimation.Play(BeginAnim);
        AudioManager.Instance.PlayEffect("sound_main_entrance_on");
        // Taken from the clip itself: one of 2 seconds brings Play after 1.
        this.After(UIAnimation[BeginAnim].Length / 2, () =>
        {
            AudioManager.Instance.PlayMusic("music_main_scene_c_1", true, true);
            PlayBtn.SetSelfActive(true);
            PlayBtn.PlayIdleAnim = true;
            m_dogStateMachine.ChangeState(StateType.IdleState);
        });
    }
}
