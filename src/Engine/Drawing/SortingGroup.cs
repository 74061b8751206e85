namespace Engine;

/// <summary>Everything below is drawn as one thing in the order of this layer and number, also out of a canvas.</summary>
public sealed class SortingGroup : Component
{
    internal static readonly List<SortingGroup> All = [];

    public string SortingLayer = "Default";
    public int SortingOrder;

    static SortingGroup() => Frame.Resetting += All.Clear;

    protected override void OnEnable() => All.Add(this);
    protected override void OnDisable() => All.Remove(this);
}
