/*
 * Runs its children in list order, with indexCmd marking the current one. Execute starts the first
 * through Next, and Upate drives the current child and calls Next when it has finished. Next
 * starts children until one stays unfinished or the list ends, which finishes the sequence; an
 * empty one finishes at once.
 */
namespace QTK;

/// <summary>One after another: "[" in a script. Commands that end at once run within the same call.</summary>
public class CmdSequence : CmdGroup
{
    int indexCmd = -1;

    public override void Execute()
    {
        base.Execute();
        indexCmd = -1;
        Next();
    }

    public override void Upate()
    {
        if (indexCmd < 0 || indexCmd >= commands.Count)
            return;
        var current = commands[indexCmd];
        if (current.State == CommandState.Execute)
            current.Upate();
        // Checked again after the update, so the next child starts in the same frame.
        if (current.State == CommandState.Finish)
            Next();
    }

    public override void Finish()
    {
        // Before Execute the index is -1, so the loop must begin at 0.
        for (int i = Math.Max(indexCmd, 0); i < commands.Count; i++)
            commands[i].Finish();
        base.Finish();
    }

    public override void QuickExecute()
    {
        for (int i = Math.Max(indexCmd, 0); i < commands.Count; i++)
            commands[i].QuickExecute();
        base.Finish();
    }

    public override bool SkipToCmd<T>()
    {
        int from = Math.Max(indexCmd, 0);
        int to = commands.FindIndex(from, static command => command is T);
        if (to < 0)
            return false;
        for (int i = from; i < to; i++)
            commands[i].Finish();
        // Next steps forward first: for a target at 3 the index becomes 2, and Next executes 3.
        indexCmd = to - 1;
        base.Execute();
        Next();
        return true;
    }

    /// <summary>Any of the commands may end the whole sequence.</summary>
    void Next()
    {
        while (State != CommandState.Finish)
        {
            if (indexCmd >= commands.Count - 1)
            {
                base.Finish();
                return;
            }
            var next = commands[++indexCmd];
            next.Execute();
            if (next.State != CommandState.Finish)
                return;
        }
    }
}
