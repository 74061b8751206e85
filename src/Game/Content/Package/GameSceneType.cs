/// <summary>
/// Which levels are on screen; a reset chooses MainScene, not None.
/// </summary>
public enum GameSceneType { None, MainScene, ChallengeScene }
