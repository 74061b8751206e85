namespace Engine;

/// <summary>At a time of a clip, a method of this name is called on all components of the object that plays it.</summary>
public sealed record ClipEvent(float Time, string Method, string Text = "");
