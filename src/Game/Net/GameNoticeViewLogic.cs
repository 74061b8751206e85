using QTK;

/// <summary>News of the game. There are none yet.</summary>
[PrefabPath("GameNoticeView")]
public class GameNoticeViewLogic : BaseViewLogic;
