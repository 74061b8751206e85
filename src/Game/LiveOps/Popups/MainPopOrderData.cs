namespace QTK;

/// <summary>A place in the order of pop-ups.</summary>
/// <param name="screen">0 anywhere, 1 only at home, 2 only in the challenge.</param>
public readonly record struct MainPopOrderData(MainPopId popId, int screen)
{
    internal bool FitsScene => screen == 0 || screen == (GameConst.GAME_SCENE == GameSceneType.ChallengeScene ? 2 : 1);
}
