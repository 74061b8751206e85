namespace QTK;

/// <summary>Runs scripts, frame by frame.</summary>
public sealed class CmdSystem : MonoSingleton<CmdSystem>
{
    readonly List<ICommand> commands = [];

    public void PlayCmd(ICommand cmd)
    {
        if (cmd is null)
            return;
        cmd.Execute();
        if (cmd.State == CommandState.Finish)
            cmd.Destroy();
        else
            commands.Add(cmd);
    }

    /// <summary>Plays a single line, "Class:data".</summary>
    /// <param name="act">Hears when it has finished.</param>
    public ICommand PlayCmd(string cmd, Action<ICommand> act)
    {
        var command = CmdFactory.Instance.CreateCommand(cmd);
        command?.RegisteListener(act);
        PlayCmd(command);
        return command;
    }

    public void RemoveCmd(ICommand cmd)
    {
        if (cmd is null)
            return;
        cmd.Destroy();
        commands.Remove(cmd);
    }

    /// <summary>The newest script that has such a command goes there; newer ones without it end.</summary>
    public void SkipToCmd<T>()
    {
        for (int i = commands.Count - 1; i >= 0; i--)
        {
            if (i >= commands.Count)
                continue;
            if (commands[i].SkipToCmd<T>())
                return;
            RemoveCmd(commands[i]);
        }
    }

    protected override void OnFrame()
    {
        for (int i = commands.Count - 1; i >= 0; i--)
        {
            if (i >= commands.Count)
                continue;
            var command = commands[i];
            if (command.State == CommandState.Execute)
                command.Upate();
            if (command.State == CommandState.Finish)
                RemoveCmd(command);
        }
    }
}
