using QTK;

/// <summary>
/// Lets what opens by itself at home come one after another: each waits until home is free and has been looked at, and looks again at the moment when it opens.
/// </summary>
public sealed class HomeTurns
{
    /// <summary>Home has to be free for so long before the next one opens: what has just ended may lead on to something of its own.</summary>
    const float RestSeconds = 0.3f;

    readonly SortedDictionary<HomeTurn, Action> waiting = [];
    float rest;
    /// <summary>For how long nothing has lain over home since the last one opened.</summary>
    float seen;
    bool isWatching;

    static bool IsGuided => GuideManager.Instance.HasOpenGuide || GuideManager.Instance.IsPlayGuide();

    /// <summary>Something only waits for a quiet moment to open.</summary>
    public bool HasNext => (waiting.Count > 0 || !MainPopManager.Instance.isCanPop) && !IsGuided;

    /// <summary>Whether this would open at once.</summary>
    public bool IsFree(HomeTurn turn) => MainPopManager.Instance.IsHomeFree && TimeToLook.IsOver && !waiting.Keys.Any(other => other < turn) && turn switch
    {
        // The guide to the recipes itself waits for the cooking.
        HomeTurn.Recipe => true,
        HomeTurn.DayGift or HomeTurn.NewDay or HomeTurn.PopUps => !IsGuided && !CookBookManager.Instance.IsHaveCompleteCookBook(),
        _ => !IsGuided,
    };

    /// <summary>Opens something now or as soon as home is free. Whoever asks again for the same turn takes the place of the older request.</summary>
    public void Ask(HomeTurn turn, Action open)
    {
        if (IsFree(turn))
        {
            Open(turn, open);
            return;
        }
        waiting[turn] = open;
        if (isWatching)
            return;
        (isWatching, rest, seen) = (true, 0, 0);
        TimeManager.Instance.Schedule(this, Watch, 0, -1, -1);
    }

    public void Forget(HomeTurn turn) => waiting.Remove(turn);
    public void Clear() => waiting.Clear();

    void Watch(float dt)
    {
        if (waiting.Count == 0)
        {
            isWatching = false;
            TimeManager.Instance.ClearSchedule(this);
            return;
        }
        rest = MainPopManager.Instance.IsHomeFree ? rest + dt : 0;
        seen += ViewManager.Instance.HasDialog || QZStoryManager.Instance.isStorying ? 0 : dt;
        if (rest < RestSeconds)
            return;
        foreach (var (turn, open) in waiting)
            // Between an evening's last screen and the next day's first one sees home.
            if (IsFree(turn) && (turn != HomeTurn.NewDay || seen >= TimeToLook.Seconds))
            {
                (rest, seen) = (0, 0);
                Open(turn, open);
                return;
            }
    }

    void Open(HomeTurn turn, Action open)
    {
        waiting.Remove(turn);
        if (turn is HomeTurn.DayGift or HomeTurn.Prosperity or HomeTurn.Staff or HomeTurn.NewDay)
            MainPopManager.Instance.popNum++;
        open();
    }
}
