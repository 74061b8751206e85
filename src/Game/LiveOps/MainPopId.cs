/*
 * Tells which screen a MainPopCheckData asks for; None is 0, so an unset popId means no screen.
 */
namespace QTK;

[StandIn]
public enum MainPopId { None, BOOMING = 11, FBBindFail = 22 }
