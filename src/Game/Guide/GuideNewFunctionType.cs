[StandIn]
public enum GuideNewFunctionType { Map = 15 }
