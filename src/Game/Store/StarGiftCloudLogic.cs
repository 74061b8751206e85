using QTK;

/// <summary>A cloud with stars over the task list.</summary>
[StandIn, PrefabPath("StarGiftCloud")]
public sealed class StarGiftCloudLogic : BaseViewLogic;
