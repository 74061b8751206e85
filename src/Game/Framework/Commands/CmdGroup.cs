/*
 * Keeps child commands in the order they were added and passes destruction on to them; subclasses
 * decide how they run.
 */
namespace QTK;

/// <summary>Commands that belong together.</summary>
public abstract class CmdGroup : Command
{
    protected readonly List<ICommand> commands = [];

    public IReadOnlyList<ICommand> Commands => commands;

    public virtual void AddCommand(ICommand cmd)
    {
        // CmdFactory hands over null for a line it can't make.
        if (cmd is not null)
            commands.Add(cmd);
    }

    public override void OnDestroy()
    {
        foreach (var command in commands)
            command.Destroy();
    }
}
