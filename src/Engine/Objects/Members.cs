using System.Reflection;

namespace Engine;

/// <summary>Fields, properties and methods of a class by name: what templates fill, clips move and bindings call.</summary>
public sealed class Members
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    static readonly Dictionary<Type, Members> known = [];

    readonly Type type;
    readonly Dictionary<string, Member> fields = [];
    readonly Dictionary<string, Method> methods = [];

    Members(Type type) => this.type = type;

    public static Members Of(Type type)
    {
        if (!known.TryGetValue(type, out var members))
            known[type] = members = new Members(type);
        return members;
    }

    /// <summary>A public field or settable property. Null when the class has none of that name.</summary>
    public Member Field(string name)
    {
        if (fields.TryGetValue(name, out var member))
            return member;
        if (type.GetField(name, BindingFlags.Instance | BindingFlags.Public) is { IsInitOnly: false } field)
            member = new Member(field, field.FieldType);
        else if (type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public) is { SetMethod.IsPublic: true } property)
            member = new Member(property, property.PropertyType);
        return fields[name] = member;
    }

    /// <summary>A method with at most one parameter, whatever its visibility. The one without parameters comes first.</summary>
    public Method Method(string name)
    {
        if (methods.TryGetValue(name, out var method))
            return method;
        for (var t = type; t is not null && t != typeof(object) && method is null; t = t.BaseType)
            method = t.GetMethods(Any | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == name && m.GetParameters().Length <= 1)
                .OrderBy(m => m.GetParameters().Length)
                .Select(m => new Method(m))
                .FirstOrDefault();
        return methods[name] = method;
    }
}

/// <summary>One public field or property of a class.</summary>
public sealed class Member(MemberInfo info, Type type)
{
    internal MemberInfo Info => info;
    public string Name => info.Name;
    public Type Type => type;
    public object Get(object of) => info is FieldInfo f ? f.GetValue(of) : ((PropertyInfo)info).GetValue(of);

    public void Set(object of, object value)
    {
        if (info is FieldInfo f)
            f.SetValue(of, value);
        else
            ((PropertyInfo)info).SetValue(of, value);
    }
}

/// <summary>A method that a button, a clip or a message calls by name.</summary>
public sealed class Method(MethodInfo info)
{
    readonly ParameterInfo[] parameters = info.GetParameters();

    public string Name => info.Name;
    public Type Parameter => parameters.Length == 0 ? null : parameters[0].ParameterType;

    public void Call(object on, object argument = null)
    {
        try
        {
            info.Invoke(on, parameters.Length == 0 ? null : [Fit(argument)]);
        }
        catch (TargetInvocationException fault)
        {
            Logger.Exception(fault.InnerException, on as EngineObject);
        }
    }

    /// <summary>Templates write arguments as text.</summary>
    object Fit(object argument)
        => argument is null || Parameter.IsInstanceOfType(argument) ? argument : Values.Read(argument.ToString(), Parameter);
}
