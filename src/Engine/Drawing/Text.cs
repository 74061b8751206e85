using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Lettering on a rectangle. Sizes are right on the line after a change. Colours, sizes, bold and slanted letters can be marked up:
/// <c>Win &lt;color=#E64D35&gt;&lt;size=40&gt;3&lt;/size&gt; stars&lt;/color&gt;</c>.
/// </summary>
public class Text : Graphic, IFlowing
{
    /// <summary>A text that has changed in more frames in a row than this is no longer cached as a picture, until it stays the same.</summary>
    const int MostPictures = 3;

    static readonly TextLayout scratch = new();

    [State] string value = "";
    [State] string key;
    [State] TextLook look = new();
    [State] TextAlign align = TextAlign.MiddleCenter;
    [State] bool wraps = true;
    [State] bool cuts;
    [State] bool isMarked = true;
    [State] bool fits;
    [State] float smallest = 10;
    [State] bool hasRim = true;
    [State] bool hasShadow = true;
    [State] int visible = int.MaxValue;

    readonly TextLayout layout = new();
    // The stages of the layout that are up to date: letters shaped, lines broken, glyphs placed.
    bool isShaped;
    bool isBroken;
    bool isSet;
    Vector2 brokenFor;
    Vector2 preferred;
    bool isMeasured;

    SKImage picture;
    float pictureScale;
    SKPoint pictureCorner;
    bool isPictured;
    bool isChanged;
    int changes;
    SKMatrix lastPlace;

    /// <summary>Raised when the text may need another space.</summary>
    public event Action LayoutChanged;

    public string Value
    {
        get => value;
        set
        {
            key = null;
            Write(value);
        }
    }

    /// <summary>Shows the text of a key in the player's language, and follows a change of language until another <see cref="Value"/> is set.</summary>
    public string Key
    {
        get => key;
        set
        {
            key = value;
            Write(ViewValues.TextOf(key) ?? key);
        }
    }

    /// <summary>All that makes up the lettering. The text takes a copy, which the properties below change.</summary>
    public TextLook Look
    {
        get => look;
        set
        {
            look = value.Copy();
            Reshape();
        }
    }

    public string Font { get => look.Font; set => Change(ref look.Font, value); }
    public int Weight { get => look.Weight; set => Change(ref look.Weight, value); }
    public float FontSize { get => look.Size; set => Change(ref look.Size, value); }
    public float LetterSpacing { get => look.LetterSpacing; set => Change(ref look.LetterSpacing, value); }
    public float LineSpacing { get => look.LineSpacing; set => Change(ref look.LineSpacing, value); }

    public override Color Color
    {
        get => look.Color;
        set
        {
            if (look.Color.WithAlpha(value.A) != value)
                Repaint();
            look.Color = value;
        }
    }

    /// <summary>Whether the rim is drawn; its width and colour stay.</summary>
    public bool HasRim { get => hasRim; set => Repaint(ref hasRim, value); }
    /// <summary>The width of the rim's line; half of it shows around the letters.</summary>
    public float RimWidth { get => look.RimWidth; set => Repaint(ref look.RimWidth, value); }
    public Color RimColor { get => look.RimColor; set => Repaint(ref look.RimColor, value); }
    public bool HasShadow { get => hasShadow; set => Repaint(ref hasShadow, value); }
    /// <summary>To the right and down.</summary>
    public Vector2 ShadowOffset { get => look.ShadowOffset; set => Repaint(ref look.ShadowOffset, value); }
    public Color ShadowColor { get => look.ShadowColor; set => Repaint(ref look.ShadowColor, value); }

    public TextAlign Align { get => align; set => Rebreak(ref align, value); }
    /// <summary>Goes on in a new line where the rectangle ends.</summary>
    public bool Wraps { get => wraps; set => Rebreak(ref wraps, value); }
    /// <summary>Leaves out lines that the rectangle has no room for.</summary>
    public bool CutsOff { get => cuts; set => Rebreak(ref cuts, value); }
    /// <summary>Makes the letters smaller until the text fits, down to <see cref="SmallestSize"/>.</summary>
    public bool ShrinksToFit { get => fits; set => Rebreak(ref fits, value); }
    public float SmallestSize { get => smallest; set => Rebreak(ref smallest, value); }

    /// <summary>Whether some font has this letter.</summary>
    public bool CanShow(char letter) => Fonts.For(letter, look.Font, look.Weight).Has(letter);

    /// <summary>Whether the text is read for mark-up.</summary>
    public bool IsMarkedUp { get => isMarked; set => Change(ref isMarked, value); }

    /// <summary>How many characters are shown, without mark-up: for text that is typed. Lines stay where they are.</summary>
    public int VisibleCharacters
    {
        get => visible;
        set
        {
            if (visible == value)
                return;
            visible = value;
            isSet = false;
            Repaint();
        }
    }

    /// <summary>Characters without mark-up.</summary>
    public int CharacterCount
    {
        get
        {
            Shape();
            return layout.Length;
        }
    }

    /// <summary>The text without its mark-up, character by character as <see cref="CharacterRect"/> counts them.</summary>
    public string ShownText
    {
        get
        {
            Shape();
            return layout.Plain;
        }
    }

    /// <summary>The width without line breaks.</summary>
    public float PreferredWidth => Preferred.X;
    /// <summary>The height at the present width.</summary>
    public float PreferredHeight => wraps ? Measure(value, RectTransform.Width).Y : Preferred.Y;
    public override Vector2 PreferredSize => Preferred;

    Vector2 Preferred
    {
        get
        {
            if (!isMeasured)
                preferred = Measure(value);
            isMeasured = true;
            return preferred;
        }
    }

    /// <summary>The space that any text would take in this lettering, broken at a width or not at all.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity)
    {
        scratch.Shape(text ?? "", look, isMarked);
        scratch.Break(width, look.Size);
        return scratch.Size;
    }

    /// <summary>The space of one character in the rectangle's own space, counted without mark-up.</summary>
    public Rect CharacterRect(int index)
    {
        Arrange();
        var space = layout.Space(index);
        var r = RectTransform.Rect;
        return new(r.XMin + space.X, r.YMax - space.YMax, space.Width, space.Height);
    }

    public override void SetNativeSize() => RectTransform.SetSize(Preferred);

    protected override void OnDisable() => ForgetPicture();

    protected override void OnDestroy() => layout.Forget();

    protected internal override void Paint(Painter painter)
    {
        if (value.Length == 0)
            return;
        Arrange();
        bool isStill = painter.Settle(ref lastPlace);
        bool wantsPicture = hasRim && look.RimWidth > 0;
        if (wantsPicture && (!painter.Sees(Reach()) || DrawPicture(painter, isStill)))
            return;
        if (!isStill)
            painter.Glide();
        // A fading text fades as one thing: its shadow must not shine through the letters.
        bool isSheer = painter.Alpha * look.Color.A < 1 && (wantsPicture || HasSeenShadow);
        if (isSheer)
            painter.BeginLayer(Reach());
        Draw(painter);
        if (isSheer)
            painter.EndLayer();
    }

    /// <summary>Letters with a rim take four times as long as their picture. While they change from frame to frame no picture is worth making.</summary>
    bool DrawPicture(Painter painter, bool isStill)
    {
        float scale = painter.PixelScale;
        changes = isChanged ? changes + 1 : 0;
        isChanged = false;
        bool fits = isPictured && (scale == pictureScale || !isStill && scale > pictureScale / 3 && scale < pictureScale * 1.5f);
        if (!fits && (changes > MostPictures || isPictured && !isStill || !TakePicture(isStill ? scale : MathF.Max(scale, Canvas.ScaleFactor))))
            return false;
        painter.Picture(picture, pictureCorner.X, pictureCorner.Y, pictureScale, Color.White.WithAlpha(look.Color.A));
        return true;
    }

    bool TakePicture(float scale)
    {
        var reach = Reach();
        var area = SKRectI.Ceiling(new SKRect(reach.X * scale, reach.Y * scale, reach.XMax * scale, reach.YMax * scale), true);
        if (area.Width > Offscreen.Largest || area.Height > Offscreen.Largest || area.Width < 1)
            return false;
        picture?.Dispose();
        Draw(Offscreen.Begin(area.Width, area.Height, scale, -area.Left, -area.Top), true);
        picture = Offscreen.End();
        (pictureScale, pictureCorner, isPictured) = (scale, new(area.Left, area.Top), true);
        return true;
    }

    void Draw(Painter painter, bool isOpaque = false)
        => layout.Draw(painter, isOpaque ? look.Color.WithAlpha(1) : look.Color, hasRim, HasSeenShadow);

    bool HasSeenShadow => hasShadow && look.ShadowOffset != Vector2.Zero && look.ShadowColor.A > 0;

    public override Rect PaintReach
    {
        get
        {
            Arrange();
            return Reach();
        }
    }

    Rect Reach()
    {
        var letters = layout.Reach;
        float rim = hasRim ? look.RimWidth / 2 + 1 : 1;
        var shadow = hasShadow ? look.ShadowOffset : default;
        var min = letters.Min - new Vector2(rim) + Vector2.Min(shadow, default);
        var max = letters.Max + new Vector2(rim) + Vector2.Max(shadow, default);
        return Rect.Between(min, max);
    }

    void Shape()
    {
        if (isShaped)
            return;
        layout.Shape(value, look, isMarked);
        isShaped = true;
    }

    /// <summary>Brings the letters to where they belong, as far as something has changed.</summary>
    void Arrange()
    {
        Shape();
        var space = RectTransform.Size;
        if (!isBroken || space != brokenFor)
        {
            Break(space);
            (isBroken, brokenFor, isSet) = (true, space, false);
        }
        if (isSet)
            return;
        int lines = layout.LinesWithin(cuts ? space.Y : float.PositiveInfinity);
        layout.Set(space, align.Share(), lines, visible);
        isSet = true;
        Repaint();
    }

    void Break(Vector2 space)
    {
        float width = wraps ? space.X : float.PositiveInfinity;
        layout.Break(width, look.Size);
        if (!fits || Fits(space))
            return;
        float low = smallest;
        float high = look.Size;
        while (high - low > 0.5f)
        {
            float middle = (low + high) / 2;
            layout.Break(width, middle);
            if (Fits(space))
                low = middle;
            else
                high = middle;
        }
        layout.Break(width, low);
    }

    bool Fits(Vector2 space) => layout.Size.X <= space.X + 0.5f && layout.Size.Y <= space.Y + 0.5f && !layout.BreaksWords;

    void Change<T>(ref T field, T to)
    {
        if (EqualityComparer<T>.Default.Equals(field, to))
            return;
        field = to;
        Reshape();
    }

    void Rebreak<T>(ref T field, T to)
    {
        field = to;
        isBroken = false;
    }

    void Repaint<T>(ref T field, T to)
    {
        if (EqualityComparer<T>.Default.Equals(field, to))
            return;
        field = to;
        Repaint();
    }

    void Write(string text)
    {
        if (value == text)
            return;
        value = text ?? "";
        Reshape();
    }

    void Reshape()
    {
        (isShaped, isBroken, isMeasured) = (false, false, false);
        LayoutChanged?.Invoke();
    }

    void Repaint() => (isPictured, isChanged) = (false, true);

    void ForgetPicture()
    {
        picture?.Dispose();
        (picture, isPictured, changes) = (null, false, 0);
    }
}
