/*
 * Ties the notices of the level and of the user's data to the handlers of this screen.
 * InitListener registers them through Hear, and Dispatch sends notices the other way, through
 * EventManager. Both enums are cast to int and share one range of tags, so a number used in both
 * would reach the handlers of both. A handler gets the tag and an untyped payload, which it has to
 * check or convert itself.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Which notice of the level calls what.</summary>
public sealed partial class GameUIViewLogic
{
    void InitListener()
    {
        Dispatch(Level.AwakeDog);
        AddMultipleLevelEvent();
        Hear(Level.AutoPressLighting, AutoPressLighting);
        Hear(Level.RefreshTimeLimitedProps, RefreshTimeLimitedProps);
        Hear(UserEventType.PLAY_GUIDE, ClearLetterPanel);
        Hear(Level.OnFillLetter, OnFillLetter);
        Hear(Level.ChangeDogAnim, ChangeDogAnim);
        Hear(Level.ShakeTishiBtn, ShakeTishiBtn);
        Hear(Level.ShowLaserFx, ShowLaserFx);
        Hear(Level.FlyRocketToLetter, FlyRocketToLetter);
        Hear(Level.FlyLightToLetter, FlyLightToLetter);
        Hear(Level.ShowUISlider, ShowUISlider);
        Hear(UserEventType.UPDATE_EXTRAWORD_INFO, UpdateExtraWordInfo);
        Hear(Level.ComboBox_Open, OpenComboBox);
        Hear(Level.DogComboFinish, DogComboFinish);
        Hear(Level.UpdateUICollectItem, UpdateUICollectItem);
        Hear(Level.PlayUIExitAnim, PlayExitAnim);
        Hear(Level.PlayErrorWordAni, PlayErrorWordAni);
        Hear(Level.PlayExistWordAni, PlayExistWordAni);
        Hear(Level.UILetterFly2PlaneLetter, UILetterFly2PlaneLetter);
        Hear(Level.GAMEUIVIEW_UPDATE, UpdateData);
        Hear(Level.ELEMENTCOLLECTION, AddElement);
        Hear(Level.UPDATE_COMBO_VIEW, UpdateCombo);
        // UpdateCombo does nothing until this one has set m_comboPlayData.
        Hear(Level.INIT_COMBO_VIEW, InitComboView);
        Hear(Level.COMBO_FINISH, ComboFinish);
        Hear(Level.COMBO_ADD_REWARD, ComboRward);
        Hear(Level.RIGHTWORD, OnRightWord);
        Hear(Level.UPDATE_COMBOBTN, OnUpdateComboBtn);
        Hear(Level.UPDATE_FINGERBTN, OnUpdateFingerBtn);
        Hear(Level.UPDATE_ADITEM, UpdateADItemView);
        Hear(UserEventType.ITEM_UPDATE, OnItemChange);
        // ClearComboBar sends true when a combo breaks, and OfferRecovery sends false once the
        // trail has reached the button.
        Hear(Level.BAN_OPERTION, BanOpertion);
        Hear(Level.CLOSE_GAME, OnCloseGame);
        Hear(Level.PlayLevelEndAnim, PlayLevelEndAinm);
        Hear(Level.UPDATE_COMBO_TIPS, UpdateComboTips);
        Hear(Level.ClearComboBar, ClearComboBar);
        // Only the show at the bar; the payment hangs on COMBO_FINISH.
        Hear(Level.FinishNormalCombo, FinishNormalCombo);
    }

    /// <summary>Until the screen closes.</summary>
    void Hear(Level what, Action<int, object> act) => AddEventListener((int)what, act);
    void Hear(UserEventType what, Action<int, object> act) => AddEventListener((int)what, act);

    /// <summary>
    /// Without data the handlers receive null, which those testing "data is true" take as false.
    /// </summary>
    static void Dispatch(Level what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);
    static void Dispatch(UserEventType what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);
}
