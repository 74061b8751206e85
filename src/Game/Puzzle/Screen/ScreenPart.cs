using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>One duty of the play screen. What it hears and what it schedules ends with the screen.</summary>
public abstract class ScreenPart(GameUIViewLogic view)
{
    protected readonly GameUIViewLogic screen = view;

    protected static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    protected static ObjectManager Player => ObjectManager.GetInstance();
    protected static StageLogicData Stage => GameViewLogicData.Instance.StageData;
    protected static PlaneLogicData Board => Stage.m_NowPlaneData;
    protected static GameDataVO Record => Stage.Record;

    /// <summary>Begins to hear the level's events.</summary>
    public virtual void Listen() { }

    protected void Hear(Level what, Action<int, object> act) => screen.AddEventListener((int)what, act);
    protected void Hear(UserEventType what, Action<int, object> act) => screen.AddEventListener((int)what, act);

    protected static void Dispatch(Level what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);
    protected static void Dispatch(UserEventType what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);

    protected static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);

    /// <summary>The player has done something: the dog wakes, and what was waiting on the board goes ahead.</summary>
    protected static void Notice()
    {
        Dispatch(Level.AwakeDog);
        Dispatch(Level.UnScheduleLastWord);
    }

    protected void After(float seconds, Action act) => screen.Schedule(_ => act(), 0, 1, seconds);

    /// <summary>Schedules a step in place of the one that is waiting.</summary>
    protected void Restart(Action<float> step, float seconds)
    {
        screen.UnSchedule(step);
        screen.Schedule(step, 0, 1, seconds);
    }

    /// <summary>Plays an effect on the screen, at a place in the world.</summary>
    protected GameObject PlayAt(string effect, Vector3 place, float seconds, float scale = 1)
        => FxEffectManager.Instance.PlayFxAtPosition(effect, screen.Transform, place, new(scale), seconds, FxEffectType.InGame);

    protected static GameObject PlayOn(string effect, Transform target, float seconds)
        => FxEffectManager.Instance.PlayFxAtTarget(effect, target, seconds, FxEffectType.InGame);
}
