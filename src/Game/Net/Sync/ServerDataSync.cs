/// <summary>Does a list of steps, one in every third frame, so that the picture never stands still. A step that fails holds up none of the others.</summary>
public sealed class ServerDataSync
{
    const int IdleFrames = 2;

    public ServerLoadingViewLogic loadingLogic;

    readonly Queue<Action> dolist = [];
    Action mEndCallback;
    bool start;
    int interval;
    float pro, proMax;

    public void AddAction(Action action) => dolist.Enqueue(action);
    public void SetEndCallback(Action action) => mEndCallback = action;
    public void OnStart() => (start, proMax) = (true, dolist.Count);

    public void OnUpdate()
    {
        if (!start || proMax <= 0 || interval-- > 0)
            return;
        if (dolist.TryDequeue(out var step))
        {
            interval = IdleFrames;
            CutDataSync.Do(step);
            if (loadingLogic.Exists())
                loadingLogic.SetScrollbar(++pro / proMax);
            return;
        }
        start = false;
        if (loadingLogic.Exists())
            loadingLogic.LoadingOver();
        CutDataSync.Do(mEndCallback);
        mEndCallback = null;
    }
}
