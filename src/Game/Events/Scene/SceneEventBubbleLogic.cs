using QTK;

/// <summary>A bubble in the town: a room's events, the reward of one that is over, or something to do during one.</summary>
[PrefabPath("SceneEventBubble")]
public sealed class SceneEventBubbleLogic : BubbleBase
{
    const string EventGuide = "Guide_2_005", SubEventGuide = "Guide_2_006";

    public Image Bubble_bg, Bubble_image;
    public GameObject FinishIcon, ArrowGo, OpenEffect;

    /// <summary>It stays in front of the others while it carries the arrow.</summary>
    bool IsChangeSibling;

    public SceneEventBubbleData Data { get; private set; }
    /// <summary>The guest who moves it.</summary>
    public CharacterBase Character { get; set; }

    static SceneEventModel Model => Player.sceneEventModel;
    static SceneEventManager Stage => SceneEventManager.Instance;
    bool OffersReward => Data is { SceneEventType: 0 } && Data.AreaId == Model.CurSceneEventRestID && Model.GetEventFinishState();

    public void SetData(SceneEventBubbleData data)
    {
        Data = data;
        bool isEvent = data.SceneEventType == 0;
        FinishIcon.SetActive(OffersReward);
        Bubble_bg.Sprite = Load<Sprite>(isEvent ? "ui_sevent_bubble" : "bubble_round");
        Bubble_bg.SetNativeSize();
        Bubble_image.Sprite = Load<Sprite>(isEvent ? "ui_sevent_bubbleicon" : data.SubEvent?.GetIcon(false) ?? "ui_sevent_bubblesubicon");
        if (isEvent)
            OpenEffect.SetActive(TakeArrow(ref Stage.IsShowEventArrow, EventGuide));
        else
            IsChangeSibling = TakeArrow(ref Stage.IsShowSubEventArrow, SubEventGuide);
        Follow();
        ShowBubble(true, 0);
    }

    public override void HideBubble(bool isAction, Action endCall = null)
    {
        DropArrow();
        base.HideBubble(isAction, endCall);
    }

    public void OnEventIconClick()
    {
        if (MainUIButtonLogic.IsMutipleTouch())
            return;
        DropArrow();
        if (OffersReward)
        {
            Stage.HideSceneEventBubble();
            Model.ShowEventReward();
        }
        else if (Data is { SceneEventType: 0 })
        {
            Model.sceneEventViewFrom = 1;
            Model.ShowEventView(Data.AreaId);
        }
        else if (Data?.SubEvent?.SubEventVo is not null)
            Model.ShowSubEventView(Data.SubEvent.SubEventId);
        else if (Data is not null)
            HideBubble(false);
    }

    protected override void OnDisable() => DropArrow();

    protected override void OnLateFrame()
    {
        if (IsChangeSibling && Transform.SiblingIndex < Transform.Parent.ChildCount - 1)
            Transform.SetAsLastSibling();
        if (Data is { SubEvent: not { IsDish: true } })
            Follow();
    }

    protected override void HandBack(BubbleViewLogic view)
    {
        if (Character.Exists())
            Character.ClearEventBubble();
        (Character, Data) = (null, null);
        view.CollectSceneBubble(this);
    }

    bool TakeArrow(ref bool isFree, string guide)
    {
        if (!isFree || GuideManager.Instance.mGuideModel.IsFinish(guide))
            return false;
        isFree = false;
        ArrowGo.SetActive(true);
        return true;
    }

    void DropArrow()
    {
        ArrowGo.SetActive(false);
        OpenEffect.SetActive(false);
        IsChangeSibling = false;
    }

    void Follow()
    {
        if (Data.TownPoint is { } point && new Vector3(Stage.ConvertUIPosition(point.Point), 0) is var place && Transform.LocalPosition != place)
            Transform.LocalPosition = place;
    }
}
