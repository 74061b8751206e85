/*
 * Tells whether a class or struct implements T; for an interface type the answer is false.
 */
namespace QTK;

public static class OOPExtension
{
    public static bool ImplementsInterface<T>(this Type type) => !type.IsInterface && type.GetInterfaces().Contains(typeof(T));
    public static bool ImplementsInterface<T>(this object obj) => obj.GetType().ImplementsInterface<T>();
}
