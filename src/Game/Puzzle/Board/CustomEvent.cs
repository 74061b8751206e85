/// <summary>The level's own notices. Board, play screen and level states know each other only through these.</summary>
public class CustomEvent
{
    public enum EventTypeVal
    {
        /// <summary>Another board has become the current one.</summary>
        GAMEUIVIEW_UPDATE = 0,
        /// <summary>A word was swiped. With a TouchWordVo.</summary>
        ADDWORDTOGAME = 1,
        /// <summary>A new word was found. With the wheel letters' indices.</summary>
        RIGHTWORD = 2,
        /// <summary>With whether the combo can be recovered.</summary>
        UPDATE_COMBOBTN = 3,
        /// <summary>With the combo as it is shown.</summary>
        BiggestCombo = 4,
        /// <summary>With whether the rocket can be pressed.</summary>
        UPDATE_FINGERBTN = 5,
        UPDATE_ADITEM = 6,
        /// <summary>The player recovers his combo.</summary>
        CLICK_COMBOBTN = 7,
        /// <summary>A letter with an item was found. With its GameLetterElement.</summary>
        ELEMENTCOLLECTION = 8,
        /// <summary>Reveal a letter of the shortest word. With 1.</summary>
        ON_CLICK_TIP = 9,
        /// <summary>Reveal letters. With their number.</summary>
        ON_CLICK_LIGHTNING = 10,
        /// <summary>Let the player pick a cell. With whether a video paid for it.</summary>
        ON_CLICK_FINGER = 11,
        /// <summary>Nobody sends or hears this.</summary>
        ON_CLICK_EXTRA = 12,
        /// <summary>Nobody sends or hears this.</summary>
        Get_GLOD = 13,
        INIT_COMBO_VIEW = 14,
        UPDATE_COMBO_VIEW = 15,
        /// <summary>Nobody sends or hears this.</summary>
        ResumeCombo = 16,
        /// <summary>Show a combo. With its count.</summary>
        UPDATE_COMBO_TIPS = 17,
        /// <summary>The combo is full. With its GamePlayCsvData.</summary>
        COMBO_FINISH = 18,
        /// <summary>Nobody sends this. With a ComboRewardVo to be paid.</summary>
        COMBO_ADD_REWARD = 19,
        /// <summary>Nobody sends or hears this.</summary>
        ComboBox_AddItem = 20,
        ComboBox_Open = 21,
        /// <summary>The level is left.</summary>
        CLOSE_GAME = 22,
        /// <summary>With true when something opens over the level, false when it closes.</summary>
        BAN_OPERTION = 23,
        /// <summary>Nobody sends or hears this.</summary>
        GLOD_WORD_LETTER_SUCCESS = 24,
        /// <summary>Nobody sends or hears this.</summary>
        ELEMENT_COLLECTION = 25,
        /// <summary>A slot is built. With the id of the task that counted for it.</summary>
        SLOT_BUILD_STATUS_UPDATE = 26,
        /// <summary>With the number of the look.</summary>
        COSPLAY_PREVIEW = 27,
        /// <summary>With an object[]: whether the cell is in sight, and the cell.</summary>
        COSPLAY_ITEMSCAL = 28,
        /// <summary>Nobody hears this.</summary>
        COSPLAY_PREVIEW_OVER = 29,
        COSPLAY_REWARD_DATA_CHANGE = 30,
        /// <summary>With the id of the slot that was pressed.</summary>
        COSPLAY_CHOSE_SWITCH = 31,
        /// <summary>A word was swiped. With a TouchWordVo. Nobody hears this.</summary>
        CheckWordAlpha = 32,
        /// <summary>Nobody sends or hears this.</summary>
        SetWordAlpha = 33,
        /// <summary>With the words that stand now and didn't before, as a list.</summary>
        OnAddWordToPlane = 34,
        /// <summary>The letters sink away.</summary>
        PlayLevelEndAnim = 35,
        /// <summary>Nobody sends this. With a Texture.</summary>
        ShowCubeMap = 36,
        /// <summary>Nobody sends or hears this.</summary>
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
        /// <summary>With the number of boards.</summary>
        ShowFanMap = 44,
        /// <summary>With the blade's index.</summary>
        ShowFanTile = 45,
        /// <summary>With the seconds that the turn takes, as an int.</summary>
        UIFanRotate = 46,
        /// <summary>With the blade's index.</summary>
        ShowOneFanTile = 47,
        FinishOneFanTile = 48,
        /// <summary>With the blade's index.</summary>
        SetTargetFan = 49,
        ShowCurLevelInfo = 50,
        /// <summary>Letters leave the wheel. With a LetterFly2PlaneData.</summary>
        UILetterFly2PlaneLetter = 51,
        /// <summary>The word was found before.</summary>
        PlayExistWordAni = 52,
        /// <summary>A wrong word. With how many there were since the last hint at the props.</summary>
        PlayErrorWordAni = 53,
        /// <summary>Nobody sends or hears this.</summary>
        FillTargetLetter = 54,
        /// <summary>With the GeneralLetters to fill, as a list.</summary>
        FillGroupLetters = 55,
        /// <summary>Nobody sends or hears this.</summary>
        SingleLevelWelcome = 56,
        /// <summary>An item of the goal panel looks for its letters. With its UICollectItem.</summary>
        FlyCollectItemToLetter = 57,
        PlayUIExitAnim = 58,
        UpdateUICollectItem = 59,
        ClearComboBar = 60,
        DogComboFinish = 61,
        /// <summary>With the coins' GameObjects, as a list.</summary>
        BoxFlyItem2Letter = 62,
        AwakeDog = 63,
        /// <summary>Nobody sends this.</summary>
        InitViewLogic = 64,
        /// <summary>The player may begin. With nothing, or a StateType that nobody reads.</summary>
        SwitchGameState = 65,
        /// <summary>The play screen stands; the board's letters may rise.</summary>
        LettersMove2Game = 66,
        /// <summary>The board stands; the goals may be shown.</summary>
        ShowUISlider = 67,
        /// <summary>Letters have landed, or a prop was touched.</summary>
        UnScheduleLastWord = 68,
        /// <summary>With the cell's place in the world.</summary>
        FlyRocketToLetter = 69,
        /// <summary>The rocket has arrived. With the cell's ConfigData.</summary>
        LetterPlayRocketFx = 70,
        /// <summary>Nobody sends this.</summary>
        ShakeTishiBtn = 71,
        /// <summary>With the RectTransforms of the cells that lightning strikes, as a list.</summary>
        ShowLaserFx = 72,
        /// <summary>Nobody sends or hears this.</summary>
        BoxFlyItem2Coin = 73,
        /// <summary>With the dog's next StateType.</summary>
        ChangeDogAnim = 74,
        /// <summary>A cell has its letter.</summary>
        OnFillLetter = 75,
        FinishNormalCombo = 76,
        /// <summary>With the id of the slot that is built, or null: each looks for itself.</summary>
        DestoryQuickBuildComplete = 77,
        /// <summary>The picker of looks opens. With false.</summary>
        OpenCoplayViewBack = 78,
        /// <summary>The picker of looks opens. With false. Nobody hears this.</summary>
        CloseCoplayViewBack = 79,
        CloseTaskView = 80,
        /// <summary>With the GeneralLetter.</summary>
        RefreshLetterAlpha = 81,
        CheckCreateComboWord = 82,
        /// <summary>With whether the gallery of looks is shown.</summary>
        ShowCosplayView = 83,
        /// <summary>A word was found that can be looked up.</summary>
        SHOWWordDictionary = 84,
        /// <summary>With a PlayKeyFxData.</summary>
        PlayKeyFx = 85,
        ExchangeUpdateView = 86,
        /// <summary>Nobody sends or hears this.</summary>
        Slot_UnLock = 87,
        /// <summary>Nobody sends or hears this.</summary>
        Update_CosplayBtn_RedPoint = 88,
        /// <summary>With a constant of MapMainUIButtonLogic.</summary>
        Open_TownMapBtn = 89,
        /// <summary>A letter was found that an event collects. With its index in creamLetters.</summary>
        UploadCollectLetter = 90,
        /// <summary>With the cell's GameObject.</summary>
        ShowCreamCollectLetterFx = 91,
        /// <summary>Nobody sends or hears this.</summary>
        FadeoutGameMusic = 92,
        SLOTCOSPLAY_TOTASK = 93,
        /// <summary>A look was put on. With an ItemRewardVO that names it.</summary>
        UpdateActiveCosplayState = 94,
        /// <summary>With whether a cube's other boards show.</summary>
        CheckHidePlane = 95,
        /// <summary>With 0.</summary>
        ExchangePreviewCloseMainActivity = 96,
        /// <summary>With 0.</summary>
        MoneyForSkinPreviewCloseMainUI = 97,
        ShowGameWheel = 98,
        /// <summary>The lucky wheel has brought a prop, and it is used at once. With its id.</summary>
        WheelUseItem = 99,
        /// <summary>With the prop's id.</summary>
        RefreshTimeLimitedProps = 100,
        /// <summary>Nobody sends or hears this.</summary>
        HideFingerUICloseBtn = 101,
        /// <summary>Nobody hears this.</summary>
        AutoEnterLevel = 102,
        AutoPressLighting = 103,
        /// <summary>Nobody sends or hears this.</summary>
        RobotGoToNextLevel = 104,
        /// <summary>With an EasterRewardItemUpdateData.</summary>
        EasterMainUIRewardUpdate = 105,
        UpdateChallengeStep = 106,
        UpdateChallengeScore = 107,
        PlayChallengeScoreAnim = 108,
        /// <summary>Place an item. With its ElementInfoVo.</summary>
        CreateChallengeItem = 109,
        /// <summary>Nobody hears this.</summary>
        OnFillOneWord = 110,
        /// <summary>Nobody sends or hears this.</summary>
        ShowChallengeBubbleAnim = 111,
        OnChallengeItemFly2Letter = 112,
        OnChallengeScoreFly = 113,
        OnChallengeJumpCookbookRefresh = 114,
        OnRefreshCookbookBubble = 115,
        /// <summary>The hint's light uncovers a letter. With its GeneralLetter.</summary>
        FlyLightToLetter = 116,
    }
}
