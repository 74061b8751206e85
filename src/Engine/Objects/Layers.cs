namespace Engine;

/// <summary>Names of the numbered object layers and of the sorting layers.</summary>
public static class Layers
{
    static readonly string[] names = new string[32];
    static readonly List<string> sorting = ["Default"];

    public static void Name(int layer, string name) => names[layer] = name;

    /// <summary>The number of a named layer, -1 when no layer has that name.</summary>
    public static int Number(string name) => Array.IndexOf(names, name);

    public static int Mask(params ReadOnlySpan<string> layers)
    {
        int mask = 0;
        foreach (var name in layers)
            if (Number(name) is >= 0 and var n)
                mask |= 1 << n;
        return mask;
    }

    /// <summary>Sorting layers from back to front; "Default" comes first.</summary>
    public static void Sort(params ReadOnlySpan<string> order)
    {
        sorting.Clear();
        sorting.AddRange(order);
    }

    public static int SortingValue(string name) => Math.Max(0, sorting.IndexOf(name));
}
