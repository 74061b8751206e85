/// <summary>The town's camera as stories move it.</summary>
[StandIn]
public sealed class StoryCamera : Component;
