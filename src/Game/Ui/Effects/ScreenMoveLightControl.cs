/// <summary>The same for a light that crosses the whole screen.</summary>
public sealed class ScreenMoveLightControl : MoveLightControl4;
