/// <summary>What a point of the ways is for.</summary>
[StandIn]
public enum MapPointType { EventPoint = 18 }
