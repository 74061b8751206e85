/// <summary>Does a list of steps with idle frames between them, so that the picture never stands still. A step that fails holds up no other.</summary>
public abstract class SpreadWork(int idleFrames)
{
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
        if (!start || proMax <= 0 || interval-- > 0)
            return;
        if (dolist.TryDequeue(out var step))
        {
            interval = idleFrames;
            Do(step);
            ShowProgress(++pro / proMax);
            return;
        }
        start = false;
        ShowEnd();
        (var end, mEndCallback) = (mEndCallback, null);
        Do(end);
    }

    protected virtual void ShowProgress(float share) { }
    protected abstract void ShowEnd();

    internal static void Do(Action action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception fault)
        {
            Log.E(fault);
        }
    }
}
