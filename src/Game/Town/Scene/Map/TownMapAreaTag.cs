/// <summary>Stands in for an area of the map, and goes when that opens.</summary>
public sealed class TownMapAreaTag : Component
{
    public MapPartName MapPartName;
}
