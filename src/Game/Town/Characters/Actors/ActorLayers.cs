using QTK;

/// <summary>An actor's layer says whether it has a shadow.</summary>
public static class ActorLayers
{
    public const string Shaded = "Character";
    public const string Plain = "TownView";

    public static void SetShaded(Component actor) => Tools.changeLayer(actor.Transform, Shaded, Plain);
    public static void SetPlain(Component actor) => Tools.changeLayer(actor.Transform, Plain);
}
