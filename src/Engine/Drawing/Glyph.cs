namespace Engine;

/// <summary>A drawn letter of a text. Lengths are shares of the letter size until it has its place.</summary>
struct Glyph
{
    /// <summary>Null for a line break.</summary>
    internal FontFile File;
    internal ushort Id;
    /// <summary>Which character of the text it stands for.</summary>
    internal int Character;
    internal int Style;
    internal float Advance;
    internal float Right;
    internal float Up;
    /// <summary>Its place in design units.</summary>
    internal float X;
    internal float Width;
}
