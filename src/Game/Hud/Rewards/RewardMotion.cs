using System.Collections;
using QTK;

/// <summary>How rewards move on their way, and how the place that gets them answers.</summary>
public static class RewardMotion
{
    /// <summary>Whatever is hit wobbles.</summary>
    public static readonly KeyValuePair<Vector3, float>[] kvpPropBtn =
        [Step(1.1f, 0.9f, 0.2f), Step(0.9f, 1.1f, 0.1f), Step(1.05f, 0.95f, 0.15f), Step(0.98f, 1.02f, 0.15f), Step(1, 1, 0.1f)];

    /// <summary>What flies swells, then vanishes into its target.</summary>
    public static readonly KeyValuePair<Vector3, float>[] kvpPropMove = [Step(1.2f, 1.2f, 0.5f), Step(0.5f, 0.5f, 0.2f), Step(0, 0, 0.1f)];

    /// <summary>One after another, the things play <see cref="kvpPropMove"/> and show their trails.</summary>
    public static IEnumerator SequenceScalAnim(List<Transform> list)
    {
        foreach (var thing in list)
        {
            yield return Wait.Seconds(0.1f);
            if (!thing.Exists())
                continue;
            ComponentUtil.SequenceScalAnim(thing, kvpPropMove);
            thing.FindChildRecursion("Sign_tuowei").SetSelfActive(true);
        }
    }

    /// <summary>A cell jumps from a point of the world to where it stands now, and grows on the way.</summary>
    /// <param name="power">How high, in design units.</param>
    public static void JumpIn(Transform cell, Vector3 from, float power)
    {
        var place = cell.LocalPosition;
        cell.Position = from;
        cell.LocalJumpTo(place, power, 1, 0.5).SetEase(Ease.InOutSine);
        cell.ScaleTo(1, 0.3);
    }

    static KeyValuePair<Vector3, float> Step(float x, float y, float seconds) => new(new(x, y, 1), seconds);
}
