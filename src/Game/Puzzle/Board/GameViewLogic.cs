using QTK;

/// <summary>The level on the screen. Opened with the number of its stage.</summary>
[PrefabPath("GameView")]
public class GameViewLogic : BaseViewLogic;
