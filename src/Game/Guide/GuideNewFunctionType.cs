/// <summary>
/// Gives names to the numbers that OnNewFunction casts from event data, so changing a value changes
/// which function it matches.
/// </summary>
[StandIn]
public enum GuideNewFunctionType { CosplayView = 9, NpcEmploy = 13, Map = 15, ProsperityReward = 16, SceneEvent = 19 }
