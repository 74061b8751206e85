/*
 * Holds the game's source to two rules: lower folders don't name types from higher ones, and code
 * writes to Log instead of Logger. Folders come from the source files, because a compiled type
 * doesn't tell where it was declared; the types in use come from the compiled assembly, from
 * signatures as well as method bodies. NameOf gives both sides the same key, under which
 * FoldersOfTypes finds the folders of a type.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Features stand on Ui, Ui on Content, Content on Framework. Nothing reaches up, or past what the game has for all.</summary>
public sealed class ArrowTests
{
    /// <summary>
    /// Without inherited members, a type answers only for what it declares itself.
    /// </summary>
    const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>
    /// The order is the rule: a folder's index is its height.
    /// </summary>
    static readonly string[] ground = ["Framework", "Content", "Ui"];
    static readonly Assembly game = typeof(Opening).Assembly;
    /// <summary>
    /// Keyed by the numeric value, so that NamedIn can look up an instruction straight from the
    /// bytes.
    /// </summary>
    static readonly Dictionary<short, OpCode> opCodes
        = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)).ToDictionary(code => code.Value);

    [Fact]
    public void Framework_Content_and_Ui_name_no_feature()
    {
        // A type without an entry gives an empty sequence and drops out of the query. One that is
        // declared in several folders is checked for each of them.
        var folders = FoldersOfTypes();
        var faults =
            from type in game.GetTypes()
            from folder in folders[NameOf(type)]
            where Height(folder) < ground.Length
            from used in UsedBy(type).SelectMany(Unwrap)
            where used.Assembly == game
            from above in folders[NameOf(used)]
            where Height(above) > Height(folder)
            select $"{folder}: {NameOf(type)} names {NameOf(used)} of {above}";
        string[] found = [.. faults.Distinct()];
        Assert.True(found.Length == 0, $"Move it, or ask through FeatureHooks:\n{string.Join('\n', found)}");
    }

    [Fact]
    public void The_game_writes_to_its_log_and_not_to_the_engines()
    {
        // Methods with special names, such as the accessors of properties and events, are let
        // through. Subscribing to an event of Logger is therefore allowed, while calling its
        // ordinary methods is not.
        string[] found =
        [
            .. from type in game.GetTypes()
            where type != typeof(QTK.Log) && NameOf(type) != nameof(LogHelper)
            from method in type.GetMembers(Declared).OfType<MethodBase>()
            where NamedIn(method).Any(static used => used.DeclaringType == typeof(Logger) && used is MethodInfo { IsSpecialName: false })
            select $"{NameOf(type)}.{method.Name}",
        ];
        Assert.True(found.Length == 0, $"Take Log in place of Logger:\n{string.Join('\n', found)}");
    }

    /// <summary>
    /// Framework is 0, Content 1, Ui 2, and any other folder 3, so features stand above all three
    /// and are equal among themselves.
    /// </summary>
    static int Height(string folder) => Array.IndexOf(ground, folder) is >= 0 and var height ? height : ground.Length;

    /// <summary>
    /// A nested type goes by its outermost type, and the mark for generic parameters is cut off:
    /// "Pool`1" becomes "Pool". The source search finds the same plain names. The leading dot of a
    /// type without a namespace is trimmed.
    /// </summary>
    static string NameOf(Type type) => type.DeclaringType is { } outer ? NameOf(outer) : $"{type.Namespace}.{type.Name.Split('`')[0]}".TrimStart('.');

    /// <summary>
    /// The pattern matches only declarations that begin a line without indentation, so nested types
    /// are left to their outer type. A namespace has to be declared in the form that ends with a
    /// semicolon.
    /// </summary>
    static ILookup<string, string> FoldersOfTypes()
    {
        string root = Path.Combine(AssetBuilder.Builder.Root, "src", "Game");
        var declared =
            from file in Directory.EnumerateFiles(root, "*.cs", SearchOption.AllDirectories)
            let text = File.ReadAllText(file)
            let space = Regex.Match(text, @"^namespace ([\w.]+);", RegexOptions.Multiline).Groups[1].Value
            from type in Regex.Matches(text, @"^(?:[a-z]+ )*(?:class|struct|enum|interface|record) (\w+)", RegexOptions.Multiline)
            select (Name: $"{space}.{type.Groups[1].Value}".TrimStart('.'), Folder: Path.GetRelativePath(root, file).Split(Path.DirectorySeparatorChar)[0]);
        return declared.Distinct().ToLookup(type => type.Name, type => type.Folder);
    }

    /// <summary>
    /// Takes a type apart down to its elements and arguments: a list of Foo[] gives the list, Foo[]
    /// and Foo. Null gives nothing, so callers may pass a missing base type.
    /// </summary>
    static IEnumerable<Type> Unwrap(Type type)
        => type is null or { IsGenericParameter: true } ? [] : [type, .. Unwrap(type.GetElementType()), .. type.GenericTypeArguments.SelectMany(Unwrap)];

    static IEnumerable<Type> UsedBy(Type type)
    {
        var members = type.GetMembers(Declared);
        return [type.BaseType, .. type.GetInterfaces(), .. members.Concat(members.OfType<MethodBase>().SelectMany(NamedIn)).SelectMany(TypesOf)];
    }

    static IEnumerable<Type> TypesOf(MemberInfo member) => member switch
    {
        Type type => [type],
        FieldInfo field => [field.DeclaringType, field.FieldType],
        MethodInfo method
            => [method.DeclaringType, method.ReturnType, .. method.GetGenericArguments(), .. method.GetParameters().Select(one => one.ParameterType)],
        _ => [member.DeclaringType],
    };

    /// <summary>Reads the compiled code, in which a word can't be mistaken for a type that is spelled the same.</summary>
    static IEnumerable<MemberInfo> NamedIn(MethodBase method)
    {
        // A method without a body, such as an abstract one, counts as having no code.
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length;)
        {
            // The byte 0xFE announces an instruction of two bytes: FE 01 is looked up as 0xFE01.
            var op = opCodes[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += op.Size;
            // These operands are tokens that stand for a member. Resolving one inside generic code
            // needs the generic arguments of the type and of the method.
            if (op.OperandType is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineType or OperandType.InlineTok)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at), method.DeclaringType.GetGenericArguments(),
                    method.IsGenericMethod ? method.GetGenericArguments() : null);
            // The operand must be skipped to the byte, or the next round would take part of it for
            // an instruction. A switch has a count and then 4 bytes for each target: 3 targets
            // make 4 + 12 = 16.
            at += op.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
