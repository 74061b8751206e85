using System.Reflection;

namespace QTK;

/// <summary>Methods, fields and marks of a class by name.</summary>
public static class ReflectionExtension
{
    public static object InvokeByReflect(this object obj, string methodName, params object[] args)
        => obj.GetType().GetMethod(methodName)?.Invoke(obj, args);
    public static object GetFieldByReflect(this object obj, string fieldName) => obj.GetType().GetField(fieldName)?.GetValue(obj);

    public static object GetPropertyByReflect(this object obj, string propertyName, object[] index = null)
        => obj.GetType().GetProperty(propertyName)?.GetValue(obj, index);

    public static bool HasAttribute(this MemberInfo member, Type attributeType, bool inherit = false)
        => member.IsDefined(attributeType, inherit);

    public static T GetFirstAttribute<T>(this MemberInfo member, bool inherit = false) where T : Attribute
        => member.GetCustomAttributes<T>(inherit).FirstOrDefault();
}
