namespace Engine;

/// <summary>What a clip does at its end. Tables write these numbers.</summary>
public enum WrapMode
{
    /// <summary>As the clip itself says.</summary>
    Default = 0,
    Once = 1,
    Loop = 2,
    PingPong = 4,
    /// <summary>Stays on its last pose and counts as playing.</summary>
    ClampForever = 8,
}
