using System.Numerics;

namespace AssetBuilder.Town;

/// <summary>A named place on the ground. Guests and staff know those that have an id; the others are for stories only.</summary>
sealed class WayPoint(string name, Vector2 place, int area)
{
    internal string Name => name;
    internal Vector2 Place => place;
    internal int Area => area;
    internal int Id;
    internal float Facing;
    /// <summary>What it is for, and for which restaurants.</summary>
    internal List<int> Kinds = [];
    internal List<ActionInfo> Actions = [];
    internal int Slot;
    /// <summary>The same for a seat, its waiter's place and its dish.</summary>
    internal int Group;
    internal readonly List<WayPoint> Next = [];

    internal Vector2 World => Ground.ToWorld(Ground.ToScreen(place));

    internal void Join(WayPoint other)
    {
        if (Next.Contains(other))
            return;
        Next.Add(other);
        other.Next.Add(this);
    }
}
