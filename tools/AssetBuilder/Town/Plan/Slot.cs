using System.Numerics;

namespace AssetBuilder.Town;

/// <summary>A place on a map that shows one look of its piece at a time.</summary>
/// <param name="Day">When the story builds it; prices and prosperity grow with it.</param>
sealed record Slot(int Id, string Name, string Piece, Vector2 Place, ITownSlotType Type, int Handler, int Day)
{
    /// <summary>Its tables with two chairs each: where they stand in the slot, and along which way the chairs lie.</summary>
    internal readonly List<(Vector2 Offset, Vector2 Along)> Tables = [];

    internal string Theme => $"slot_{Piece}_";

    /// <summary>What covers a whole room doesn't bounce under a tap.</summary>
    internal bool IsBackdrop => Type is ITownSlotType.Floor or ITownSlotType.Wall or ITownSlotType.FlowerBed;
}
