using QTK;

/// <summary>The main screen before the town.</summary>
[PrefabPath("MainUIView")]
public class MainUIViewLogic : BaseViewLogic;
