/*
 * Builds the art of one person from the words and values of a line, in two parts, Body and Arms,
 * between which Photo paints other things. Both pass through Leaning and Whole, so they share one
 * tilt and size and meet at the shoulders. Limbs are nested: a joint's first number turns the
 * whole limb, its second only the part below the knee or elbow.
 */
using System.Numerics;
using AssetBuilder.People;
using AssetBuilder.Town;
using static AssetBuilder.People.Pen;

namespace AssetBuilder.Photos;

/// <summary>A whole person in the pose that a line asks for, with the neck at 0. The arms come apart, so that they can lie on a table.</summary>
sealed class Sitter(Person p, Statement line)
{
    readonly Limbs limbs = new(p, isFar: false, isFlat: true);
    readonly double width = Limbs.WidthOf(p);

    internal string Body()
    {
        bool isBack = line.Says("back");
        string shadow = line.Says("seated") ? "" : Glow(4, 0, 56, 15, "#4a2030", 0.4);
        string head = isBack ? Faces.Back(p) : Faces.Whole(p, line.Choice("mood", FaceMood.Smile));
        return Whole(shadow + Leg(1, "rleg") + Leg(-1, "lleg") + Leaning(OnNeck(Hairdos.Hanging(p)) + Outfits.Torso(p, isBack) + OnNeck(head)));
    }

    internal string Arms() => Whole(Leaning(Arm(1, "right", "rhand", line["holds"]) + Arm(-1, "left", "lhand", line["lholds"])));

    string Whole(string art) => At(0, -Skeleton.Neck * p.Height, art, p.Height);

    /// <summary>
    /// Moves the hip to 0, turns, and moves it back, so the upper body tilts about the hip. The
    /// legs are left out of this and stay put.
    /// </summary>
    string Leaning(string art) => At(0, Skeleton.HipY, At(0, -Skeleton.HipY, art), turn: line.Number("lean"));

    string OnNeck(string art) => At(0, Skeleton.Neck, At(0, -Skeleton.Skull, art), Skeleton.HeadSize((float)p.Height), -line.Number("nod"));

    string Leg(int side, string joint)
    {
        // Seated, the thigh turns by -72 and the shin by 72 within it, which adds up to 0: the
        // shin hangs straight down.
        var bend = line.Pair(joint, line.Says("seated") ? new(72, -72) : new Vector2(side, 0));
        var leg = new Limbs(p, isFar: side > 0);
        string shin = At(0, Skeleton.Thigh, leg.Shin() + At(0, Skeleton.Shin, leg.Shoe(false)), turn: -bend.Y);
        return At(side * Skeleton.HipX * width, Skeleton.HipY, leg.Thigh() + shin, turn: -bend.X);
    }

    string Arm(int side, string joint, string handJoint, string thing)
    {
        var bend = line.Pair(joint, new(17 * side, 6));
        var shape = line.Choice(handJoint, thing is null ? HandShape.Rest : HandShape.Fist);
        string held = thing is null ? "" : HeldThings.All.GetValueOrDefault(thing) ?? throw line.Fault($"'{thing}' is no thing to hold");
        // The arm's two turns are taken back for the held thing, so a bent arm doesn't tip it:
        // with 17 and 6 it turns by -17 - 6 + 23 = 0. It comes before the hand, whose fingers then
        // cover it.
        string hand = At(0, Skeleton.Palm, held, turn: bend.X + bend.Y) + At(0, 0, limbs.Hand(shape), wide: shape == HandShape.Open ? side : -side);
        string forearm = At(0, Skeleton.UpperArm, limbs.Forearm() + At(0, Skeleton.Forearm, hand), turn: -bend.Y);
        return At(side * Skeleton.ShoulderX * width, Skeleton.ShoulderY, Soft(limbs.UpperArm() + forearm, 2), turn: -bend.X);
    }
}
