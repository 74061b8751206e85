/// <summary>The soft oval under an actor, one world unit wide. Actors on the plain layer have none.</summary>
public sealed class GroundShadow : Renderable
{
    const float Usual = 0.3f;

    public Sprite Sprite;

    /// <summary>Of all shadows at once.</summary>
    public static float Opacity { get; set; } = Usual;

    protected override Rect LocalBounds => new(-0.6f, -0.3f, 1.2f, 0.6f);

    static GroundShadow() => Frame.Resetting += static () => Opacity = Usual;

    protected override void Paint(Painter painter)
    {
        if (GameObject.Layer != Layers.Number(ActorLayers.Plain))
            painter.Image(Sprite, -60, -27, 120, 54, Color.White.WithAlpha(Opacity));
    }
}
