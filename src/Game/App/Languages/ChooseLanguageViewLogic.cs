using QTK;

/// <summary>Lets the player choose a language.</summary>
[StandIn, PrefabPath("ChooseLanguageView")]
public sealed class ChooseLanguageViewLogic : BaseViewLogic;
