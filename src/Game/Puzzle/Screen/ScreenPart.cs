using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>
/// One duty of the play screen. It stands in the screen's layout, where the nodes called like its fields become its own. What it hears and what it
/// schedules ends with the screen.
/// </summary>
public abstract class ScreenPart : Component
{
    protected GameUIViewLogic Screen => field ??= GetComponentInParent<GameUIViewLogic>();

    protected static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    protected static StageLogicData Stage => GameViewLogicData.Instance.StageData;
    protected static PlaneLogicData Board => Stage.m_NowPlaneData;
    protected static GameDataVO Record => Stage.Record;
    /// <summary>Bonus words are counted there, whatever line they are found on.</summary>
    protected static GameDataVO m_mainLineGameVO => Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine);

    /// <summary>The level opens: the part makes itself ready and begins to hear the level's events.</summary>
    public virtual void Begin() { }

    /// <summary>The screen has come in.</summary>
    public virtual void AfterEnter() { }

    /// <summary>Another board has become the current one.</summary>
    public virtual void ShowBoard(GameCsvData board) { }

    /// <summary>Everything leaves the screen: the level is won, or the player goes home.</summary>
    public virtual void Leave() { }

    protected void Hear(Level what, Action<int, object> act) => Screen.AddEventListener((int)what, act);
    protected void Hear(UserEventType what, Action<int, object> act) => Screen.AddEventListener((int)what, act);

    protected static void Dispatch(Level what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);
    protected static void Dispatch(UserEventType what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);

    protected static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);
    /// <summary>For what is picked up and lands, often several at once: it ends no other sound.</summary>
    protected static void PlayLanding(string name) => AudioManager.Instance.PlayEffect(name, ignoreOther: true);

    /// <summary>The player has done something: the dog wakes, and what was waiting on the board goes ahead.</summary>
    protected static void Notice()
    {
        Dispatch(Level.AwakeDog);
        Dispatch(Level.UnScheduleLastWord);
    }

    protected T Load<T>(string name) where T : class => Screen.Load<T>(name);

    /// <summary>Schedules a step in place of the one that is waiting.</summary>
    protected void Restart(Action<float> step, float seconds)
    {
        Screen.UnSchedule(step);
        Screen.Schedule(step, 0, 1, seconds);
    }

    /// <summary>Plays an effect on the screen, at a place in the world.</summary>
    protected GameObject PlayAt(string effect, Vector3 place, float seconds, float scale = 1)
        => FxEffectManager.Instance.PlayFxAtPosition(effect, Screen.Transform, place, new(scale), seconds, FxEffectType.InGame);

    protected static GameObject PlayOn(string effect, Transform target, float seconds)
        => FxEffectManager.Instance.PlayFxAtTarget(effect, target, seconds, FxEffectType.InGame);

    /// <summary>Sparks on their way, such as from the combo to its button. What waits for them happens in any case.</summary>
    protected void FlyTrail(Vector3 from, Vector3 to, Action arrived)
    {
        if (PlayAt("effect_VornelRestaurant_combo_chuxian_tuowei", from, 1) is not { } trail)
        {
            arrived();
            return;
        }
        trail.GetOrAdd<MovingItem>().Move2Target(to, false, _ =>
        {
            trail.GetComponent<ParticlePlayHelper>().RecycleFx();
            arrived();
        }, 0.5f);
    }
}
