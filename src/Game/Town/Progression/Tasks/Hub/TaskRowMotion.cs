using QTK;

/// <summary>How a task's row comes, is paid for, and goes.</summary>
public sealed class TaskRowMotion : Component
{
    /// <summary>Stars that nobody has reported as landed count as landed after this, and a little more for each.</summary>
    const float LongestFlight = 1.5f, PerStar = 0.1f;

    static readonly KeyValuePair<Vector3, float>[] kvpStarBtn = [new(new(0.8f, 0.8f, 1), 0.1f), new(new(1.1f, 1.1f, 1), 0.1f), new(Vector3.One, 0.1f)];

    public CanvasGroup node;
    /// <summary>The tick that is stamped on a task that is done.</summary>
    public Puppet skeletonGraphic;
    public GameObject rspStarEffect;
    /// <summary>What flies from the top bar, and the price that floats up afterwards.</summary>
    public GameObject starTuoWeiMode, StarMoveUpMode;

    public void EnterAnimation(Action onComplete)
    {
        (node.Transform.LocalScale, node.Alpha) = (new(0.5f), 0.5f);
        AudioManager.Instance.PlayEffect("effect_task_appear");
        new Sequence().Append(node.Transform.ScaleTo(1, 0.3).SetEase(Ease.OutBack)).Join(node.FadeTo(1, 0.3)).SetTarget(this).OnComplete(onComplete);
    }

    /// <summary>Lets the stars fly from the top bar onto the button. It calls back once, also when there is no top bar.</summary>
    public void PlayStarAni(Transform button, int price, Action then)
    {
        var star = button.Find("star");
        bool isPaid = false;
        this.After(LongestFlight + price * PerStar, Paid);
        EventManager.Instance.DispatchEvent(UserEventType.TOPUI_STAR_FLY, new StarFlyData
        {
            StarNum = price,
            Scale = 0.3f,
            EndPos = star.Position,
            OnCompleteCallback = Arrive,
            effect_task_star_tuowei_1 = starTuoWeiMode,
        });

        void Arrive(bool isLast)
        {
            if (!this.Exists())
                return;
            ComponentUtil.SequenceScalAnim(button, kvpStarBtn);
            rspStarEffect.Transform.Position = star.Position;
            rspStarEffect.SetActive(false);
            rspStarEffect.SetActive(true);
            if (isLast)
                Paid();
        }

        void Paid()
        {
            if (!isPaid)
                StarTask(button.Position, price, then);
            isPaid = true;
        }
    }

    /// <summary>Nothing can be pressed until the row has gone.</summary>
    public void ExitAnimation(Action onComplete)
    {
        Log.Yellow("播放完成动画 (the task's tick is shown)");
        ViewManager.Instance.HoldInput(this);
        var body = node.Transform;
        new Sequence().AppendInterval(0.4)
            .AppendCallback(() =>
            {
                skeletonGraphic.SetSelfActive(true);
                skeletonGraphic.SetAnimation(0, "show", false);
            })
            .AppendInterval(0.5)
            .AppendCallback(static () => AudioManager.Instance.PlayEffect("sound_main_renwuwancheng"))
            .Append(body.LocalMoveXTo(25, 0.2).SetRelative())
            .Append(body.LocalMoveXTo(-50, 0.3).SetRelative()).Join(node.FadeTo(0, 0.3))
            .AppendInterval(0.4)
            .SetTarget(this)
            .OnComplete(() =>
            {
                ViewManager.Instance.ReleaseInput(this);
                onComplete();
            });
    }

    protected override void OnDestroy() => ViewManager.Instance.ReleaseInput(this);

    void StarTask(Vector3 pos, int price, Action then)
    {
        new Sequence().AppendInterval(0.3).AppendCallback(() =>
        {
            var label = Instantiate(StarMoveUpMode, ViewManager.Instance.canvas.Transform);
            label.Transform.Position = pos;
            label.GetComponentInChildren<Text>().Value = $"-{price}";
            label.After(0.4, () => Destroy(label));
        }).AppendInterval(0.4).SetTarget(this).OnComplete(then);
    }
}
