/// <summary>The object layers of the town, and the sorting layer of what floats over it.</summary>
public static class TownLayers
{
    /// <summary>Locks, bubbles and countdowns are drawn on this sorting layer, over everything that stands.</summary>
    public const string Overlay = "UI";

    /// <summary>What the town's camera shows, and what can be tapped. Layer 18 is for what a guide lifts out of the town.</summary>
    public const int Shown = 1 << Things | 1 << People | 1 << 12 | 1 << 18;
    public const int Tapped = 1 << Things | 1 << 18;

    const int Things = 8;
    const int People = 11;

    public static void Name()
    {
        Layers.Name(Things, TownSlotManager.TownViewLayer);
        Layers.Name(People, ActorLayers.Shaded);
        Layers.Sort("Default", Overlay);
    }
}
