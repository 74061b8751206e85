/*
 * Brings a player to a known start and offers the steps that task tests are made of. The
 * constructor starts the game with its own tasks or the fixture's and then sets day, stars and
 * guides. After that a test usually goes through OpenHub, Row and WatchStory, and ends with EndDay
 * or AssertTownAnswers. RunUntil leaves the playing to the auto-runner instead. The helpers wait
 * for a state of the game rather than for a fixed time.
 */
using Newtonsoft.Json.Linq;
using QTK;

namespace Tests;

/// <summary>A player at home, with the first task on the list and no stars.</summary>
public abstract class TaskWorld : GameWorld
{
    /// <summary>
    /// Looked up at each use, so a test that restarts the game doesn't hold on to an old model.
    /// </summary>
    protected static TownTaskModel Tasks => Models.townTaskModel;
    protected static TaskViewLogic Hub => TaskViewLogic.taskLogic;
    protected static bool IsMasked => ViewManager.Instance.GetTouchMaskVisible();
    protected static bool IsStorying => QZStoryManager.Instance.isStorying;
    protected static int[] Listed => [.. Tasks.GetReceiveTaskList().Select(task => task.TaskID)];

    /// <param name="isReal">With the game's own tasks instead of the fixture's.</param>
    protected TaskWorld(bool isReal = false)
    {
        // Both flags are set before the restart, so that it leads past the first story into the
        // town.
        Models.userDataModel.SetIsPlayFirstStory(false);
        Models.userDataModel.SetFinishEnterGame(true);
        if (isReal)
            Restart();
        else
            RestartWith(null);
        Tasks.SetTaskDay(1, 0);
        SetStars(0);
        GuideManager.Instance.FinishAllGuide();
        Frame.Run(1);
    }

    protected void RestartWith(JArray tasks)
    {
        // The content has to be in place between stopping and starting, because the start reads
        // the task table.
        Frame.Reset();
        TaskFixture.Open(Path.Combine(Home, "content"), tasks);
        Start();
    }

    /// <summary>
    /// ChangeItemNum takes a difference: with 5 stars owned, SetStars(3) passes -2.
    /// </summary>
    protected static void SetStars(int count) => Models.itemDataModel.ChangeItemNum((int)EItemID.Star, count - Count(EItemID.Star));
    protected static TownTaskState StateOf(int task) => Tasks.GetTownTaskVO(task).TaskStatus;
    protected static string LookOf(int slot) => TownSlotManager.Instance.GetLook(slot)?.Name ?? "";
    protected static TaskItemLogic Row(int task) => Hub.GameObject.GetComponentsInChildren<TaskItemLogic>().Single(row => row.data.TaskID == task);

    /// <summary>Opens the list and waits until it stands still.</summary>
    protected static void OpenHub()
    {
        TaskViewLogic.Show(null, null);
        WaitFor(() => Hub.IsIdle && !IsMasked);
    }

    /// <summary>A real tap.</summary>
    protected static void Tap(Transform thing)
    {
        var at = Find<InterfaceRoot>().uiCamera.WorldToScreen(thing.Position).AsVector2();
        // Press and release get a frame each, so that the game sees the finger go down and come
        // up.
        Input.Press(at);
        Frame.Tick();
        Input.Release(at);
        Frame.Tick();
    }

    protected static void WatchStory()
    {
        // Without this first wait the second would be satisfied at once, before the story had
        // begun.
        WaitFor(() => IsStorying);
        WaitFor(() => !IsStorying, StoryWorld.Answer);
        Frame.Run(1);
    }

    /// <summary>After a day's last story: takes its gift, and leaves the list that shows the next day.</summary>
    protected static void EndDay()
    {
        // The box is on screen before it accepts a click.
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is { isEnableClick: true });
        Find<TaskView_openbox_nodeLogic>().ClickClose();
        WaitFor(() => TaskViewLogic.isOpen && Hub.IsIdle && !IsMasked);
        Hub.onClickCloseView();
    }

    protected static void AssertTownAnswers()
    {
        WaitFor(() => !IsMasked && Find<MainUIViewLogic>().m_SubVisible);
        Assert.Equal((false, true, true, 0), (IsStorying, Pointers.Enabled, ViewManager.Instance.backPressedActive, ViewManager.Instance.openViewIdx));
    }

    /// <summary>Lets the auto-runner play until the last day's gift is claimed.</summary>
    protected static void RunAll(int speed) => RunUntil(StaticDataManager.instance.TaskMap.list[^1].Day, speed);

    protected static void RunUntil(int lastDay, int speed = 10)
    {
        var runner = QZStoryAutoRun.Instance;
        runner.SetTimerScale(speed);
        runner.StartAuto();
        TaskViewLogic.Show(null, null);
        string seen = null;
        // Counts the seconds in which no task changes its state. The limit shrinks with the speed:
        // 30 + 240 / 10 = 54 at speed 10, and 90 at speed 4.
        for (int still = 0; !Tasks.TownReceiveAwardList.Contains(lastDay); still++)
        {
            Frame.Run(1);
            // The right side of the assignment below still sees the old state, so a change sets
            // the count back to 0.
            string now = string.Join(' ', Tasks.GetReceiveTaskDicState());
            (still, seen) = (now == seen ? still : 0, now);
            Assert.True(still < 30 + 240 / speed,
                $"It hangs at {now}, in story {QZStoryManager.Instance.curStoryId}: {string.Join(", ", ViewManager.viewLogicList.Select(view => view.Name))}");
        }
        // The gift is claimed before the list is back, and the runner is stopped only when the
        // list stands still.
        WaitFor(() => TaskViewLogic.isOpen && Hub.IsIdle);
        runner.StopAuto();
    }
}
