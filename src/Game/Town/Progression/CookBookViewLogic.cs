using QTK;

/// <summary>The recipe book.</summary>
[StandIn, PrefabPath("CookBookView")]
public sealed class CookBookViewLogic : BaseViewLogic;
