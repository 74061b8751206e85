using QTK;

/// <summary>The lucky wheel that a level offers.</summary>
[StandIn]
public sealed class UIGameWheelViewLogic : BaseViewLogic;
