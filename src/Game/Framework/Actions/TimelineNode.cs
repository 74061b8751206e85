/*
 * Keeps a clock and executes each node once its time has passed, so nodes may overlap and need not
 * be added in order. It finishes when all of them have, including those yet to begin.
 */
namespace QTK;

/// <summary>Nodes that begin at their times.</summary>
public class TimelineNode(params TimelineNode.TimelinePair[] pairs) : NodeAction
{
    public sealed record TimelinePair(float Time, IAction Node);

    readonly List<TimelinePair> mTimelineQueue = [.. pairs];
    float mCurTime;

    /// <summary>Hears the names of key events that the timeline passes.</summary>
    public Action<string> OnKeyEventsReceivedCallback;

    public void Append(float time, IAction node) => mTimelineQueue.Add(new(time, node));

    protected override void OnReset()
    {
        mCurTime = 0;
        foreach (var pair in mTimelineQueue)
            pair.Node.Reset();
    }

    protected override void OnExecute(float dt)
    {
        mCurTime += dt;
        bool all = true;
        // Goes by index, so a node may append to the timeline during its step; a foreach would
        // throw.
        for (int i = 0; i < mTimelineQueue.Count; i++)
        {
            var (time, node) = mTimelineQueue[i];
            // Strictly later: with steps of 0.5, a node at time 1 begins on the third step, at
            // 1.5.
            if (time < mCurTime && !node.Finished)
                node.Execute(dt);
            all &= node.Finished;
        }
        Finished = all;
    }

    protected override void OnDispose()
    {
        foreach (var pair in mTimelineQueue)
            (pair.Node as IDisposable)?.Dispose();
        mTimelineQueue.Clear();
    }
}
