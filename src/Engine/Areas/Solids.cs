using System.Numerics;

namespace Engine;

/// <summary>Asks which solids of active objects a ray or a box meets. Layers are given as a mask; as many come back as fit the caller's buffer.</summary>
public static class Solids
{
    internal static readonly List<Solid> Active = new(64);
    static readonly List<(Solid Solid, float Distance)> met = [];

    static Solids() => Frame.Resetting += Active.Clear;

    /// <summary>All that a ray goes through, the nearest first; a solid in which it begins counts too.</summary>
    public static int AlongRay(Vector3 from, Vector3 direction, int layers, Span<Solid> into, float length = float.MaxValue)
    {
        direction = Vector3.Normalize(direction);
        foreach (var solid in Active)
            if (IsOn(solid, layers) && solid.Meet(from, direction) is var far && far <= length)
                met.Add((solid, far));
        met.Sort(static (a, b) => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Solid.Number.CompareTo(b.Solid.Number));
        int count = Math.Min(met.Count, into.Length);
        for (int i = 0; i < count; i++)
            into[i] = met[i].Solid;
        met.Clear();
        return count;
    }

    /// <summary>What overlaps a turned box.</summary>
    public static int InBox(Vector3 middle, Vector3 halfSize, Quaternion turn, int layers, Span<Solid> into)
    {
        var box = new TurnedBox(middle, halfSize, turn);
        int count = 0;
        for (int i = 0; i < Active.Count && count < into.Length; i++)
            if (IsOn(Active[i], layers) && box.Overlaps(Active[i].InWorld()))
                into[count++] = Active[i];
        return count;
    }

    internal static void Add(Solid solid)
    {
        int at = Active.Count;
        while (at > 0 && Active[at - 1].Number > solid.Number)
            at--;
        Active.Insert(at, solid);
    }

    static bool IsOn(Solid solid, int layers) => (layers & 1 << solid.GameObject.Layer) != 0 && solid.Exists();
}
