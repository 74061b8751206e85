namespace QTK;

/// <summary>
/// Makes commands from scripts. Each line names a class and, after a colon, what it is told. "[" begins lines that run one after another,
/// "{" lines that run together; "]" or "}" ends either.
/// </summary>
public sealed class CmdFactory : Singleton<CmdFactory>
{
    readonly Dictionary<string, Type> classes = [];

    CmdFactory() { }

    /// <summary>A whole script. Blanks in it have no meaning; a line that can't be made is left out.</summary>
    public ICommand CreateCommands(string cmdData)
    {
        var script = new CmdSequence();
        var open = new Stack<CmdGroup>([script]);
        foreach (string line in cmdData.Replace("\r", "").Replace(" ", "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (line[0])
            {
                case '{' or '[':
                    CmdGroup group = line[0] == '{' ? new CmdSpawn() : new CmdSequence();
                    open.Peek().AddCommand(group);
                    open.Push(group);
                    break;
                case '}' or ']':
                    // One closer too many ends nothing.
                    if (open.Count > 1)
                        open.Pop();
                    break;
                default:
                    open.Peek().AddCommand(CreateCommand(line));
                    break;
            }
        }
        return script;
    }

    /// <summary>A single line: "Class:data".</summary>
    public ICommand CreateCommand(string cmd)
    {
        int colon = cmd.IndexOf(':');
        return colon < 0 ? CreateCommand(cmd, "") : CreateCommand(cmd[..colon], cmd[(colon + 1)..]);
    }

    /// <summary>Null and an error in the log when there is no such command.</summary>
    public ICommand CreateCommand(string className, string data)
    {
        string name = className.Replace(" ", "");
        if (!classes.TryGetValue(name, out var type))
            classes[name] = type = AppDomain.CurrentDomain.GetAssemblies().Select(part => part.GetType(name)).FirstOrDefault(t => t is not null);
        if (type is null)
        {
            Log.E("CmdFactory Not Find Class:" + name);
            return null;
        }
        if (!typeof(ICommand).IsAssignableFrom(type) || type.GetConstructor([]) is not { } constructor || type.IsAbstract)
        {
            Log.E("CmdFactory Not Find Command:" + name);
            return null;
        }
        var command = (ICommand)constructor.Invoke(null);
        command.Init(data);
        return command;
    }
}
