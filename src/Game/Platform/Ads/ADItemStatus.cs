/// <summary>The prop that a level offers for watching a video.</summary>
public enum ADItemStatus
{
    None,
    Lightning,
    Finger,
    Hint,
    /// <summary>Taken in this level.</summary>
    Done,
}
