/// <summary>The column names a picture.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PictureAttribute : Attribute;
