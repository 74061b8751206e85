/// <summary>
/// Names the occasions on which GuideTriggers looks for guides to play.
/// </summary>
[StandIn]
public enum GuideStartType { NewFunction = 5 }
