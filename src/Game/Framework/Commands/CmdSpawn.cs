/*
 * Starts all children in one call, updates those still in Execute, and finishes through CheckEnd
 * when none is left in that state.
 */
namespace QTK;

/// <summary>All at once: "{" in a script. It ends when none of them runs any more.</summary>
public class CmdSpawn : CmdGroup
{
    public override void Execute()
    {
        base.Execute();
        // Asked before any child starts: one needless child finishes the whole group, and none is
        // executed.
        if (commands.Exists(static command => command is Command { IsNeedless: true }))
        {
            Finish();
            return;
        }
        foreach (var command in commands)
            command.Execute();
        // Children may all have ended at once, or there are none; the group then finishes without
        // waiting for an update.
        CheckEnd();
    }

    public override void Upate()
    {
        foreach (var command in commands)
            if (command.State == CommandState.Execute)
                command.Upate();
        CheckEnd();
    }

    public override void Finish()
    {
        foreach (var command in commands)
            if (command.State != CommandState.Finish)
                command.Finish();
        base.Finish();
    }

    public override void QuickExecute()
    {
        foreach (var command in commands)
            if (command.State != CommandState.Finish)
                command.QuickExecute();
        base.Finish();
    }

    public override bool SkipToCmd<T>()
    {
        if (!commands.Exists(static command => command is T))
            return false;
        // The match is not started: it finishes with the rest of the group.
        Finish();
        return true;
    }

    void CheckEnd()
    {
        // A child's listener may have finished the group already; the state check keeps its own
        // listeners from hearing it twice.
        if (State != CommandState.Finish && !commands.Exists(static command => command.State == CommandState.Execute))
            base.Finish();
    }
}
