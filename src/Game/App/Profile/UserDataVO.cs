using QTK;

/// <summary>Who the player is and how far the first steps are done. Saved whole: names and order are part of the save.</summary>
public sealed class UserDataVO : BaseVO
{
    public string userId = "";
    public string userName = "";
    public int characterID;
    public string petName = "";
    public bool isVibrate;
    public bool isADRemoved;
    public bool isPurchased;
    /// <summary>The player still has to get the first items.</summary>
    public bool isFirstEnterGame;
    /// <summary>The story of the start has been told.</summary>
    public bool isFinishEnterGame;
    /// <summary>The game begins with a level instead of the town.</summary>
    public bool isPlayFirstStory = true;
    /// <summary>The main screen has not been seen yet.</summary>
    public bool isFirstEnterMain = true;
    public bool isSecondEnterGame;
    /// <summary>The game clock's second of the first start; 0 before it.</summary>
    public long lastRegisterTime;
    public long lastOnlineTime;
    /// <summary>The last day that was counted as one on which the game was started.</summary>
    public long TodayFirstLaunchTimestamp;
    public long LaunchDayCount;
    public bool isOpenStarBox;
    public bool isOpenThemeChip;
    public bool isOpenAI;
    public bool isNoticeReward;
    public bool isRated;
    public int openRateLevel = -9999;
    public int openExchangeLevel = -9999;
    /// <summary>A day, such as 20250131, and the levels won on it.</summary>
    public List<int> todayPassLevelNum = [];
    public string hotRewardVersion = "";
    public string gameInstallVersion = "";
    /// <summary>The new version whose news the player has not seen yet.</summary>
    public string gameNoticeVersion = "";
    public long exchangeSign;
    /// <summary>The game clock's millisecond at which today's energy counts began.</summary>
    public long energyRecoverySign;
    public int energyRecoveryNum;
    public int energyBuyNum;
    /// <summary>The game has become newer, and its present waits.</summary>
    public bool isVersionUpdate;
    public int curTownMapID = 1;
    public bool fbFansClaim;
    /// <summary>The game has named the dog, and the player has not been asked since.</summary>
    public bool isPetNameDrawn;
}
