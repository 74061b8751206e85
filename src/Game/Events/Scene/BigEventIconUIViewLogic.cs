using QTK;

/// <summary>How far the town's event has come. It leads to what there is to do, and in the end to the reward.</summary>
public sealed class BigEventIconUIViewLogic : MainUIButtonLogic
{
    public GameObject EventBtnPosition, EventBtnIcon2, FinishEffect;
    public AniButton EventBtn;
    public Image EventBtnProgressBar, EventBtnIcon1;
    public Text TimeLab;

    static SceneEventModel Model => Player.sceneEventModel;

    public override void init()
    {
        EventBtn.SetLightNum(4);
        if (Model.RunningRow is { } row && loader is not null)
            EventBtnIcon1.Sprite = loader.LoadSync<Sprite>(SceneEventItemLogic.EmblemOf(row.id));
        Refresh(0, null);
    }

    public void OnClickEventIconBtn()
    {
        if (Model.GetEventFinishState())
            Model.ShowEventReward();
        else
            Model.ShowSubEventView(0);
    }

    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, Refresh);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, Refresh);

    void Refresh(int tag, object data)
    {
        EventBtnPosition.SetActive(Model.IsRunning);
        bool isOver = Model.GetEventFinishState();
        EventBtnProgressBar.FillAmount = Model.Progress;
        EventBtnIcon1.SetSelfActive(!isOver);
        EventBtnIcon2.SetActive(isOver);
        FinishEffect.SetActive(isOver);
        TimeLab.Value = isOver ? LocalizedLang.GetUIValueByKey(LangTypeKey.SCENE_EVENT_FINISH) : TimeManager.Instance.GetTimeFormatString(Model.SecondsLeft);
    }
}
