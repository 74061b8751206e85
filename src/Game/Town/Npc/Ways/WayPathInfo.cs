/// <summary>A route over the ways.</summary>
/// <param name="Weight">The sum of the squared lengths of its legs.</param>
/// <param name="PointIdList">Without the start, with the end.</param>
public readonly record struct WayPathInfo(float Weight, List<int> PointIdList);
