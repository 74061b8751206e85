/*
 * Shows the list of New Year's tasks with a countdown and closes itself when the event ends.
 * OnEnter fills the list and subscribes to the timer event, which from then on drives
 * UpdateCountTimeShow. The begin and exit animations hold touches while they play.
 */
using QTK;

/// <summary>The New Year's tasks, under its fireworks.</summary>
[PrefabPath("NewYearShowView")]
public sealed class NewYearShowViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    public Text countDownTimeText;
    public ListView tableView;
    public Animation anim;

    static NewYearModel Model => Player.newYearModel;

    public static void Open() => ViewManager.Instance.ShowView<NewYearShowViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        Player.mainPopModel.SavePopSign((int)MainPopId.NEW_YEARS_DAY);
        AddEventListener(UserEventType.UPDATE_TIMER, UpdateCountTimeShow);
        Model.ResetAutoPopIdx();
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
        tableView.UpdateList(Model.GetViewShowList(), this);
        NewYearModel.NewYearViewOpenEventDot(1);
        // Called once by hand, so that the countdown is right before the first timer event;
        // neither argument is read.
        UpdateCountTimeShow(0, null);
    }

    /// <summary>
    /// The delegates run in order when the clip ends: first what HoldTouches returned, then
    /// onComplete.
    /// </summary>
    public void EnterAnimation(Action onComplete) => this.PlayClip(anim, "NewYearShowView_begin_ani", this.HoldTouches() + onComplete);
    public void ExitAnimation(Action onComplete) => this.PlayClip(anim, "NewYearShowView_over_ani", this.HoldTouches() + onComplete);
    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public void OnClickCloseBtn() => CloseViewAin();
    public void OnClickHelpBtn() => ViewManager.Instance.ShowView<NewYearHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    /// <summary>
    /// If the event ends during an animation, closing is put off, and a later timer event tries
    /// again.
    /// </summary>
    void UpdateCountTimeShow(int tag, object data)
    {
        if (Model.CheckOpen())
            countDownTimeText.Value = TimeUtils.GetTimeFormat(Model.GetCountDown(ActivityStatus.DEFAULE_PARAM));
        else if (!isPlayAnimation)
            CloseViewAin();
    }
}
