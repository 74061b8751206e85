using QTK;

/// <summary>How far the player is in the challenge.</summary>
public class ChallengeLevelVO : BaseVO
{
    /// <summary>The older map, which is open for some days.</summary>
    public bool isOpen;
    /// <summary>The map in steps, which never closes.</summary>
    public bool newChallengeIsOpen;
    public long openTime = -1;
    public long lastResetTime = -1;
    /// <summary>Which map and level files are in use: 1 the older, 2 the one in steps.</summary>
    public int challengeVersion = 1;
    /// <summary>The highest step that is open.</summary>
    public int challengeStage = 1;
    /// <summary>The highest level that was won.</summary>
    public int maxChallengeLevelId;
    public int currentChallengeStage = 1;
    /// <summary>Tickets got today for videos, and for coins.</summary>
    public int adGettimes, coinGettimes;
    /// <summary>The main line's level when the arrow last pointed at the icon.</summary>
    public int LastOpenStageId;
}
