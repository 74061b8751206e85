using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>A room or a stretch of a map that opens as a whole.</summary>
/// <param name="Floor">In ground coordinates: x is u, y is v.</param>
/// <param name="UnlockNumber">The day or the prosperity level that the lock names.</param>
/// <param name="LockBefore">How far the lock hangs before the middle.</param>
sealed record Area(int Id, string Name, int Restaurant, SKRect Floor, AreaUnLockType Unlock, int UnlockNumber, int LockBefore)
{
    internal readonly List<Slot> Slots = [];

    /// <summary>It has no template of its own: the map's holds it.</summary>
    internal bool IsOpenFromStart => Unlock == AreaUnLockType.None;
}
