namespace Engine;

/// <summary>Which other clips stop when one is played.</summary>
public enum PlayMode
{
    StopSameLayer = 0,
    StopAll = 4,
}
