/*
 * Keeps the event and offer icons of the main screen in step with their features.
 * CheckRightTopPopShow goes through the types and hands them to UpdateMainUIButton, which asks
 * IsMainButtonOpen, lets ShowMainUIButton make, move or hide the icon, and then has the icon's own
 * logic look at its feature. The name of a MainUIButtonType carries two things: its ending chooses
 * the column, and the rest names the template. Its number gives the position among the siblings.
 * Icons are made only while m_SubVisible is set; afterwards they stay in systemButtonMap and are
 * reused, parked under cacheObjectParent while closed.
 */
using QTK;
using static MainUIButtonType;

// The icons of events and offers in their columns. An icon exists from the first time that its feature is open.
public sealed partial class MainUIViewLogic
{
    /// <summary>
    /// The piggy bank is left out on purpose: CheckRightTopPopShow updates it separately, and only
    /// for local calls. A new type needs an entry here as well as an arm in IsMainButtonOpen, or it
    /// isn't refreshed.
    /// </summary>
    static readonly MainUIButtonType[] refreshed =
    [
        HotUpdate_position_Right, MonthCardViewIcon_Right, FurnitureGiftIconUIView_Right, EasterGiftIconUIView_Right, MailBtn_position_Right,
        PuzzlePassIcon_Left, OperatorRankingIconUIView_Left, MoneyForSkinIconUIView_Left, WheelPosition_Left, RankingIconUIView_Left,
        EasterPreheatIconUIView_Left, ExchangeIconView_Left, WeekendGoLevelIcon_Left, DiningCarIconView_Left, ChristmasIconView_Left,
        NewYearShowIconView_Left, ChristmasGiftIconView_Right, EasterIconUIView_Left, TakeawayIconUIView_Left, GiftIntegrationIconUIView_Right,
        NoAdsLimitedGiftIcon_Right, RichmanIconUIView_Left, CommonGiftIconUIView_Right, CommonGiftIconUIView1_Right, CommonGiftIconUIView2_Right,
        CommonGiftIconUIView3_Right, ChallengeLevelIconView_Left, BigEventIconUIView_Fixed, UIMainMapBtn_Fixed, FacebookFansBtn_Fixed,
        ChallengeIconUIView_Fixed,
    ];

    /// <summary>New content can be fetched.</summary>
    public static bool isShowHotUpdateUI;

    public RectTransform LeftLayouParent, RightLayouParent;
    /// <summary>How high the left column stands with and without energy on the top bar.</summary>
    public RectTransform IconLeftOpen, IconLeftClose;
    /// <summary>Places outside the columns, each named after the icon that it is for.</summary>
    [Optional] public List<Transform> fixedButtonParentList = [];

    /// <summary>
    /// Holds one icon per type from the moment it is made. Hiding doesn't remove the entry, so a
    /// key here means that the icon exists, not that it is in sight.
    /// </summary>
    [NotCopied] public Dictionary<MainUIButtonType, GameObject> systemButtonMap = [];

    /// <summary>
    /// Static values outlive a single instance of the screen, so they go back to their starting
    /// values when the frame resets.
    /// </summary>
    static MainUIViewLogic() => Frame.Resetting += static () => (isShowHotUpdateUI, toTaskType) = (false, 0);

    /// <summary>Makes an icon, once.</summary>
    /// <returns>Whether it is there.</returns>
    public bool LoadMainUIButton(MainUIButtonType type)
    {
        if (systemButtonMap.ContainsKey(type))
            return true;
        string name = TemplateOf(type);
        // Without a template nothing enters the map, so the next update tries again and logs
        // again.
        if (Load<GameObject>(name) is not { } template)
        {
            Logger.Error($"The main screen's icon {name} has no template.");
            return false;
        }
        var icon = Instantiate(template, GetMainUIButtonParent(type)).Name(name);
        // The icon is entered before its logic is looked up. One without a MainUIButtonLogic is
        // therefore still kept and shown; it merely gets no loader and no init.
        systemButtonMap[type] = icon;
        // The loader has to be there before init runs, which UpdateMainUIButton calls only after
        // this method has succeeded.
        if (LogicOf(type, icon) is { } logic)
            logic.loader = resLoader;
        Place(type, icon);
        return true;
    }

    /// <summary>
    /// The first place whose name contains the given one wins, so no place's name should contain
    /// that of another icon. Gives null when none matches.
    /// </summary>
    public Transform GetFixedButtonParent(string name) => fixedButtonParentList.Find(parent => parent.Name.Contains(name));

    /// <summary>
    /// MonthCardViewIcon_Right goes to the right column. BigEventIconUIView_Fixed has neither
    /// column ending, so its place is the one in fixedButtonParentList whose name contains
    /// "BigEventIconUIView".
    /// </summary>
    public Transform GetMainUIButtonParent(MainUIButtonType type) => type.ToString() switch
    {
        var name when name.EndsWith("_Right") => RightLayouParent,
        var name when name.EndsWith("_Left") => LeftLayouParent,
        _ => GetFixedButtonParent(TemplateOf(type)),
    };

    /// <returns>False when the icon should be there and isn't: it is made when the buttons are in sight.</returns>
    public bool ShowMainUIButton(MainUIButtonType type, bool show)
    {
        if (!show)
        {
            // A closed icon that was never made needs no work, and counts as success. One that
            // exists leaves its column, so that it takes up no position among the icons still
            // there.
            if (systemButtonMap.TryGetValue(type, out var open))
            {
                open.Transform.SetParent(cacheObjectParent.Transform, false);
                open.SetActive(false);
            }
            return true;
        }
        // The order of the tests matters: an existing icon is shown even while the buttons are out
        // of sight, but a missing one is not made then. The false result makes UpdateMainUIButton
        // skip init.
        if (!systemButtonMap.ContainsKey(type) && (!m_SubVisible || !LoadMainUIButton(type)))
            return false;
        var icon = systemButtonMap[type];
        // An icon that was hidden still hangs under cacheObjectParent and has to be brought back
        // to its column, with its scale reset.
        if (icon.Transform.Parent != GetMainUIButtonParent(type))
        {
            icon.Transform.SetParent(GetMainUIButtonParent(type), false);
            icon.Transform.LocalScaleIdentity();
        }
        // Moving between parents loses the position among the siblings, so it is set again at each
        // showing.
        Place(type, icon);
        icon.SetActive(true);
        return true;
    }

    /// <summary>
    /// During a story the models aren't even asked, and everything counts as closed. So does a type
    /// without an arm of its own. The two Christmas icons share one condition: either the preheat
    /// or the event itself is enough.
    /// </summary>
    public bool IsMainButtonOpen(MainUIButtonType type) => !IsStorying && type switch
    {
        PuzzlePassIcon_Left => Player.puzzlePassModel.GetCountDownTime(ActivityStatus.DEFAULE_PARAM) > 0,
        OperatorRankingIconUIView_Left => Player.operatorRankingModel.JudgeOperatorRankingSysIsOpen(),
        MoneyForSkinIconUIView_Left => Player.moneyForSkinModel.CheckOpen(),
        WheelPosition_Left => Player.wheelModel.judgeWheelIsOpen(),
        RankingIconUIView_Left => Player.rankingModel.judgeRankingIsOpen(),
        EasterPreheatIconUIView_Left => Player.easterPreheatModel.judgeRankingIsOpen(),
        ExchangeIconView_Left => Player.exchangeModel.CheckOpen(),
        WeekendGoLevelIcon_Left => Player.weekendGoLevelModel.GetCurActivitySection() != 0,
        DiningCarIconView_Left => Player.diningCarModel.CheckOpen(),
        ChristmasIconView_Left or ChristmasGiftIconView_Right => Player.christmasPreheatModel.CheckOpen() || Player.christmasModel.CheckOpen(),
        NewYearShowIconView_Left => Player.newYearModel.JudgeNewYearSysOpen(ActivityStatus.DEFAULE_PARAM, true),
        EasterIconUIView_Left => Player.commonEasterConversionModel.CheckOpen(),
        TakeawayIconUIView_Left => Player.takeawayModel.CheckOpen(),
        ChallengeLevelIconView_Left => Player.challengeLevelModel.judgeChallengeLevelOpen(),
        RichmanIconUIView_Left => Player.richmanModel.CheckOpen(),
        MonthCardViewIcon_Right => Player.monthCardModel.JudgeMonthCardSysOpen(),
        PiggyBankIconUIView_Right => Player.piggyBankModel.judgePiggyBankOpen(),
        HotUpdate_position_Right => isShowHotUpdateUI,
        FurnitureGiftIconUIView_Right => Player.furnitureModel.JudgeFurnitureSysIsOpen(),
        EasterGiftIconUIView_Right => Player.commonEasterConversionModel.CheckGiftOpen(),
        MailBtn_position_Right => Player.mailModel.HasMail(),
        CommonGiftIconUIView2_Right => Player.commonPropGiftModel.JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM),
        BigEventIconUIView_Fixed => Player.sceneEventModel.CurSceneEventRestID > 0,
        UIMainMapBtn_Fixed => Player.townModel.IsUnLockMapByTownID(2),
        ChallengeIconUIView_Fixed => Player.challengeLevelModel.ChallengeLevelIsOpen(),
        GiftIntegrationIconUIView_Right => Player.giftIntegrationModel.CheckGiftIntegrationOpen(),
        NoAdsLimitedGiftIcon_Right => Player.userADDataModel.CanShowLimitedNoAdsIcon(),
        _ => false,
    };

    public void UpdateMainUIButton(MainUIButtonType type)
    {
        bool isOpen = IsMainButtonOpen(type);
        // Both tests are needed: ShowMainUIButton also returns true after hiding, when the map may
        // hold no icon for the type.
        if (ShowMainUIButton(type, isOpen) && isOpen)
            LogicOf(type, systemButtonMap[type])?.init();
        // The town is told whether the feature is open, even if its icon could not be made yet.
        TownMapCtrl.Instance.AddOpenActivity(type, isOpen);
    }

    /// <summary>Looks at all features anew.</summary>
    /// <param name="isLocal">False when only the server has spoken: the piggy bank isn't its business.</param>
    public void CheckRightTopPopShow(bool isLocal)
    {
        if (isLocal)
            UpdateMainUIButton(PiggyBankIconUIView_Right);
        foreach (var type in refreshed)
            UpdateMainUIButton(type);
        NpcEmployBtnPosition.SetSelfActive(CanHire);
        _UpdatePlayGameExchangeIcon();
    }

    /// <param name="val">Whether energy takes its place on the top bar.</param>
    void EventSideIconAlign(int tag, object val)
    {
        bool isOpen = val is true;
        // The height comes from one of the two markers, and the right column follows 7 above it.
        // With a marker at Y -200 the left column stands at -200 and the right one at -193.
        // Anything but true in val counts as no energy.
        var left = LeftLayouParent.AnchoredPosition = new(isOpen ? 55 : 54, (isOpen ? IconLeftOpen : IconLeftClose).AnchoredPosition.Y);
        RightLayouParent.AnchoredPosition = new(-55, left.Y + 7);
    }

    void Place(MainUIButtonType type, GameObject icon)
    {
        var place = icon.Transform;
        if (type == UIMainMapBtn_Fixed)
            place.LocalEulerAngles = new(0, 0, 90);
        // The enum's number is used directly as the sibling index, so renumbering MainUIButtonType
        // rearranges the icons. The index is written only when it differs.
        if (place.SiblingIndex != (int)type)
            place.SiblingIndex = (int)type;
    }

    /// <summary>
    /// WheelPosition_Left becomes "WheelPosition", and HotUpdate_position_Right becomes
    /// "HotUpdate_position". The endings are removed wherever they occur, so a type's name must not
    /// contain one of them in its middle.
    /// </summary>
    static string TemplateOf(MainUIButtonType type) => type.ToString().Replace("_Left", "").Replace("_Right", "").Replace("_Fixed", "");

    /// <summary>
    /// May return null after logging, so callers have to check the result. Asking for the base
    /// class also finds the logic that a feature derives from it.
    /// </summary>
    static MainUIButtonLogic LogicOf(MainUIButtonType type, GameObject icon)
    {
        if (icon.GetComponent<MainUIButtonLogic>() is { } logic)
            return logic;
        Logger.Error($"主界面按钮[{type}]没有MainUIButtonLogic控件");
        return null;
    }
}
