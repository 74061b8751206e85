/// <summary>Plays the game by itself, for testing. While it does, only the views that it allows may open.</summary>
[StandIn]
public sealed class QZStoryAutoRun : QTK.Singleton<QZStoryAutoRun>
{
    readonly List<string> allowedViews = [];
    bool isRun;

    QZStoryAutoRun() { }

    public bool GetIsRun() => isRun;
    public bool IsOpenAllowView(string viewName) => !isRun || allowedViews.Count == 0 || allowedViews.Contains(viewName);

    [StandIn] public void TriggerCmd(RunCmdType cmdType, Action callback) { }

    /// <summary>Leads on to the next task after a story.</summary>
    [StandIn] public void OpenTaskView() { }
}
