namespace Engine;

/// <summary>Many particles at once, at a time of every run.</summary>
public readonly record struct ParticleBurst(float Time, ValueRange Count);
