/// <summary>A route, and how many of its points somebody holds.</summary>
public readonly record struct SelectWayPathInfo(WayPathInfo PathInfo, int BusyPointNum);
