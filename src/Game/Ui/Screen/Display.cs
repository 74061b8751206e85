namespace QTK;

/// <summary>
/// The design is 640 × 1136 upright units. On a stage of another shape it is made wider or higher, never cut: that is the design screen.
/// </summary>
public static class Display
{
    /// <summary>Turns on what only a developer wants to read.</summary>
    public static bool isDebug { get => LogHelper.IsOn; set => LogHelper.IsOn = value; }
    /// <summary>The design as it was drawn.</summary>
    public static int DesignWidth, DesignHeight;
    /// <summary>The design in the shape of the stage.</summary>
    public static int DesignScreenWidth, DesignScreenHeight;
    /// <summary>The larger number of <see cref="ScreenToDesign"/>.</summary>
    public static float MaxScale;
    /// <summary>How much wider and higher than drawn. One of them is 1.</summary>
    public static Vector2 ScreenToDesign;
    /// <summary>Design units for a stage pixel.</summary>
    public static float TouchToDesign;
    /// <summary>Stage pixels.</summary>
    public static int Width, Height;
    public static float PixelsPerUnit = 1;

    static Display() => Frame.Resetting += static () =>
    {
        DesignWidth = DesignHeight = DesignScreenWidth = DesignScreenHeight = Width = Height = 0;
        (MaxScale, ScreenToDesign, TouchToDesign, PixelsPerUnit, isDebug) = (0, default, 0, 1, false);
    };

    public static void Init(int designWidth, int designHeight)
    {
        (Width, Height) = (Screen.Width, Screen.Height);
        (DesignWidth, DesignHeight) = (designWidth, designHeight);
        bool isNarrow = (float)Width / designWidth <= (float)Height / designHeight;
        DesignScreenWidth = isNarrow ? designWidth : (int)((float)Width / Height * designHeight);
        DesignScreenHeight = isNarrow ? (int)((float)Height / Width * designWidth) : designHeight;
        ScreenToDesign = new((float)DesignScreenWidth / designWidth, (float)DesignScreenHeight / designHeight);
        MaxScale = MathF.Max(ScreenToDesign.X, ScreenToDesign.Y);
        TouchToDesign = (float)DesignScreenHeight / Height;
        (UserWidget.DesginWidth, UserWidget.DesginHeight) = (designWidth / 100f, designHeight / 100f);
        (UserWidget.AdjustDesginWidth, UserWidget.AdjustDesginHeight) = (DesignScreenWidth / 100f, DesignScreenHeight / 100f);
    }

    /// <summary>Takes everything anew when the stage has got another size.</summary>
    public static void Refresh()
    {
        if ((Width, Height) == (Screen.Width, Screen.Height))
            return;
        Init(DesignWidth, DesignHeight);
        EventManager.Instance.DispatchEvent(EventManager.EVENT_DISPLAY_ALTER, null);
    }

    /// <summary>Lets a camera see the height of the design screen, 100 units to a world unit.</summary>
    public static void FixCamera(Camera camera)
    {
        if (camera.Orthographic)
            camera.OrthographicSize = DesignScreenHeight / 200f;
        else
            camera.Transform.PositionZ(-(DesignScreenHeight / (2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360))) / 100);
    }

    /// <summary>A canvas fits itself to the stage; this only takes over its scale.</summary>
    public static void FixCanvas(Canvas canvas) => PixelsPerUnit = 1 / canvas.Transform.LocalScale.X;
}
