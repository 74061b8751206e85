/// <summary>What the bubble of a town event shows.</summary>
[StandIn]
public sealed class SceneEventBubbleData;
