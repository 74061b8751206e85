namespace QTK;

[StandIn]
public enum MainPopId { None, BOOMING = 11, FBBindFail = 22 }
public enum MainPopId { None, RATE = 5, FBBindFail = 22, FBLoginView }
