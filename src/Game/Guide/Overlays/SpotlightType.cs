/// <summary>
/// Decides the material and how SpotlightViewLogic sizes the hole.
/// </summary>
public enum SpotlightType { Circle, Rect }
