[StandIn]
public enum GuideNewFunctionType { CosplayView = 9, NpcEmploy = 13, Map = 15, SceneEvent = 19 }
