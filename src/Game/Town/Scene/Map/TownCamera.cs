/// <summary>Walks over the town's map. The town is a single picture so far.</summary>
public sealed class TownCamera : Component
{
    /// <summary>Brings whoever matters most at the moment into the middle.</summary>
    public static void FocusToCharacter() { }

    [StandIn] public void SetCameraScale(float scale) { }
}
