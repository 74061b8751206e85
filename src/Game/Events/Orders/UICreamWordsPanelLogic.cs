using QTK;

/// <summary>The letters that the dining car collects.</summary>
[StandIn]
public sealed class UICreamWordsPanelLogic : BaseViewLogic;
