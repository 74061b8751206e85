/*
 * Creates a value type without arguments, and gives null for reference types.
 */
namespace QTK;

public static class TypeEx
{
    public static object DefaultForType(this Type targetType) => targetType.IsValueType ? Activator.CreateInstance(targetType) : null;
}
