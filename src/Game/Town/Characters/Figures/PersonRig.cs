using static Skeleton;

/// <summary>
/// Draws a person from the parts on a sheet. Clips move its fields, so one set of clips serves all people, from the front and from behind.
/// Left and right are as seen, with the person facing right. Angles are degrees: 0 hangs down, more swings to the right.
/// </summary>
public sealed class PersonRig : Renderable
{
    const float BlinkSeconds = 0.13f;
    const float SyllablesPerSecond = 7;
    /// <summary>A step ahead goes down the screen by this share, or up it when seen from behind.</summary>
    const float Slope = 0.3f;

    /// <summary>The atlas of its parts.</summary>
    public string Sheet = "";
    /// <summary>How far apart shoulders and hips are, and how tall the body is, against the usual.</summary>
    public float Width = 1, Height = 1;
    /// <summary>From the ground to the top of the hair or hat, as drawn.</summary>
    public float Top = 240;

    /// <summary>Shoulder and elbow.</summary>
    public Vector2 LeftArm = new(-17, 14), RightArm = new(17, 6);
    /// <summary>Hip and knee.</summary>
    public Vector2 LeftLeg, RightLeg;
    public HandShape LeftHand, RightHand;
    /// <summary>What the right hand holds; it stays upright but for its tilt.</summary>
    [Optional] public Sprite Held;
    public float HeldTilt;
    /// <summary>The right arm passes before the body.</summary>
    public bool Reaches;
    public FaceMood Mood;
    public bool Talks;
    public float Nod, Lean, HairSway;
    /// <summary>Moves all of it; y is down.</summary>
    public Vector2 Shift;
    /// <summary>How far the chest sinks, or rises with a breath.</summary>
    public float Slump;
    /// <summary>From 0 to 1: how far the hips close up, so that both steps look alike.</summary>
    public float Narrow;
    /// <summary>From 0, standing, to 1, with the hips at the height of a seat.</summary>
    public float Seated;

    PersonSheet parts;
    Figure figure;
    /// <summary>Each blinks at a pace of their own.</summary>
    float blinkEvery;
    float age;

    /// <summary>The middle of the right hand, in world units from the feet.</summary>
    public Vector2 Palm
    {
        get
        {
            var arm = Down(RightArm.X, UpperArm) + Down(RightArm.X + RightArm.Y, Forearm + Skeleton.Palm);
            var fromHips = new Vector2(ShoulderX * Width, ShoulderY - HipY + Slump) + arm;
            var palm = Root + new Vector2(0, HipY) + Vector2.Transform(fromHips, Matrix3x2.CreateRotation(float.DegreesToRadians(Lean)));
            return palm * new Vector2(1, -1) * Size / 100;
        }
    }

    protected override Rect LocalBounds => new(-0.4f, -0.08f, 0.8f, Top * Size / 100 + 0.08f);

    public override Rect PaintReach => new(-110, -210, 220, 240);

    float Size => Height * TownScale;
    Vector2 Root => Shift + new Vector2(0, Seated * (SeatedHipY / Height - HipY));
    bool ShowsBack => figure is { ShowsBack: true };

    protected override void OnCreate()
    {
        figure = GetComponent<Figure>();
        blinkEvery = 2.8f + Sheet.Sum(letter => letter) % 17 / 10f;
    }

    protected override void OnFrame() => age += Clock.Delta;

    protected override void Paint(Painter painter)
    {
        parts ??= new(Sheet);
        // Faded part by part, arms would shine through the body.
        bool isFaded = painter.Alpha < 1;
        if (isFaded)
            painter.BeginLayer(PaintReach);
        painter.Save();
        painter.Scale(Size);
        painter.Translate(Root.X, Root.Y);
        PaintBehind(painter);
        PaintLeg(painter, ShowsBack ? -1 : 1, isFar: true);
        PaintLeg(painter, ShowsBack ? 1 : -1, isFar: false);
        PaintBefore(painter);
        painter.Restore();
        if (isFaded)
            painter.EndLayer();
    }

    void PaintBehind(Painter painter)
    {
        EnterChest(painter);
        if (ShowsBack)
            PaintArm(painter, -1, isFar: true);
        else
        {
            Enter(painter, 0, Neck, Nod + HairSway);
            Draw(painter, parts.Hair);
            painter.Restore();
        }
        // What is held before the chest is hidden by the back.
        if (ShowsBack == Reaches)
            PaintArm(painter, 1, isFar: !ShowsBack);
        painter.Restore();
    }

    void PaintBefore(Painter painter)
    {
        EnterChest(painter);
        Draw(painter, parts.Body[ShowsBack ? 1 : 0]);
        if (ShowsBack && !Reaches)
            PaintArm(painter, 1, isFar: false);
        PaintHead(painter);
        if (!ShowsBack && Reaches)
            PaintArm(painter, 1, isFar: true);
        if (!ShowsBack)
            PaintArm(painter, -1, isFar: false);
        painter.Restore();
    }

    void PaintHead(Painter painter)
    {
        Enter(painter, 0, Neck, Nod);
        Draw(painter, parts.Head[ShowsBack ? 1 : 0]);
        if (!ShowsBack)
        {
            bool blinks = Mood != FaceMood.Joy && age % blinkEvery > blinkEvery - BlinkSeconds;
            Draw(painter, parts.Eyes[(int)(blinks ? FaceMood.Content : Mood)]);
            Draw(painter, parts.Mouths[(int)MouthNow()]);
            Draw(painter, parts.Over);
        }
        painter.Restore();
    }

    FaceMood MouthNow()
    {
        if (!(Talks || figure is { IsTalking: true }) || (int)(age * SyllablesPerSecond) % 2 == 0)
            return Mood;
        return Mood switch
        {
            FaceMood.Calm or FaceMood.Content => FaceMood.Smile,
            FaceMood.Sad or FaceMood.Thinking => FaceMood.Surprised,
            FaceMood.Surprised => FaceMood.Thinking,
            _ => FaceMood.Calm,
        };
    }

    /// <param name="side">-1 is the left one, 1 the right one.</param>
    void PaintArm(Painter painter, int side, bool isFar)
    {
        var (bend, hand) = side < 0 ? (LeftArm, LeftHand) : (RightArm, RightHand);
        Enter(painter, side * ShoulderX * Width, ShoulderY, bend.X);
        Draw(painter, parts.Arm[isFar ? 1 : 0]);
        Move(painter, 0, UpperArm, bend.Y);
        Draw(painter, parts.Forearm[isFar ? 1 : 0]);
        painter.Translate(0, Forearm);
        if (side > 0 && Held is not null)
        {
            Enter(painter, 0, Skeleton.Palm, HeldTilt - bend.X - bend.Y + Lean);
            Draw(painter, Held);
            painter.Restore();
        }
        // Hands at rest have their thumbs towards the body.
        painter.Flip(side > 0 && hand == HandShape.Rest, false);
        Draw(painter, parts.Hands[(int)hand]);
        painter.Restore();
    }

    void PaintLeg(Painter painter, int side, bool isFar)
    {
        // A seated thigh lies along the ground, and so points up the screen when seen from behind.
        var bend = (side < 0 ? LeftLeg : RightLeg) + Seated * (ShowsBack ? 30 : -6) * new Vector2(1, -1);
        float ahead = Down(bend.X, Thigh).X + Down(bend.X + bend.Y, Shin).X;
        Enter(painter, side * HipX * Width * (1 - Narrow), HipY + (isFar ? -3 : 2) + ahead * (ShowsBack ? -Slope : Slope) * (1 - Seated), bend.X);
        Draw(painter, parts.Thigh[isFar ? 1 : 0]);
        // The seat is drawn before whoever sits on it, so it can't hide the feet that are beyond it.
        if (!ShowsBack || Seated < 0.8f)
        {
            Move(painter, 0, Thigh, bend.Y);
            Draw(painter, parts.Shin[isFar ? 1 : 0]);
            Move(painter, 0, Shin, -(bend.X + bend.Y) / 2);
            Draw(painter, parts.Foot[ShowsBack ? 1 : 0]);
        }
        painter.Restore();
    }

    /// <summary>All above the hips leans and breathes together.</summary>
    void EnterChest(Painter painter)
    {
        Enter(painter, 0, HipY, -Lean);
        painter.Translate(0, Slump - HipY);
    }

    static void Enter(Painter painter, float x, float y, float swing)
    {
        painter.Save();
        Move(painter, x, y, swing);
    }

    static void Move(Painter painter, float x, float y, float swing)
    {
        painter.Translate(x, y);
        painter.Rotate(-swing);
    }

    static void Draw(Painter painter, Sprite part)
        => painter.Image(part, -part.Size.X * part.Pivot.X, -part.Size.Y * (1 - part.Pivot.Y), part.Size.X, part.Size.Y, Color.White);

    static Vector2 Down(float swing, float length)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(swing));
        return new Vector2(sin, cos) * length;
    }
}
