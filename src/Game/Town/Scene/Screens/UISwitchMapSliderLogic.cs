using QTK;

/// <summary>The journey to the other town, on the clouds: a row of dots that fill as far as the map has been built.</summary>
[PrefabPath("UISwitchMapSlider")]
public sealed class UISwitchMapSliderLogic : BaseViewLogic
{
    const float CloseAfter = 0.2f;
    /// <summary>The map is built in a few frames; the journey takes long enough to be seen.</summary>
    const float DotSeconds = 0.07f;
    const float Tolerance = 0.001f;

    public static SwitchMapSource switchMapSource;

    public Slider ProgressBarNode;
    public List<Image> persList = [];
    public Text content;
    /// <summary>What the bus has on its roof on the way back to the town, and on the way to the coast.</summary>
    public GameObject sp_plane;
    public GameObject sp_ship;
    /// <summary>A dot that has been reached.</summary>
    public Sprite sp_point2;

    float curProgress;
    int curIndex;
    double openedAt;
    float sinceDot;
    bool isLoaidngComplete;

    static UISwitchMapSliderLogic() => Frame.Resetting += static () => switchMapSource = SwitchMapSource.None;

    static bool IsToCoast => TownMapCtrl.Instance.GetCurTownMapID() == TownModel.Coast;

    public override void OnEnter()
    {
        AddEventListener(UserEventType.SWITCH_MAP_LOADING_EVENT, OnProgress);
        sp_ship.SetActive(IsToCoast);
        sp_plane.SetActive(!IsToCoast);
        openedAt = Clock.UnscaledTime;
        InfoReport.ReportSwitchMapAccept((int)switchMapSource, TownMapCtrl.Instance.GetOpenActivity());
    }

    public override void SetLocalization(int tag, object data)
        => LocalizedLang.SetUITextLocalization(content, IsToCoast ? "Loading_Transition_2" : "Loading_Transition_1");

    protected override void OnFrame()
    {
        sinceDot += Clock.Delta;
        if (isLoaidngComplete || sinceDot < DotSeconds)
            return;
        if (curIndex == persList.Count)
            Arrive();
        else if ((curIndex + 1f) / persList.Count <= curProgress + Tolerance)
            FillDot(persList[curIndex++]);
    }

    void OnProgress(int tag, object data)
    {
        if (data is not float progress || curProgress >= 1)
            return;
        curProgress = Math.Clamp(progress, curProgress, 1);
        if (curProgress >= 1)
            InfoReport.ReportSwitchMapComplete((float)(Clock.UnscaledTime - openedAt));
    }

    void FillDot(Image dot)
    {
        sinceDot = 0;
        dot.Sprite = sp_point2;
        dot.GetComponent<Animation>()?.Play();
        ProgressBarNode.KillTweens();
        ProgressBarNode.ValueTo((curIndex - 1f) / (persList.Count - 1), DotSeconds * 1.5f).SetEase(Ease.Linear);
    }

    /// <summary>The clouds part when bus and words have gone: on the first visit a picture story begins on them.</summary>
    void Arrive()
    {
        isLoaidngComplete = true;
        GameObject.GetOrAdd<CanvasGroup>().FadeTo(0, CloseAfter);
        this.After(CloseAfter, () =>
        {
            DataOrNew<UISwitchMapSliderData>().finish?.Invoke();
            CloseView(false);
        });
    }
}
