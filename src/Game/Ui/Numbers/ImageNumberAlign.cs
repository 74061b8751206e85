/// <summary>On which side of its place a number lies.</summary>
public enum ImageNumberAlign
{
    ALIGN_CENTER,
    /// <summary>To the left: it ends there.</summary>
    ALIGN_LEFT,
    /// <summary>To the right: it begins there.</summary>
    ALIGN_RIGHT,
}
