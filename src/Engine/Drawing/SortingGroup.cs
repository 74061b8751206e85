namespace Engine;

/// <summary>Everything below is drawn as one thing in the order of this layer and number.</summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer = "Default";
    public int SortingOrder;
}
