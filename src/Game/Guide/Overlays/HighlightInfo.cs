/// <summary>Where a thing stood before a guide lifted it above the others: it goes back there.</summary>
public sealed record HighlightInfo(GuideObjectData Data, GameObject Object, Transform Parent, Vector3 originalPos, int layer, string sortingLayer,
    int siblingIndex, bool selfActive);
