/*
 * Gives the full name of a type argument, namespace included.
 */
namespace QTK;

public static class GenericExtention
{
    public static string GetTypeName<T>() => typeof(T).FullName;
}
