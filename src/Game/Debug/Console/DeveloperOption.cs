using System.Globalization;
using System.Reflection;

/// <summary>One line of the developer menu. It keeps no value: each reading and writing goes to the game. A fault on the way is logged, never thrown.</summary>
public sealed class DeveloperOption
{
    const BindingFlags Members = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static List<DeveloperOption> all;

    public readonly OptionAttribute Mark;
    public readonly OptionCategoryAttribute Category;

    readonly DeveloperOptions owner;
    readonly MemberInfo member;

    static DeveloperOption() => Frame.Resetting += static () => all = null;

    DeveloperOption(DeveloperOptions owner, MemberInfo member)
    {
        (this.owner, this.member, Mark) = (owner, member, member.GetCustomAttribute<OptionAttribute>());
        Category = member.GetCustomAttribute<OptionCategoryAttribute>() ?? owner.GetType().GetCustomAttribute<OptionCategoryAttribute>() ?? new("", "General");
    }

    /// <summary>Of each class the values first, then the buttons. What was entered lasts as long as the game runs.</summary>
    public static List<DeveloperOption> All => all ??=
    [
        .. from type in typeof(DeveloperOptions).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(DeveloperOptions)) && !type.IsAbstract
        orderby type.Name
        let owner = (DeveloperOptions)Activator.CreateInstance(type)
        from member in type.GetMembers(Members).OrderBy(member => member is MethodInfo).ThenBy(member => member.MetadataToken)
        where member.IsDefined(typeof(OptionAttribute))
        select new DeveloperOption(owner, member),
    ];

    public string Name => member.Name;

    /// <summary>Null for a button.</summary>
    public Type Type => (member as FieldInfo)?.FieldType ?? (member as PropertyInfo)?.PropertyType;

    public bool CanWrite => member is FieldInfo or PropertyInfo { CanWrite: true };

    /// <summary>By its member's name; null when there is none.</summary>
    public static DeveloperOption Find(string name) => All.Find(option => option.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>A value that can't be had yet, as while the game loads, reads as the reason.</summary>
    public string Read()
    {
        try
        {
            return Convert.ToString((member as FieldInfo)?.GetValue(owner) ?? (member as PropertyInfo)?.GetValue(owner), CultureInfo.InvariantCulture);
        }
        catch (TargetInvocationException fault)
        {
            return fault.InnerException.GetType().Name;
        }
    }

    /// <returns>False when the text is no value for it, or when it went wrong.</returns>
    public bool Write(string text)
    {
        if (!CanWrite || Parse(text.Trim()) is not { } value)
            return false;
        return Try(() =>
        {
            (member as FieldInfo)?.SetValue(owner, value);
            (member as PropertyInfo)?.SetValue(owner, value);
        });
    }

    public bool Press() => member is MethodInfo method && Try(() => method.Invoke(owner, null));

    object Parse(string text)
    {
        if (Type.IsEnum)
            return Enum.TryParse(Type, text, true, out object choice) ? choice : null;
        try
        {
            return Convert.ChangeType(text, Type, CultureInfo.InvariantCulture);
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            return null;
        }
    }

    static bool Try(Action call)
    {
        try
        {
            call();
            return true;
        }
        catch (TargetInvocationException fault)
        {
            Log.E(fault.InnerException);
            return false;
        }
    }
}
