using QTK;

/// <summary>More tickets.</summary>
[StandIn, PrefabPath("ChallengeTicketBuyView")]
public sealed class ChallengeTicketBuyViewLogic : BaseViewLogic;
