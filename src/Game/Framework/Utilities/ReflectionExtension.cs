using System.Reflection;

namespace QTK;

/// <summary>Methods, fields and marks of a class by name.</summary>
public static class ReflectionExtension
{
    /// <summary>The game's own code.</summary>
    public static Assembly GetGameAssembly() => FindAssembly("Game");
    /// <summary>The code that makes the game's assets; null and an error in a game that runs without it.</summary>
    public static Assembly GetEditorAssembly() => FindAssembly("AssetBuilder");

    public static object InvokeByReflect(this object obj, string methodName, params object[] args)
        => obj.GetType().GetMethod(methodName)?.Invoke(obj, args);
    public static object GetFieldByReflect(this object obj, string fieldName) => obj.GetType().GetField(fieldName)?.GetValue(obj);

    public static object GetPropertyByReflect(this object obj, string propertyName, object[] index = null)
        => obj.GetType().GetProperty(propertyName)?.GetValue(obj, index);

    public static bool HasAttribute(this MemberInfo member, Type attributeType, bool inherit = false)
        => member.IsDefined(attributeType, inherit);

    public static T GetFirstAttribute<T>(this MemberInfo member, bool inherit = false) where T : Attribute
        => member.GetCustomAttributes<T>(inherit).FirstOrDefault();

    static Assembly FindAssembly(string name)
    {
        var found = Array.Find(AppDomain.CurrentDomain.GetAssemblies(), assembly => assembly.FullName.StartsWith(name + ",", StringComparison.Ordinal));
        if (found is null)
            Log.E($"[ReflectionExtension] the assembly {name} is not loaded");
        return found;
    }
}
