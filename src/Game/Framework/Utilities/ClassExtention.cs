namespace QTK;

/// <summary>Plain tests for a reference. What was destroyed is not null: ask <see cref="Existence.Exists"/> whether it lives.</summary>
public static class ClassExtention
{
    public static bool IsNull<T>(this T selfObj) where T : class => selfObj is null;
    public static bool IsNotNull<T>(this T selfObj) where T : class => selfObj is not null;
}
