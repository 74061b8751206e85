/*
 * Checks the pace of a start, counting frames instead of measuring time: the steps that load data
 * and the timer that ticks each second. The constructor opens the game, and the tests run it on
 * from there.
 */
using QTK;

namespace Tests;

public sealed class StartTests : World
{
    public StartTests()
    {
        Content.Ready();
        VornelRestaurantMain.Open();
    }

    [Fact]
    public void Data_comes_up_in_seven_steps_with_time_to_draw_between()
    {
        var steps = new List<string>();
        AnalyticInit.Events = (name, values) => steps.Add(name);
        var loading = GameObject.FindComponent<LoadingMainViewLogic>();
        // Runs up to the beginning of GameInit, so that frame 1 below is the first one spent in
        // it.
        while (loading.mState is not GameInit)
            Frame.Tick();
        var frames = new List<int>();
        for (int frame = 1; loading.mState is GameInit; frame++)
        {
            steps.Clear();
            Frame.Tick();
            if (steps.Count > 0)
                frames.Add(frame);
            Assert.Equal(frame >= 10, GameConst.isFinishInit);
        }
        // Frames in which events were sent lie three apart, which leaves two free frames between
        // them for drawing.
        Assert.Equal([1, 4, 7, 10, 13, 16, 19, 22], frames);
    }

    [Fact]
    public void Every_second_is_told()
    {
        int seconds = 0;
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => seconds++);
        // The extra tenth keeps the third second clear of the edge of the run.
        Frame.Run(3.1);
        Assert.Equal(3, seconds);
    }
}
