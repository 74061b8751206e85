using QTK;

/// <summary>The album's pages.</summary>
[StandIn]
public sealed class AlbumCollectionLogic : Component
{
    /// <returns>What takes the animated photo down and then calls back; null when there is none.</returns>
    [StandIn] public static Action<Action> CreaePhotoShowBonix(GameObject parent, string picName, ResLoader resLoader) => null;
}
