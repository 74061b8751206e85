/*
 * Plays the story of opening day at ten times the speed and checks the change from actors to
 * restaurant people. The brains must be gone while it runs and come back after it.
 */
namespace Tests;

public sealed class OpeningDayTests() : TaskWorld(true)
{
    [Fact]
    public void After_the_story_of_opening_day_the_cast_makes_way_for_Luke_and_the_guests()
    {
        Tasks.SetTaskDay(3, 5);
        TownSlotManager.Instance.BuildAllSlot();
        QZStoryAutoRun.Instance.SetTimerScale(10);
        QZStoryAutoRun.Instance.StartAuto();
        TaskViewLogic.Show(null, null);
        WaitFor(() => IsStorying);
        Assert.Empty(NpcManager.Instance.Brains);
        WaitFor(() => NpcManager.Instance.Brains.Count > 0);
        Assert.True(Tasks.IsTaskCompleteById(18) && !Tasks.IsTaskCompleteById(19));
        // CountBy lists groups as they first appear, so the first brain is alone in not waiting to
        // order, and the other four wait.
        Assert.Equal([1, 4], NpcManager.Instance.Brains.CountBy(npc => npc.StateType == NpcStateType.WaitOrder).Select(count => count.Value));
        Assert.DoesNotContain(QZStoryManager.Instance.Character.Cast.Values, actor => actor.GameObject.ActiveSelf);
    }
}
