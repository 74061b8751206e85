using QTK;

/// <summary>Asks the player to allow notices.</summary>
[StandIn, PrefabPath("PushNoticeView")]
public sealed class PushNoticeViewLogic : BaseViewLogic;
