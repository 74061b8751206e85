/*
 * Begin fixes both ends of the way, then Show puts the target on the straight line between them
 * and adds the height of the hop.
 */
using System.Numerics;

namespace Engine;

/// <summary>Hops to a place: straight across, up and down in one or more arcs.</summary>
sealed class JumpTween(Transform target, Vector3 end, float power, int count, bool isLocal, double seconds) : Tween(seconds)
{
    Vector3 from, to;

    Vector3 Place
    {
        get => isLocal ? target.LocalPosition : target.Position;
        set
        {
            if (isLocal)
                target.LocalPosition = value;
            else
                target.Position = value;
        }
    }

    protected override void Begin()
    {
        from = Place;
        to = IsRelative ? from + end : end;
    }

    protected override void Show(float share, int run)
    {
        // The share within the present arc: with two arcs, 0.75 gives 0.5, where 4 * 0.5 * 0.5
        // lifts by the full power.
        float hop = share * count % 1;
        var place = Vector3.Lerp(from, to, Loop == Loop.Incremental ? share + run : share);
        Place = place + new Vector3(0, 4 * power * hop * (1 - hop), 0);
    }
}
