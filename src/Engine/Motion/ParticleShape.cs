namespace Engine;

/// <summary>Where particles come from and which way they go. Its size is the whole width and height in design units.</summary>
public enum ParticleShape
{
    /// <summary>From one point in all directions.</summary>
    Point,
    /// <summary>From anywhere in a disc, outwards.</summary>
    Circle,
    /// <summary>From the edge of a disc, outwards.</summary>
    Ring,
    /// <summary>From anywhere in a rectangle, upwards.</summary>
    Box,
    /// <summary>From a level line, upwards.</summary>
    Line,
    /// <summary>From a level line, upwards and apart: the outermost go as far sideways as the spread says.</summary>
    Cone,
}
