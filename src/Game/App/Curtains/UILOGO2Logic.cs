using QTK;

/// <summary>The awning that comes down before every change between town, levels and events, and goes up over the new place.</summary>
[PrefabPath("UILOGO2")]
public sealed class UILOGO2Logic : BaseViewLogic
{
    enum Phase { Parked, Falling, Rising }

    const float FallSeconds = 0.7f;
    const float RiseSeconds = 0.8f;
    const string Sound = "sound_loading_zhuanchang";
    const string PlateLeaves = "UILOGO2_biaoti_over_ani";

    /// <summary>What is to be done once nothing of the old place can be seen.</summary>
    public static Action callBack;
    /// <summary>There is one curtain for the whole game.</summary>
    public static GameObject uiLogoModel;
    /// <summary>Where it waits, switched off.</summary>
    public static GameObject cacheObjectParent;

    [Optional] public Puppet SkeletonGraphic;
    [Optional] public Animation Animation;
    [Optional] public CanvasGroup CanvasGroup;

    [NotCopied] public UILOGO2Data Data = new();

    Phase phase;
    bool canSetAlpha;

    static UILOGO2Logic() => Frame.Resetting += static () => (callBack, uiLogoModel, cacheObjectParent) = (null, null, null);

    /// <param name="action">Runs 0.7 seconds later, behind the curtain. It takes the place of one that still waits.</param>
    public static void Show(ResLoader resLoader, Action action)
    {
        callBack = action;
        if (!cacheObjectParent.Exists())
            cacheObjectParent = IdleObjects.Parent;
        if (!uiLogoModel.Exists())
        {
            var template = (resLoader ?? new()).LoadSync<GameObject>("UILOGO2");
            if (template is null)
            {
                Run();
                return;
            }
            uiLogoModel = Instantiate(template, cacheObjectParent.Transform);
            uiLogoModel.SetActive(false);
        }
        uiLogoModel.GetComponent<UILOGO2Logic>().Fall();
    }

    /// <summary>Fits it to the stage and lets it come down anew.</summary>
    public void RefreshUI()
    {
        phase = Phase.Parked;
        Fall();
    }

    public override bool OnBackPressed() => true;

    protected override void OnFrame()
    {
        if (canSetAlpha && CanvasGroup.Exists())
            CanvasGroup.Alpha = 1;
        canSetAlpha = false;
    }

    /// <summary>Taken away on its way, it must not leave the game without touches.</summary>
    protected override void OnDestroy()
    {
        ViewManager.Instance.ReleaseInput(this);
        base.OnDestroy();
    }

    void Fall()
    {
        // The one that is coming down will do the new action instead.
        if (phase == Phase.Falling)
            return;
        TimeManager.Instance.ClearSchedule(this);
        GameObject.SetActive(true);
        Transform.SetParent(ViewManager.Instance.canvas.Transform, false);
        Transform.SetAsLastSibling();
        Transform.LocalIdentity();
        if (!SkeletonGraphic.Exists() || !Animation.Exists() || !CanvasGroup.Exists())
        {
            Run();
            Park();
            return;
        }
        StageCover.Fit(SkeletonGraphic);
        SkeletonGraphic.SetSelfActive(true);
        SkeletonGraphic.ClearTrack(0);
        SkeletonGraphic.SetAnimation(0, "show", false);
        // The last rise has left the plate out of sight.
        Animation.Stop();
        Animation.Sample(PlateLeaves, 0);
        canSetAlpha = true;
        AudioManager.Instance.PlayEffect(Sound);
        phase = Phase.Falling;
        ViewManager.Instance.HoldInput(this);
        this.After(FallSeconds, Change);
    }

    void Change()
    {
        phase = Phase.Rising;
        TimeToLook.Expect();
        AudioManager.Instance.PlayEffect(Sound);
        try
        {
            Run();
        }
        finally
        {
            // The action may have called for the next curtain already.
            if (phase == Phase.Rising)
                Rise();
        }
    }

    void Rise()
    {
        TownCamera.FocusToCharacter();
        SkeletonGraphic.SetAnimation(0, "over", false);
        Animation.Stop();
        Animation.Play(PlateLeaves);
        this.After(RiseSeconds, End);
    }

    void End()
    {
        phase = Phase.Parked;
        SkeletonGraphic.SetAnimation(0, "show", false);
        ViewManager.Instance.ReleaseInput(this);
        TimeToLook.Begin();
        Park();
    }

    void Park()
    {
        if (CanvasGroup.Exists())
            CanvasGroup.Alpha = 0;
        SkeletonGraphic.SetSelfActive(false);
        GameObject.SetActive(false);
        Transform.SetParent(cacheObjectParent.Transform, false);
    }

    /// <summary>Each action runs once, and is forgotten before it can ask for another.</summary>
    static void Run()
    {
        var action = callBack;
        callBack = null;
        action?.Invoke();
    }
}
