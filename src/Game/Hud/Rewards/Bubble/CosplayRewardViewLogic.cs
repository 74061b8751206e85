using QTK;

/// <summary>A bubble that shows what a chest, a gift or a rank will pay. It pays nothing.</summary>
[PrefabPath("CosplayRewardView")]
public sealed class CosplayRewardViewLogic : BaseViewLogic, IBaseViewAnimation
{
    const float Pitch = 76;
    const float Margin = 30;
    const float FadeSeconds = 0.2f;
    /// <summary>From what it points at to its tip, in the world.</summary>
    const float Lift = 0.37f;
    const float StageMargin = 10;

    public Transform ViewNode, Tip;
    public RectTransform Content;
    public GameObject CosplayRewardItem;

    [NotCopied] public CosplayRewardViewData Data;

    bool hearsTaps;

    /// <summary>It goes with the screen on which it points at something.</summary>
    public static void Show(BaseViewLogic screen, CosplayRewardViewData data)
    {
        if (ViewManager.Instance.ShowView<CosplayRewardViewLogic>(data, ViewManager.ViewLayer.POP, true) is { } bubble)
            screen.Closing += () => ViewManager.Instance.CloseView(bubble, false);
    }

    // In a window of another size it would point at nothing, so it goes at once.
    protected override void OnEnable() => Screen.Resized += CloseNow;
    protected override void OnDisable() => Screen.Resized -= CloseNow;

    public override void OnEnter()
    {
        Data = DataOrNew<CosplayRewardViewData>();
        if (Data.isSetRelativePos)
            ViewNode.LocalPosition = Data.pos with { Z = 0 };
        else
            ViewNode.Position = Data.pos + new Vector3(0, Data.isBelow ? -Lift : Lift, 0);
        if (Data.isBelow)
            HangBelow();
        ShowRewards(Data.rewardList ?? []);
        if (Data.isClickClose || Data.autoClose > 0)
            KeepOnStage();
        if (Data.autoClose > 0)
            this.After(Data.autoClose, CloseViewAin);
    }

    protected override void OnFrame()
    {
        if (Data is { isClickClose: true } && hearsTaps && Input.PointerUp && !Pointers.IsEcho())
            CloseViewAin();
        // The tap that opened it ends in its first tick. Nor is the second press of a double click meant for it.
        hearsTaps = true;
    }

    public void EnterAnimation(Action onComplete)
    {
        GameObject.GetOrAdd<CanvasGroup>().Alpha = 0;
        ViewNode.LocalScale = new(0.6f);
        ViewNode.ScaleTo(1, FadeSeconds).SetEase(Ease.OutBack);
        Fade(1, onComplete);
    }

    public void ExitAnimation(Action onComplete) => Fade(0, onComplete);

    void CloseNow() => CloseView(false);
    void Fade(float alpha, Action then) => GameObject.GetOrAdd<CanvasGroup>().FadeTo(alpha, FadeSeconds).OnComplete(then);

    void HangBelow()
    {
        Content.LocalPosition *= new Vector3(1, -1, 1);
        Tip.LocalPosition *= new Vector3(1, -1, 1);
        Tip.LocalScale = new(1, -1, 1);
    }

    void ShowRewards(List<ItemVO> rewards)
    {
        Content.SetSize(0, Math.Max(1, rewards.Count) * Pitch + Margin);
        for (int i = 0; i < rewards.Count; i++)
        {
            var cell = CloneGamemObject(CosplayRewardItem, Content, new((i - (rewards.Count - 1) / 2f) * Pitch, 0, 0)).GetComponent<AwardItemLogic>();
            cell.InitView(rewards[i], this);
            // A look has no count, and takes its room too.
            if (rewards.Count == 1 && cell.Text.Value.IsNullOrEmpty())
                (cell.Icon.Transform.LocalPosition, cell.Icon.Transform.LocalScale) = (Vector3.Zero, new(1.6f));
        }
    }

    /// <summary>Near an edge the bubble moves aside; its tip stays.</summary>
    void KeepOnStage()
    {
        var stage = ViewManager.Instance.canvas.RectTransform;
        float x = stage.ToLocal(ViewNode.Position).X;
        float room = MathF.Max(0, (stage.Width - Content.Width) / 2 - StageMargin);
        float most = Content.Width / 2 - Margin - StageMargin;
        Content.LocalPosition += new Vector3(Math.Clamp(Math.Clamp(x, -room, room) - x, -most, most), 0, 0);
    }
}
