namespace Engine;

/// <summary>A wait for the store's file: see <see cref="Store.Flush"/>.</summary>
public sealed class Flush : IPending
{
    public bool IsDone { get; private set; }
    /// <summary>False when the file did not take the changes.</summary>
    public bool IsSaved { get; private set; }

    internal void Finish(bool isSaved) => (IsDone, IsSaved) = (true, isSaved);
}
