using QTK;

/// <summary>A cloud with stars that drifts over the main screen.</summary>
[StandIn, PrefabPath("StarGiftMainUICloud")]
public sealed class StarGiftMainUICloudLogic : BaseViewLogic;
