/*
 * Checks delays, chained actions and action nodes by letting engine time pass. The tests hang
 * their actions on one host component, advance time with Frame.Run and compare the shared calls
 * list, whose order shows which callback ran when.
 */
using QTK;

namespace Tests;

public sealed class ActionTests : World
{
    sealed class Host : Component;

    readonly List<string> calls = [];
    readonly Host host;

    public ActionTests() => host = new GameObject("Host").AddComponent<Host>();

    [Fact]
    public void A_delay_calls_back_once_unless_its_object_goes()
    {
        // A zero delay calls back inside Delay itself, before any frame runs. The others are due
        // at 0.5 and 1 second; the host goes at about 0.55, so the last callback is dropped with
        // it.
        host.Delay(0.5f, () => calls.Add("half"));
        host.Delay(0, () => calls.Add("now"));
        host.Delay(1, () => calls.Add("never"));
        Assert.Equal(["now"], calls);
        Frame.Run(0.45);
        Assert.Single(calls);
        Frame.Run(0.1);
        Assert.Equal(["now", "half"], calls);
        EngineObject.Destroy(host.GameObject);
        Frame.Run(1);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void Chains_run_their_nodes_in_order()
    {
        bool isOpen = false;
        OnlyBeginAction waiting = null;
        host.Repeat(2).Event(() => calls.Add("go")).Delay(0.2f).Begin();
        host.Sequence().Until(() => isOpen).OnlyBegin(node => waiting = node)
            .Motion(() => host.Transform.LocalMoveXTo(5, 0.2)).Event(() => calls.Add("there")).OnFinished(() => calls.Add("end")).Begin();
        Frame.Run(1);
        Assert.Equal(["go", "go"], calls);
        isOpen = true;
        // The sequence passes Until and reaches OnlyBegin during these frames. Without them
        // waiting would still be null when Finish is called.
        Frame.Run(0.1);
        waiting.Finish();
        Frame.Run(0.5);
        Assert.Equal(["go", "go", "there", "end"], calls);
        Assert.Equal(5, host.Transform.LocalPosition.X);
    }

    [Fact]
    public void Nodes_run_together_and_at_their_times()
    {
        var timeline = new TimelineNode { OnKeyEventsReceivedCallback = calls.Add };
        // Order of appending does not matter, the times do: 0.1 fires before 0.3. The spawn ends
        // with its longest child, at 0.6.
        timeline.Append(0.3f, new KeyEventAction("late", timeline));
        timeline.Append(0.1f, new KeyEventAction("early", timeline));
        var all = new SpawnNode(timeline, DelayAction.Allocate(0.6f, () => calls.Add("waited"))) { OnEndedCallback = () => calls.Add("all") };
        all.OnDisposedCallback = () => calls.Add("disposed");
        host.ExecuteNode(all);
        Frame.Run(1);
        all.Dispose();
        // A second Dispose must stay silent, so "disposed" is expected once.
        all.Dispose();
        Assert.Equal(["early", "late", "waited", "all", "disposed"], calls);
    }
}
