/// <summary>Lets an effect grow with a rectangle of the interface, and stay in its place on it.</summary>
public sealed class UIParticleRectTransSizeFollower : Component
{
    public enum UpdateFrequency
    {
        OnAwake,
        OnStart,
        EveryUpdate,
        /// <summary>Only when somebody calls <see cref="Refresh"/>.</summary>
        ScriptOnly,
    }

    /// <summary>How the effect was drawn for its rectangle.</summary>
    [State]
    public sealed class UISnapshot
    {
        /// <summary>From corner to corner.</summary>
        public Vector3 rectWorldDiagonal;
        public Vector3 offsetFromMiddle;
        public Vector3 transformScale;
    }

    public RectTransform targetRectTransform;
    public UpdateFrequency scaleUpdateRefresh;
    public bool updatePositionToo = true;
    /// <summary>Taken when the effect appears, unless it has one already.</summary>
    public UISnapshot dataSnapshot = new();

    Vector3 lastRectLeftBottomCorner;
    Vector3 lastRectRightTopCorner;

    protected override void OnCreate()
    {
        // A scale of zero marks a snapshot that was never taken; one that came with the effect is
        // kept.
        if (dataSnapshot.transformScale == Vector3.Zero)
            MakeRectSnapshot();
        if (scaleUpdateRefresh != UpdateFrequency.ScriptOnly)
            Refresh(false);
    }

    protected override void OnStart()
    {
        // Fits a second time, in case the rectangle has changed since OnCreate.
        if (scaleUpdateRefresh == UpdateFrequency.OnStart)
            Refresh(false);
        // Only EveryUpdate needs OnFrame. The others switch the component off, and Refresh still
        // works when called directly.
        Enabled = scaleUpdateRefresh == UpdateFrequency.EveryUpdate;
    }

    protected override void OnFrame() => Refresh(false);

    public void Refresh(bool forceRefresh)
    {
        if (!targetRectTransform.Exists())
            return;
        var (from, to) = Corners();
        // Corners that haven't moved leave the effect alone, so a change to the snapshot or to the
        // effect's own transform needs forceRefresh to show.
        if (forceRefresh || from != lastRectLeftBottomCorner || to != lastRectRightTopCorner)
            SetScaleToCorners(from, to);
    }

    public void SetScaleToCorners(Vector3 leftBottomCorner, Vector3 rightTopCorner)
    {
        (lastRectLeftBottomCorner, lastRectRightTopCorner) = (leftBottomCorner, rightTopCorner);
        var now = rightTopCorner - leftBottomCorner;
        var drawn = dataSnapshot.rectWorldDiagonal;
        // Each axis grows by itself and always from the snapshot, so repeated calls don't add up:
        // drawn 200 wide at scale 2, a rectangle now 300 wide gives 3.
        Transform.LocalScale = new Vector3(Ratio(now.X, drawn.X), Ratio(now.Y, drawn.Y), Ratio(now.Z, drawn.Z)) * dataSnapshot.transformScale;
        // The offset is added as it was taken and doesn't grow with the rectangle.
        if (updatePositionToo)
            Transform.Position = (leftBottomCorner + rightTopCorner) / 2 + dataSnapshot.offsetFromMiddle;
    }

    /// <summary>Remembers how effect and rectangle fit together now.</summary>
    public void MakeRectSnapshot()
    {
        if (!targetRectTransform.Exists())
            return;
        var (from, to) = Corners();
        // All three values must be taken together, since SetScaleToCorners combines them.
        dataSnapshot.rectWorldDiagonal = to - from;
        dataSnapshot.transformScale = Transform.LocalScale;
        dataSnapshot.offsetFromMiddle = Transform.Position - (from + to) / 2;
    }

    (Vector3 From, Vector3 To) Corners()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        targetRectTransform.GetWorldCorners(corners);
        // Opposite corners, lower left and upper right, are enough for both the diagonal and the
        // middle.
        return (corners[0], corners[2]);
    }

    /// <summary>
    /// A rectangle facing the screen has no depth, so its z would be divided by zero; 1 keeps the
    /// scale of that axis.
    /// </summary>
    static float Ratio(float now, float drawn) => drawn == 0 ? 1 : now / drawn;
}
