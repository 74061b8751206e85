/*
 * Holds the story, opens the chat and goes on when MSG_EXIT_EVENT arrives. A skip neither holds
 * nor opens anything.
 */
using QTK;

/// <summary>Waits while the task's chat plays on the phone.</summary>
public sealed class QZOpenMsgEvent : CinemaGlobalEvent
{
    Action resume;

    public override void Trigger()
    {
        if (Manager.isSkip)
            return;
        resume = Playback.Hold();
        Playback.Listen(UserEventType.MSG_EXIT_EVENT, GoOn);
        // Without a view no exit can be awaited, so the story is released at once.
        if (ViewManager.Instance.ShowView<MsgStoryViewLogic>(new MsgStoryViewData { TaskID = Manager.curTaskID }, ViewManager.ViewLayer.POP, true) is null)
            GoOn(0, null);
    }

    void GoOn(int tag, object data)
    {
        resume();
        Playback.StopListening(UserEventType.MSG_EXIT_EVENT, GoOn);
    }
}
