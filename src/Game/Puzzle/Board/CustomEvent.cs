/// <summary>The level's own notices. Board, play screen and level states know each other only through these.</summary>
public class CustomEvent
{
    public enum EventTypeVal
    {
        /// <summary>Another board has become the current one.</summary>
        GAMEUIVIEW_UPDATE = 0,
        /// <summary>A word was swiped; with a TouchWordVo.</summary>
        ADDWORDTOGAME = 1,
        /// <summary>A new word was found; with the wheel letters' indices.</summary>
        RIGHTWORD = 2,
        /// <summary>Whether the combo can be recovered.</summary>
        UPDATE_COMBOBTN = 3,
        /// <summary>With the combo as it is shown.</summary>
        BiggestCombo = 4,
        UPDATE_FINGERBTN = 5,
        UPDATE_ADITEM = 6,
        /// <summary>The player recovers his combo.</summary>
        CLICK_COMBOBTN = 7,
        /// <summary>A letter with an item was found; with its GameLetterElement.</summary>
        ELEMENTCOLLECTION = 8,
        /// <summary>Reveal a letter of the shortest word.</summary>
        ON_CLICK_TIP = 9,
        /// <summary>Reveal letters; with their number.</summary>
        ON_CLICK_LIGHTNING = 10,
        /// <summary>Let the player pick a cell; with whether a video paid for it.</summary>
        ON_CLICK_FINGER = 11,
        ON_CLICK_EXTRA = 12,
        Get_GLOD = 13,
        INIT_COMBO_VIEW = 14,
        UPDATE_COMBO_VIEW = 15,
        ResumeCombo = 16,
        /// <summary>Show a combo; with its count.</summary>
        UPDATE_COMBO_TIPS = 17,
        /// <summary>The combo is full; with its GamePlayCsvData.</summary>
        COMBO_FINISH = 18,
        COMBO_ADD_REWARD = 19,
        ComboBox_AddItem = 20,
        ComboBox_Open = 21,
        /// <summary>The level is left.</summary>
        CLOSE_GAME = 22,
        /// <summary>With true when something opens over the level, false when it closes.</summary>
        BAN_OPERTION = 23,
        GLOD_WORD_LETTER_SUCCESS = 24,
        ELEMENT_COLLECTION = 25,
        SLOT_BUILD_STATUS_UPDATE = 26,
        COSPLAY_PREVIEW = 27,
        COSPLAY_ITEMSCAL = 28,
        COSPLAY_PREVIEW_OVER = 29,
        COSPLAY_REWARD_DATA_CHANGE = 30,
        COSPLAY_CHOSE_SWITCH = 31,
        CheckWordAlpha = 32,
        SetWordAlpha = 33,
        OnAddWordToPlane = 34,
        /// <summary>The letters sink away.</summary>
        PlayLevelEndAnim = 35,
        ShowCubeMap = 36,
        OnUILoaded = 37,
        /// <summary>No button of the level answers until UnLockUI.</summary>
        LockUI = 38,
        UnLockUI = 39,
        /// <summary>The board is solved.</summary>
        LevelWin = 40,
        /// <summary>The level data has another current board.</summary>
        SwitchPlane = 41,
        SwitchPanel_UIAnimatin = 42,
        ShowLevelText = 43,
        ShowFanMap = 44,
        ShowFanTile = 45,
        UIFanRotate = 46,
        ShowOneFanTile = 47,
        FinishOneFanTile = 48,
        SetTargetFan = 49,
        ShowCurLevelInfo = 50,
        /// <summary>Letters leave the wheel; with a LetterFly2PlaneData.</summary>
        UILetterFly2PlaneLetter = 51,
        /// <summary>The word was found before.</summary>
        PlayExistWordAni = 52,
        /// <summary>A wrong word; with how many there were since the last hint at the props.</summary>
        PlayErrorWordAni = 53,
        FillTargetLetter = 54,
        /// <summary>Fill these GeneralLetter cells.</summary>
        FillGroupLetters = 55,
        SingleLevelWelcome = 56,
        /// <summary>An item of the goal panel looks for its letters; with its UICollectItem.</summary>
        FlyCollectItemToLetter = 57,
        PlayUIExitAnim = 58,
        UpdateUICollectItem = 59,
        ClearComboBar = 60,
        DogComboFinish = 61,
        BoxFlyItem2Letter = 62,
        AwakeDog = 63,
        InitViewLogic = 64,
        /// <summary>The player may begin.</summary>
        SwitchGameState = 65,
        /// <summary>The play screen stands; the board's letters may rise.</summary>
        LettersMove2Game = 66,
        /// <summary>The board stands; the goals may be shown.</summary>
        ShowUISlider = 67,
        /// <summary>Letters have landed, or a prop was touched.</summary>
        UnScheduleLastWord = 68,
        FlyRocketToLetter = 69,
        LetterPlayRocketFx = 70,
        ShakeTishiBtn = 71,
        ShowLaserFx = 72,
        BoxFlyItem2Coin = 73,
        ChangeDogAnim = 74,
        /// <summary>A cell has its letter.</summary>
        OnFillLetter = 75,
        FinishNormalCombo = 76,
        DestoryQuickBuildComplete = 77,
        OpenCoplayViewBack = 78,
        CloseCoplayViewBack = 79,
        CloseTaskView = 80,
        RefreshLetterAlpha = 81,
        CheckCreateComboWord = 82,
        ShowCosplayView = 83,
        /// <summary>A word was found that can be looked up.</summary>
        SHOWWordDictionary = 84,
        PlayKeyFx = 85,
        ExchangeUpdateView = 86,
        Slot_UnLock = 87,
        Update_CosplayBtn_RedPoint = 88,
        Open_TownMapBtn = 89,
        UploadCollectLetter = 90,
        ShowCreamCollectLetterFx = 91,
        FadeoutGameMusic = 92,
        SLOTCOSPLAY_TOTASK = 93,
        UpdateActiveCosplayState = 94,
        CheckHidePlane = 95,
        ExchangePreviewCloseMainActivity = 96,
        MoneyForSkinPreviewCloseMainUI = 97,
        ShowGameWheel = 98,
        WheelUseItem = 99,
        RefreshTimeLimitedProps = 100,
        HideFingerUICloseBtn = 101,
        AutoEnterLevel = 102,
        AutoPressLighting = 103,
        RobotGoToNextLevel = 104,
        EasterMainUIRewardUpdate = 105,
        UpdateChallengeStep = 106,
        UpdateChallengeScore = 107,
        PlayChallengeScoreAnim = 108,
        /// <summary>Place this ElementInfoVo.</summary>
        CreateChallengeItem = 109,
        OnFillOneWord = 110,
        ShowChallengeBubbleAnim = 111,
        OnChallengeItemFly2Letter = 112,
        OnChallengeScoreFly = 113,
        OnChallengeJumpCookbookRefresh = 114,
        OnRefreshCookbookBubble = 115,
        /// <summary>The hint's light uncovers this GeneralLetter.</summary>
        FlyLightToLetter = 116,
    }
}
