namespace Engine;

/// <summary>Something under a finger, and the camera that shows it there. Things of the world lie behind the interface.</summary>
public readonly record struct Hit(GameObject Object, Camera Camera, bool IsInterface);
