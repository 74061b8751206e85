using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>People to the waist, with a gesture for each mood, and their heads in rounds for lists.</summary>
static class Portraits
{
    /// <summary>Shoulder and elbow of each arm as in the clips, and its hand.</summary>
    /// <param name="Reaches">The right arm passes before the body.</param>
    sealed record Gesture(Vector2 Left, HandShape LeftHand, Vector2 Right, HandShape RightHand, double Nod, bool Reaches = false);

    internal static readonly SKRect Frame = new(0, 0, 540, 560), Round = new(0, 0, 120, 120);
    internal static readonly FaceMood[] Moods = [FaceMood.Smile, FaceMood.Joy, FaceMood.Surprised, FaceMood.Sad, FaceMood.Determined];

    /// <summary>Portraits are large and soft: fewer pixels than elsewhere will do.</summary>
    const float PortraitScale = 1.5f, RoundScale = 2;
    const double Enlarged = 2.25, HeadSize = 0.84, Cut = -40;
    const string Disc = "M60 7a53 53 0 1 0 .01 0Z";

    static readonly Vector2 onHip = new(-46, 92);

    static readonly Dictionary<FaceMood, Gesture> gestures = new()
    {
        [FaceMood.Smile] = new(onHip, HandShape.Fist, new(34, 122), HandShape.Open, 4),
        [FaceMood.Joy] = new(new(2, 128), HandShape.Fist, new(2, -136), HandShape.Fist, 7, Reaches: true),
        [FaceMood.Surprised] = new(new(-24, -132), HandShape.Open, new(26, 128), HandShape.Open, 1),
        [FaceMood.Sad] = new(new(-6, 62), HandShape.Rest, new(6, -60), HandShape.Rest, -7, Reaches: true),
        [FaceMood.Determined] = new(onHip, HandShape.Fist, new(24, 112), HandShape.Fist, -2),
    };

    internal static void Add(Person p, Easel easel)
    {
        foreach (var mood in p.Speaks ? Moods : [FaceMood.Smile])
            AddPortrait(p.Name, mood, Sheet(Frame, Sitter(p, mood)), easel);
        string head = At(0, -Skeleton.Skull, Hairdos.Hanging(p)) + At(0, -Skeleton.Neck, Outfits.Torso(p, false))
            + At(0, -Skeleton.Skull, Faces.Whole(p, FaceMood.Smile));
        AddRounds(p.Name, p.Disc, art => Sheet(Round, art), At(60, 98, head, 0.66), easel);
    }

    /// <summary>Each in an atlas of its own, so that only those that are shown are in memory.</summary>
    internal static void AddPortrait(string name, FaceMood mood, XElement drawing, Easel easel)
    {
        string picture = $"portrait_{name}_{mood}".ToLowerInvariant();
        drawing.SetAttributeValue("data-smooth", "");
        easel.Add(picture, picture, drawing, PortraitScale);
    }

    /// <summary>The head alone, and the same head on its disc: either may be shown without the other.</summary>
    internal static void AddRounds(string name, string colour, Func<string, XElement> sheet, string head, Easel easel)
    {
        string disc = Oval(60, 62, 58, 58, "#b9733d") + Oval(60, 59, 58, 58, Cream) + Fill(Disc, Ramp(colour, Tone(colour, 0.55)));
        easel.Add("heads_" + name, "head_" + name, sheet(Inside(Disc, head)), RoundScale);
        easel.Add("heads_" + name, $"head_{name}_bg", sheet(disc + Inside(Disc, head)), RoundScale);
    }

    static string Sitter(Person p, FaceMood mood)
    {
        var gesture = gestures[mood];
        // A child is smaller under a head of the same size; a tall hat leaves no room for anybody to be taller.
        double height = Math.Min(1, Math.Pow(p.Height, 0.6)), size = HeadSize / height;
        string right = Arm(p, 1, gesture.Right, gesture.RightHand, mood == FaceMood.Determined ? p.Tool : null);
        var limbs = new Limbs(p, isFar: false);
        string legs = p.Skirt ? "" : string.Concat(new[] { 1, -1 }.Select(side => At(side * Skeleton.HipX * Limbs.WidthOf(p), Skeleton.HipY, limbs.Thigh())));
        string art = OnNeck(Hairdos.Hanging(p)) + (gesture.Reaches ? "" : right) + legs + Outfits.Torso(p, false) + OnNeck(Faces.Whole(p, mood))
            + (gesture.Reaches ? right : "") + Arm(p, -1, gesture.Left, gesture.LeftHand, null);
        return At(Frame.MidX, Frame.Bottom - Cut * Enlarged * height, art, Enlarged * height);

        string OnNeck(string part) => At(0, Skeleton.Neck, At(0, -Skeleton.Skull * size, part, size), turn: -gesture.Nod);
    }

    static string Arm(Person p, int side, Vector2 bend, HandShape shape, string tool)
    {
        var limbs = new Limbs(p, isFar: false, isFlat: true);
        bool isThumbLeft = side > 0 ? shape != HandShape.Open : shape == HandShape.Open;
        string held = tool is null ? "" : At(0, Skeleton.Palm, HeldThings.All[tool], turn: bend.X + bend.Y);
        string hand = At(0, Skeleton.Forearm, held + At(0, 0, limbs.Hand(shape), wide: isThumbLeft ? -1 : 1));
        string arm = limbs.UpperArm() + At(0, Skeleton.UpperArm, limbs.Forearm() + hand, turn: -bend.Y);
        return At(side * Skeleton.ShoulderX * Limbs.WidthOf(p), Skeleton.ShoulderY, Soft(arm, 2), turn: -bend.X);
    }
}
