namespace Engine;

/// <summary>
/// Marks a private field as part of a component's state: copies take it over. Public fields always are.
/// On a plain class it says that copies get an instance of their own, with references re-pointed, where else it would be shared.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class StateAttribute : Attribute;

/// <summary>A public field that belongs to one living object only: copies start with its default.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
