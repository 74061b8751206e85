[StandIn]
public enum GuideNewFunctionType { Map = 15, SceneEvent = 19 }
