namespace QTK;

[StandIn]
public enum MainPopId { None, BOOMING = 11 }
