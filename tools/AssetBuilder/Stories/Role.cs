using System.Numerics;

namespace AssetBuilder.Stories;

/// <summary>Somebody in a story, as far as it has been read.</summary>
sealed class Role(ICharacterItem row)
{
    internal readonly ICharacterItem Row = row;
    /// <summary>The spot that he stands on or next to; null while he is not in the scene.</summary>
    internal string Spot;
    internal Vector2 Place;
    /// <summary>He speaks from elsewhere.</summary>
    internal bool IsVoice;
    /// <summary>He keeps up an action or strolls: talking doesn't move him.</summary>
    internal bool IsBusy;
    /// <summary>How many times he has been told to stroll.</summary>
    internal int Strolls;
    /// <summary>He was told where to look.</summary>
    internal bool HasFacing;

    internal int Id => Row.id;
    internal string Name => Row.chaName;
    internal bool IsHeroine => Id is QZStoryManager.StoryHeroine or QZStoryManager.TownHeroine;
}
