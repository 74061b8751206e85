[StandIn]
public enum GuideNewFunctionType { NpcEmploy = 13, Map = 15, SceneEvent = 19 }
