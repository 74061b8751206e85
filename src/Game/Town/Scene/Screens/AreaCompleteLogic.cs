using QTK;

/// <summary>A postcard of a part of the town that is finished. It can't be put away in its first moments.</summary>
[PrefabPath("AreaCompleteView")]
public sealed class AreaCompleteLogic : DialogLogic
{
    const float LookSeconds = 2;

    public Image main;
    /// <summary>The same picture, over which a light moves.</summary>
    public Image moveLightImg;
    public Image character;

    AreaCompleteData Data;
    bool isCanClick;

    public override void OnEnter()
    {
        Data = DataOrNew<AreaCompleteData>();
        this.CoverHud();
        if (Data.curIAreaComplete is { } area)
        {
            main.Sprite = moveLightImg.Sprite = resLoader.LoadSync<Sprite>(area.mainImg) ?? main.Sprite;
            character.Sprite = resLoader.LoadSync<Sprite>(area.characterImg) ?? character.Sprite;
            character.SetNativeSize();
        }
        AudioManager.Instance.PlayEffect("sound_area_complete");
        Report(1);
        Schedule(_ => isCanClick = true, LookSeconds, 1, -1);
    }

    public override void OnExit()
    {
        base.OnExit();
        Data.action?.Invoke();
        Report(0);
    }

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    /// <summary>Its own clip brings it in.</summary>
    public override void EnterAnimation(Action onComplete) => onComplete?.Invoke();

    public void OnClickClose()
    {
        if (isCanClick)
            CloseViewAin();
    }

    void Report(int type) => InfoReport.ReportRegionPopup(type, Data.curIAreaComplete?.id ?? 0, ObjectManager.instance.townTaskModel.curTaskID);
}
