/// <summary>Does work behind a curtain, one piece in every other frame, so that the curtain never stands still.</summary>
public sealed class CutDataSync
{
    public CutLoadingViewLogic loadingLogic;

    readonly Queue<Action> dolist = [];
    Action mEndCallback;
    bool start;
    int interval;
    float pro, proMax;

    public void AddAction(Action action) => dolist.Enqueue(action);
    public void SetEndCallback(Action callback) => mEndCallback = callback;

    public void OnStart() => (start, proMax) = (true, dolist.Count);

    public void OnUpdate()
    {
        if (!start || proMax <= 0)
            return;
        if (interval >= 1)
        {
            interval--;
            return;
        }
        if (dolist.TryDequeue(out var action))
        {
            (interval, pro) = (1, pro + 1);
            Do(action);
            return;
        }
        start = false;
        if (loadingLogic.Exists())
            loadingLogic.LoadingOver();
        var end = mEndCallback;
        mEndCallback = null;
        end?.Invoke();
    }

    /// <summary>One piece that fails must not leave the curtain down.</summary>
    internal static void Do(Action action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception fault)
        {
            Logger.Exception(fault);
        }
    }
}
