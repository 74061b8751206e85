/// <summary>A curve that also follows jumps in time.</summary>
public sealed class CinemaActorClipCurve : CinemaClipCurve;
