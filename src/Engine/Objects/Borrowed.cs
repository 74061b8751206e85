namespace Engine;

/// <summary>Lists lent out for the length of one operation, so that steady play allocates nothing.</summary>
public static class Borrowed<T>
{
    static readonly Stack<List<T>> free = new();

    public static List<T> Take() => free.Count > 0 ? free.Pop() : new List<T>(32);

    public static void Return(List<T> list)
    {
        list.Clear();
        free.Push(list);
    }
}
