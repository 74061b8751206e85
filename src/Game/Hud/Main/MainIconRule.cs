/// <summary>Says when an icon is on the main screen. A feature builds on this in a file of its own, and is found by itself.</summary>
public abstract class MainIconRule(MainUIButtonType type)
{
    public MainUIButtonType Type => type;

    public abstract bool IsOpen { get; }

    /// <summary>Is also asked when only the server's list of events has changed.</summary>
    public virtual bool FollowsServer => true;

    /// <summary>After the icon's own init, each time that it is shown.</summary>
    public virtual void Shown(GameObject icon) { }

    /// <summary>One of each, in the order of their icons.</summary>
    public static List<MainIconRule> FindAll() =>
    [
        .. typeof(MainIconRule).Assembly.GetTypes().Where(kind => kind.IsSubclassOf(typeof(MainIconRule)) && !kind.IsAbstract)
            .Select(kind => (MainIconRule)Activator.CreateInstance(kind)).OrderBy(rule => rule.Type),
    ];
}
