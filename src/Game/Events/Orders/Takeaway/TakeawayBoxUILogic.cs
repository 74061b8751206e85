/*
 * Keeps one chest of the delivery bar in step with the run's progress. InitBoxData stores the
 * chest's index and the number of deliveries it needs, then ShowState compares that number with
 * the model's progress at once and again on each progress event. A tap looks up the rewards by the
 * same index, so the threshold list and the reward list must run in parallel.
 */
using QTK;

/// <summary>A chest on the bar of deliveries. Until it is reached, a tap shows what it holds.</summary>
public sealed class TakeawayBoxUILogic : BaseViewLogic
{
    public Button BoxBtn;
    public Image BoxIcon;
    public GameObject BoxFinish;
    public Text BoxLab;

    int idx, num;
    BaseViewLogic mainLogic;

    static TakeawayModel Model => Player.takeawayModel;

    public void InitBoxData(int index, BaseViewLogic screen)
    {
        (idx, num, mainLogic) = (index, Model.GetBoxConfigList()[index], screen);
        BoxLab.Value = OrderScreenLogic.Digits(num);
        BoxIcon.Sprite = Load<Sprite>(index == Model.GetBoxConfigList().Count - 1 ? "ui_takeaway_gift_2" : "ui_takeaway_gift_1");
        AddEventListener(UserEventType.TAKEAWAY_UPDATE_PROGRESS, ShowState);
        ShowState(0, null);
    }

    public void OnClickUI()
    {
        // A threshold that has no reward row at its index gives null here, and the tap does
        // nothing.
        if (Model.GetBoxRewardList().ElementAtOrDefault(idx) is not { } rewards)
            return;
        var bubble = new CosplayRewardViewData { rewardList = rewards, pos = BoxIcon.Transform.Position, isBelow = true, autoClose = 2 };
        ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(bubble, mainLogic.GameObject, mainLogic, true);
    }

    void ShowState(int tag, object data)
    {
        bool isReached = Model.GetProgressNum() >= num;
        BoxIcon.SetSelfActive(!isReached);
        BoxFinish.SetActive(isReached);
        BoxBtn.Interactable = !isReached;
    }
}
