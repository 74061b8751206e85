using QTK;

/// <summary>A plain list of the languages.</summary>
[StandIn, PrefabPath("ChooseLanguage")]
public sealed class ChooseLanguageLogic : BaseViewLogic;
