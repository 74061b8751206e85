using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>What becomes one sprite of a piece. It is drawn in the space of the whole piece.</summary>
sealed class Part(string name, Layer layer, SKPoint pivot, float foot)
{
    /// <summary>In design units of the picture.</summary>
    const float LengthWidth = 48;
    const int MostLengths = 5;

    readonly SKPictureRecorder recorder = new();
    SKCanvas canvas;
    SKPicture picture;

    /// <summary>What the game finds it by.</summary>
    internal string Name = name;
    /// <summary>Not seen until a clip shows it.</summary>
    internal bool IsHidden;
    internal Layer Layer => layer;
    /// <summary>What it grows and turns about.</summary>
    internal SKPoint Pivot => pivot;
    /// <summary>How far down the picture it meets the ground: the greater, the further in front.</summary>
    internal float Foot => foot;
    /// <summary>It stretches along u, so its right end is nearer than its left one: what stands between them needs it in lengths.</summary>
    internal bool IsLong;
    internal Part Shadow;
    /// <summary>A clip that plays all the time.</summary>
    internal string Clip;
    /// <summary>A clip that waits for a story, written "its name:the shared clip".</summary>
    internal string Cue;
    /// <summary>A component of the game that it carries.</summary>
    internal string Script;
    /// <summary>It is not seen itself: the menu's dishes roll inside its shape.</summary>
    internal bool IsCard;

    /// <summary>Its lengths from the left: from where to where beside the pivot, and how far down each meets the ground. One if it isn't long.</summary>
    internal IEnumerable<(float Left, float Right, float Foot)> Lengths
    {
        get
        {
            int half = IsLong ? MostLengths / 2 : 0;
            for (int i = -half; i <= half; i++)
                yield return (i == -half ? float.NegativeInfinity : (i - .5f) * LengthWidth, i == half ? float.PositiveInfinity : (i + .5f) * LengthWidth,
                    foot + i * LengthWidth / 2);
        }
    }

    internal bool IsEmpty => canvas is null && Shadow is null;
    internal SKCanvas Canvas => canvas ??= recorder.BeginRecording(new(-4000, -4000, 4000, 4000), true);
    /// <summary>Once this was asked for, nothing more can be drawn.</summary>
    internal SKPicture Picture => picture ??= Canvas is null ? null : recorder.EndRecording();
}
