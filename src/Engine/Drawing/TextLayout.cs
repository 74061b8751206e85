/*
 * Turns marked-up text into lettering ready to draw, in stages that build on each other: Shape
 * makes glyphs, Break places them along lines, Set builds blobs from the lines, and Draw paints
 * those. A later stage can be repeated without the earlier ones, which is how a text tries several
 * letter sizes after shaping once. Shape leaves the old lines standing, so Break must follow it
 * before lines are read again. Glyphs point into the plain characters and the styles by index, so
 * all three lists belong to the same Shape.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A text set letter by letter and broken into lines, in design units from its box's upper left corner, y down.</summary>
sealed class TextLayout
{
    /// <summary>
    /// From and To count glyphs, To not included. Width leaves out spaces at the end, and Size is
    /// the largest letter size in the line.
    /// </summary>
    readonly record struct Line(int From, int To, float Top, float Width, float Size);

    /// <summary>
    /// Shared by all layouts and empty between runs, so two threads must not be in Set at once.
    /// </summary>
    static readonly List<ushort> ids = [];
    static readonly List<SKPoint> places = [];

    readonly List<char> plain = [];
    readonly List<(int From, TextStyle Style)> styles = [];
    readonly List<Glyph> glyphs = [];
    readonly List<Line> lines = [];
    /// <summary>
    /// No colour means the colour that is handed to Draw.
    /// </summary>
    readonly List<(SKTextBlob Letters, Color? Color)> blobs = [];

    TextLook look;
    /// <summary>
    /// Ascent and line height are for a letter size of 1 and get multiplied by the size of each
    /// line.
    /// </summary>
    float ascent;
    float lineHeight;
    float top;
    float space;
    float share;

    /// <summary>How much smaller than the look's the letters are, to fit.</summary>
    internal float Scale { get; private set; } = 1;
    /// <summary>Characters without mark-up.</summary>
    internal int Length => plain.Count;
    internal string Plain => new(CollectionsMarshal.AsSpan(plain));
    /// <summary>The space that the lines take.</summary>
    internal Vector2 Size { get; private set; }
    /// <summary>What the letters cover, overhanging ones too, once they are set.</summary>
    internal Rect Reach { get; private set; }
    /// <summary>A word was too long for a line of its own.</summary>
    internal bool BreaksWords { get; private set; }

    internal void Shape(string text, TextLook with, bool isMarked)
    {
        // Kept by reference: a new colour, rim or shadow in the look shows at the next Draw,
        // without shaping again.
        look = with;
        Markup.Read(text, isMarked, plain, styles);
        glyphs.Clear();
        var characters = CollectionsMarshal.AsSpan(plain);
        for (int s = 0; s < styles.Count; s++)
            Shape(characters, styles[s].From, s + 1 < styles.Count ? styles[s + 1].From : plain.Count, s);
        // Lines take their height from the main font alone, so a letter borrowed from another font
        // does not push them apart.
        var main = Fonts.Main(look.Font, look.Weight);
        (ascent, lineHeight) = (main.Ascent, main.Ascent + main.Descent);
    }

    void Shape(ReadOnlySpan<char> text, int from, int to, int style)
    {
        int weight = styles[style].Style.IsBold ? Fonts.Heaviest : look.Weight;
        int start = from;
        FontFile file = null;
        for (int i = from; i < to;)
        {
            int length = i + 1 < to && char.IsSurrogatePair(text[i], text[i + 1]) ? 2 : 1;
            if (text[i] == '\n')
            {
                file?.Shape(text, start, i - start, style, glyphs);
                // A glyph without a font file stands for the line break; Break ends a line there.
                glyphs.Add(new() { Character = i, Style = style });
                (file, start) = (null, i + 1);
            }
            else if (file is null || !IsGlue(text[i]))
            {
                int character = length == 2 ? char.ConvertToUtf32(text[i], text[i + 1]) : text[i];
                // A space stays in the font of the run before it, which saves cutting the run in
                // two.
                var next = file is not null && character == ' ' ? file : Fonts.For(character, look.Font, weight);
                if (next != file)
                {
                    file?.Shape(text, start, i - start, style, glyphs);
                    (file, start) = (next, i);
                }
            }
            i += length;
        }
        file?.Shape(text, start, to - start, style, glyphs);
    }

    /// <summary>Joins the letter before it, whatever font that comes from.</summary>
    static bool IsGlue(char c) => c is '\u200D' or (>= '\uFE00' and <= '\uFE0F') or (>= '\u0300' and <= '\u036F');

    /// <summary>Breaks the text into lines.</summary>
    /// <param name="width">Where lines end; infinite where they don't.</param>
    /// <param name="size">Another letter size than the look's; marked-up sizes grow and shrink with it.</param>
    internal void Break(float width, float size)
    {
        // With a look of size 40 and a size of 30 the scale is 0.75, and letters marked up as 20
        // become 15.
        Scale = size / look.Size;
        lines.Clear();
        BreaksWords = false;
        Size = default;
        var all = CollectionsMarshal.AsSpan(glyphs);
        int from = 0;
        // The glyph after the last place where the line may break; there is none in this line
        // unless it lies beyond from.
        int gap = 0;
        float x = 0;
        for (int i = 0; i < all.Length; i++)
        {
            ref var g = ref all[i];
            if (g.File is null)
            {
                End(from, i);
                (from, gap, x) = (i + 1, i + 1, 0);
                continue;
            }
            char c = plain[g.Character];
            g.Width = g.Advance * SizeOf(g);
            // Spaces may stick out at the end. The first glyph of a line stays however wide it is,
            // or the loop would not get on.
            if (c != ' ' && i > from && x + g.Width > width + 0.01f)
            {
                BreaksWords |= gap <= from;
                // With letters 1 wide and a width of 4.5, "ab cd" overflows at d. The gap is 3, so
                // the line ends after the space and the loop goes back to lay c from 0.
                int at = gap > from ? gap : i;
                End(from, at);
                (from, gap, x) = (at, at, 0);
                i = at - 1;
                continue;
            }
            g.X = x;
            x += g.Width + look.LetterSpacing * Scale;
            if (c is ' ' or '-' or >= '\u3000' and < '\uFB00')
                gap = i + 1;
        }
        // Runs for an empty text too, so there is at least one line, which HeightOf and
        // LinesWithin rely on.
        End(from, all.Length);
    }

    void End(int from, int to)
    {
        float width = 0;
        float size = 0;
        for (int i = from; i < to; i++)
        {
            var g = glyphs[i];
            size = MathF.Max(size, SizeOf(g));
            if (plain[g.Character] != ' ')
                width = g.X + g.Width;
        }
        // An empty line has no letters to measure and takes the look's size.
        if (size == 0)
            size = look.Size * Scale;
        // Size.Y is the bottom of the line before. At size 20, line height 1.2 and spacing 1.5 the
        // first line ends at 24, and the second starts at 24 + 12 = 36.
        float top = lines.Count == 0 ? 0 : Size.Y + (look.LineSpacing - 1) * lineHeight * size;
        lines.Add(new(from, to, top, width, size));
        Size = new(MathF.Max(Size.X, width), top + lineHeight * size);
    }

    float SizeOf(in Glyph g) => styles[g.Style].Style.Size is > 0 and var own ? own * Scale : look.Size * Scale;

    /// <summary>How many lines fit into a height; the first always does.</summary>
    internal int LinesWithin(float height)
    {
        int count = lines.Count;
        while (count > 1 && lines[count - 1].Top + lineHeight * lines[count - 1].Size > height + 0.5f)
            count--;
        return count;
    }

    float HeightOf(int lineCount) => lines[lineCount - 1].Top + lineHeight * lines[lineCount - 1].Size;

    /// <summary>Makes the letters ready to draw.</summary>
    /// <param name="share">How much of the free space lies to the left of each line and above the first.</param>
    /// <param name="visible">How many characters are shown.</param>
    internal void Set(Vector2 space, Vector2 share, int lineCount, int visible)
    {
        Forget();
        // Below zero when the lines are taller than the box; centred text then sticks out equally
        // above and below.
        top = (space.Y - HeightOf(lineCount)) * share.Y;
        (this.space, this.share) = (space.X, share.X);
        float tallest = 0;
        float widest = 0;
        for (int l = 0; l < lineCount; l++)
            (tallest, widest) = (MathF.Max(tallest, lines[l].Size), MathF.Max(widest, lines[l].Width));
        var overhang = new Vector2(tallest * 0.2f);
        Reach = new(new Vector2((space.X - widest) * share.X, top) - overhang, new Vector2(widest, HeightOf(lineCount)) + 2 * overhang);
        using var builder = new SKTextBlobBuilder();
        var all = CollectionsMarshal.AsSpan(glyphs);
        Color? color = null;
        for (int l = 0; l < lineCount; l++)
        {
            var line = lines[l];
            float left = LeftOf(line);
            float baseline = top + line.Top + ascent * line.Size;
            for (int i = line.From; i < line.To; i++)
            {
                ref var g = ref all[i];
                // Positions come from Break, so hidden characters leave the shown ones where they
                // are.
                if (g.Character >= visible)
                    continue;
                var style = styles[g.Style].Style;
                if (style.Color != color)
                {
                    Finish(builder, color);
                    color = style.Color;
                }
                float size = SizeOf(g);
                ids.Add(g.Id);
                places.Add(new(left + g.X + g.Right * size, baseline - g.Up * size));
                // A run has one font file, size and slant, so it ends where the next glyph
                // differs, is hidden or belongs to another line. The test for the line's end comes
                // first and keeps i + 1 within the glyphs.
                bool isLast = i + 1 == line.To || all[i + 1].File != g.File || all[i + 1].Style != g.Style || all[i + 1].Character >= visible;
                if (!isLast)
                    continue;
                builder.AddPositionedRun(CollectionsMarshal.AsSpan(ids), g.File.At(size, style.IsSlanted), CollectionsMarshal.AsSpan(places));
                ids.Clear();
                places.Clear();
            }
        }
        Finish(builder, color);
    }

    float LeftOf(Line line) => (space - line.Width) * share;

    void Finish(SKTextBlobBuilder builder, Color? color)
    {
        // Nothing is built when no run was added, as when the very first letter has a colour of
        // its own.
        if (builder.Build() is { } letters)
            blobs.Add((letters, color));
    }

    /// <summary>Shadow, rim and letters, one over the other.</summary>
    internal void Draw(Painter painter, Color color, bool hasRim, bool hasShadow)
    {
        float rim = hasRim ? look.RimWidth * Scale : 0;
        // The shadow is as wide as the rimmed letters and fades with them: 0.5 of its own at a
        // text alpha of 0.5 gives 0.25.
        if (hasShadow)
            Draw(painter, look.ShadowOffset * Scale, look.ShadowColor.WithAlpha(look.ShadowColor.A * color.A), true, rim);
        if (rim > 0)
            Draw(painter, default, look.RimColor.WithAlpha(look.RimColor.A * color.A), true, rim);
        Draw(painter, default, color, false, 0);
    }

    void Draw(Painter painter, Vector2 at, Color color, bool isOneColor, float rim)
    {
        foreach (var (letters, own) in blobs)
            painter.Text(letters, at.X, at.Y, isOneColor || own is null ? color : own.Value, rim);
    }

    /// <summary>The space of one character, x and y of its upper left corner.</summary>
    internal Rect Space(int character)
    {
        foreach (var line in lines)
            for (int i = line.From; i < line.To; i++)
            {
                var g = glyphs[i];
                int next = i + 1 < glyphs.Count ? glyphs[i + 1].Character : plain.Count;
                // One glyph may stand for several characters: if it starts at 4 and the next at 6,
                // character 5 gets its space too. A line break is in no line and gets an empty
                // space.
                if (character >= g.Character && character < Math.Max(next, g.Character + 1))
                    return new(LeftOf(line) + g.X, top + line.Top, g.Width, lineHeight * line.Size);
            }
        return default;
    }

    /// <summary>
    /// The blobs hold native memory that this layout owns. Afterwards Draw paints nothing until Set
    /// is called again.
    /// </summary>
    internal void Forget()
    {
        foreach (var (letters, _) in blobs)
            letters.Dispose();
        blobs.Clear();
    }
}
