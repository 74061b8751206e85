/// <summary>What it takes to put a lifted thing back.</summary>
public sealed record HighlightInfo(GuideObjectData Data, GameObject Object, Transform Parent, Vector3 originalPos, int layer, string sortingLayer,
    int siblingIndex, bool selfActive);
