/*
 * Counts timer ticks on the main screen and, when enough have passed and no view is open, asks the
 * model for a gift type and flies a cloud for it. InitStarGiftCloud creates the cloud at first and
 * later uses it again, moving it sideways with one tween while the cloud's own PlayAni bobs it for
 * the same time. Entering the main screen restarts the count, and the start of a story ends the
 * flight.
 */
using QTK;

/// <summary>Now and then sends the star gift's cloud across the main screen and back.</summary>
[PrefabPath("StarGiftMainUICloud")]
public sealed class StarGiftMainUICloudLogic : BaseViewLogic
{
    const StarGiftScene Scene = StarGiftScene.StarGift_MainUI;
    const int giftInterval = 10;
    const float OneWay = 10;

    /// <summary>What the cloud crosses.</summary>
    public RectTransform Table;
    public GameObject CloudParent;
    [Optional] public Text lbTest;

    /// <summary>
    /// From -1 the first cloud needs 11 ticks; after ENTER_MAIN_UI has set 0, it needs 10.
    /// </summary>
    [NotCopied] public int EnterSecond = -1;
    [NotCopied] public StarGiftCloudLogic giftCloudLogic;

    Tween flight;

    static StarGiftModel Gifts => Player.starGiftModel;

    public override void OnEnter()
    {
        AddEventListener(UserEventType.ENTER_MAIN_UI, (_, _) => EnterSecond = 0);
        AddEventListener(UserEventType.UPDATE_TIMER, OnSecond);
        AddEventListener(UserEventType.START_STORY, (_, _) => SendAway());
    }

    public void InitStarGiftCloud(StarGiftType type)
    {
        var data = new StarGiftCloudData { giftScene = Scene, giftType = type };
        // A cloud that was tapped or has finished its flight is only inactive, so it still exists
        // and is taken again.
        if (!giftCloudLogic.Exists())
            giftCloudLogic = ViewManager.Instance.ShowItem<StarGiftCloudLogic>(data, CloudParent, this).GetComponent<StarGiftCloudLogic>();
        var cloud = giftCloudLogic.Transform;
        cloud.LocalPosition(default).LocalScaleIdentity();
        cloud.GameObject.SetActive(true);
        giftCloudLogic.MainUICloudResetData(data);

        // The parent's own X is subtracted to centre the path. With the parent at -300 and a table
        // 1000 wide, middle is 300 and the turning points are 800 and -200, which is 500 and -500
        // once the parent's offset is added.
        float middle = -CloudParent.Transform.LocalPosition.X, half = Table.Rect.Width / 2;
        // A flight still under way would move the cloud too, and its closing callback would hide
        // it in the middle of the new one.
        flight?.Kill();
        flight = new Sequence().Append(cloud.LocalMoveXTo(middle + half, OneWay).SetEase(Ease.Linear))
            .Append(cloud.LocalMoveXTo(middle - half, OneWay).SetEase(Ease.Linear)).AppendCallback(() => cloud.GameObject.SetActive(false)).SetTarget(this);
        // Twice OneWay, 20 s, is the length of the whole flight, so the bobbing ends with it.
        giftCloudLogic.PlayAni(CloudAniType.ani_mainUIFly, 2 * OneWay);
        Gifts.CancleGift(Scene, true);
        StarGiftViewLogic.StarGiftEvent(type, Scene, "g_starGift_show");
    }

    /// <summary>Nothing flies through a story's picture.</summary>
    void SendAway()
    {
        flight?.Kill();
        if (giftCloudLogic.Exists())
            giftCloudLogic.SetSelfActive(false);
    }

    public static void TestAddTime()
    {
        Log.I("qwm--StarGiftMainUICloudLogic:重置时间 (waits anew)");
        Gifts.cancleTime_mainUI = Gifts.cancleTime_taskView = Gifts.cancleTime_starShop = 0;
    }

    void OnSecond(int tag, object data)
    {
        // Away from the main screen or during a story the count stands still; it is not reset.
        if (MainPopManager.Instance.currentSceneType != CurrentSceneType.MAIN || QZStoryManager.Instance.isStorying)
            return;
        if (lbTest.Exists())
            ShowAges(TimeManager.Instance.GetTimeStamp(true));
        // The count goes on while a view is open, so once past 10 the cloud is due on the first
        // tick after that view has closed.
        if (++EnterSecond < giftInterval || ViewManager.Instance.openViewIdx >= 1)
            return;
        // Reset also when the model has no gift, so the next question comes 10 ticks later and not
        // on each tick.
        EnterSecond = 0;
        if (Gifts.GetStarGiftType(Scene) is not StarGiftType.NONE and var type)
            InitStarGiftCloud(type);
    }

    void ShowAges(long now) => lbTest.Value = $"{now - Gifts.cancleTime_mainUI}\n{now - Gifts.cancleTime_taskView}\n{now - Gifts.cancleTime_starShop}";
}
