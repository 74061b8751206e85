using QTK;

/// <summary>Says that there is a new version, and thanks for it. No version has followed the first yet.</summary>
[PrefabPath("VersionUpdateView")]
public class VersionUpdateViewLogic : BaseViewLogic;
