using QTK;

/// <summary>The home screen of the package that has levels only. This package has a restaurant.</summary>
[PrefabPath("UIMain")]
public class UILevelMainLogic : BaseViewLogic;
