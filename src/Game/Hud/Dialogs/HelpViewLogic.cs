using QTK;

/// <summary>Explains a feature in a few pictures, and closes on a tap. A feature builds on it, and fills "HelpSheet" in a view of its own.</summary>
public abstract class HelpViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    public Animation anim;
    public AniButton Shade;
    public Text TextTitle;
    public List<Image> Picture = [];
    public List<Text> Caption = [];
    public List<GameObject> Step = [];

    protected override void OnCreate() => Shade.Click.Add(OnCloseClick);

    /// <summary>Steps without words are left out. Whoever writes captions in code calls this afterwards.</summary>
    public override void SetLocalization(int tag, object data)
    {
        for (int i = 0; i < Step.Count; i++)
            Step[i].SetActive(Caption[i].Value.IsNotNullAndEmpty());
    }

    public override void OnExit()
    {
        base.OnExit();
        (viewData as HelpViewData)?.CloseCallBack?.Invoke();
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override bool OnBackPressed()
    {
        OnCloseClick();
        return true;
    }

    /// <summary>The tap that asked for help must not send it away unread.</summary>
    public void OnCloseClick()
    {
        if (!isPlayAnimation)
            CloseViewAin();
    }

    public void EnterAnimation(Action onComplete) => this.PlayClip(anim, "enter", onComplete);
    public void ExitAnimation(Action onComplete) => this.PlayClip(anim, "exit", onComplete);
}
