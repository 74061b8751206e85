/// <summary>The column holds the key of a text that the player reads.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextKeyAttribute : Attribute;
