namespace Engine;

/// <summary>A public field that a view may leave empty, or that only code sets.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute : Attribute;
