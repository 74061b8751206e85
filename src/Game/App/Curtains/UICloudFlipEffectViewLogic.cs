using QTK;

/// <summary>Clouds close over the town while it changes, and part again. Meanwhile nothing can be touched.</summary>
[PrefabPath("UICloudFlipEffectView")]
public sealed class UICloudFlipEffectViewLogic : BaseViewLogic
{
    const string CloseClip = "cloud_guochang_begin_ani";
    const string PartClip = "cloud_guochang_over_ani";

    /// <summary>The clouds that are in the way at the moment.</summary>
    public static UICloudFlipEffectViewLogic mUILogic;

    public Animation mAnim;
    public Image mImgBg;
    [Optional] public Puppet mSkeletonGraphic;

    Action<Action> mCallBack;
    Action mCallBackFinish;
    bool hasTopBar;
    bool isParting;

    static UICloudFlipEffectViewLogic() => Frame.Resetting += static () => mUILogic = null;

    /// <param name="action">Does its work behind the clouds and then calls what it gets: only that parts them.</param>
    /// <param name="actionFinish">The clouds begin to part.</param>
    public static void Show(ResLoader resLoader, Action<Action> action, Action actionFinish)
        => ViewManager.Instance.ShowView<UICloudFlipEffectViewLogic>(
            new UICloudFlipEffectViewData { mCallBack = action, mCallBackFinish = actionFinish }, ViewManager.ViewLayer.DIALOG, true);

    public override void OnEnter()
    {
        var data = DataOrNew<UICloudFlipEffectViewData>();
        (mCallBack, mCallBackFinish) = (data.mCallBack, data.mCallBackFinish);
        mUILogic = this;
        RefreshUI();
        hasTopBar = true;
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopUIViewLogic.EmptySubList }, false);
        DispatchEvent(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
    }

    public void RefreshUI()
    {
        Transform.LocalScale(Display.MaxScale, Display.MaxScale, 1);
        _PlayAnimIn();
    }

    public override void OnExit() { }

    /// <summary>Taken away early, the clouds must not leave the game without touches.</summary>
    public override void CloseView(bool isFromParent)
    {
        GiveTopBarBack();
        ViewManager.Instance.ReleaseInput(this);
        base.CloseView(isFromParent);
    }

    void _PlayAnimIn()
    {
        ViewManager.Instance.HoldInput(this);
        this.After(mAnim.Play(CloseClip)?.Length ?? 0, () =>
        {
            if (mCallBack is null)
                _PlayAnimOut();
            else
                mCallBack(_PlayAnimOut);
        });
    }

    void _PlayAnimOut()
    {
        if (!this.Exists() || isParting)
            return;
        (isParting, mCallBack) = (true, null);
        TimeToLook.Expect();
        GiveTopBarBack();
        var finish = mCallBackFinish;
        mCallBackFinish = null;
        finish?.Invoke();
        this.After(mAnim.Play(PartClip)?.Length ?? 0, () =>
        {
            TimeToLook.Begin();
            CloseView(false);
        });
    }

    void GiveTopBarBack()
    {
        if (!hasTopBar)
            return;
        hasTopBar = false;
        TopUIViewLogic.PopSub(GameObject);
        DispatchEvent(UserEventType.MAIN_POP_SUB_UPDATE, null);
    }
}
