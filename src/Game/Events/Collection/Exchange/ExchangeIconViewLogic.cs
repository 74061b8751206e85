/*
 * Shows the market's state, countdown and red point, and plays the arrival of collected leaves.
 * init picks the picture and takes the waiting count from the model; Collect plays it after a
 * short delay. UPDATE_TIMER refreshes the rest through OnUpdateTime while the icon is enabled.
 * isCollectAnim links the two, holding the red point back until the clip has ended.
 */
using QTK;

/// <summary>The leaf market's icon. The leaves of the last levels fall into it when the player comes home.</summary>
public sealed class ExchangeIconViewLogic : MainUIButtonLogic
{
    const float CollectDelay = 0.77f;

    /// <summary>While looks are left, and after them.</summary>
    public GameObject IconImg1, IconImg2;
    public GameObject RedImg;
    public Text CountTimeText, CollectNumText;
    public Animation Anim, CollectAnim;

    /// <summary>The red point waits until the leaves are in.</summary>
    bool isCollectAnim;

    static ExchangeModel Model => Player.exchangeModel;

    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);

    public override void init()
    {
        bool allOwned = Model.GetGroup(true).TrueForAll(static row => row.IsOwned);
        IconImg1.SetActive(!allOwned);
        IconImg2.SetActive(allOwned);
        if (Model.exchangeCollectNum is > 0 and var count)
        {
            // Cleared as soon as it is read, so that another init doesn't play the same leaves
            // again; count keeps the number for the delayed call.
            Model.SetExchangeCollectNum(0, true);
            if (!isCollectAnim)
                this.After(CollectDelay, () => Collect(count));
            isCollectAnim = true;
        }
        OnUpdateTime(0, null);
    }

    public void OnClickIcon()
    {
        if (!IsMutipleTouch())
            ExchangeNewViewLogic.Show(ExchangeNewViewData.FromIcon);
    }

    void Collect(int count)
    {
        Anim.SetSelfActive(true);
        CollectNumText.Value = $"+{count}";
        this.PlayClip(CollectAnim, "ExchangeIconView_scale_ani");
        this.PlayClip(Anim, "ui_effect_collect_ani", () =>
        {
            // Releases the red point, which the next line then shows at once instead of at the
            // next timer event.
            Anim.SetSelfActive(isCollectAnim = false);
            OnUpdateTime(0, null);
        });
    }

    void OnUpdateTime(int tag, object data)
    {
        // Asking can itself end the run: past activityEndTime the model stops the activity and
        // answers NONE, which hides the icon below.
        var status = Model.GetStatus(true);
        RedImg.SetActive(!isCollectAnim && status is ActivityStatus.PLAYING or ActivityStatus.SHOW && Model.CheckRedPoint());
        // Counts down to the end of the hunt, not of the spending: with activityTime 1000 and the
        // clock at 940, 60 seconds are left. After that the text is Level_Done.
        if (status == ActivityStatus.PLAYING)
            CountTimeText.Value = TimeUtils.GetTimeFormat(Math.Max(0, Model.modelData.activityTime - TimeManager.Instance.GetTimeStamp(true)));
        else if (status is ActivityStatus.SHOW or ActivityStatus.REWARD)
            CountTimeText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Level_Done);
        else
            GameObject.SetActive(false);
    }
}
