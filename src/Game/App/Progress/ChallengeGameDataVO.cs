namespace QTK;

/// <summary>How far the player is in the challenge.</summary>
public class ChallengeGameDataVO : GameDataVO;
