/*
 * Shows a signed number at a point and, if asked, flies it to a target before the view closes
 * itself. OnEnter fills the label from the data, EnterAnimation waits out the delay, and
 * PlayEnterAnim leads on to PlayMoveAnim or straight to Arrive, which calls back and closes.
 */
using QTK;

/// <summary>"+3" pops up where something was earned and flies to where it is counted.</summary>
[PrefabPath("CollectNumberMove")]
public sealed class CollectNumberMoveLogic : BaseViewLogic, IBaseViewAnimation
{
    const string PopUp = "UpMoveNumber2_ani";
    const float FlightSeconds = 0.6f;

    public GameObject ViewNode;
    public Text NumberText;
    public Animation anim;

    [NotCopied] public CollectNumberMoveData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<CollectNumberMoveData>();
        NumberText.Value = (Data.IsAdd ? "+" : "-") + Data.Num;
        ViewNode.Transform.Position = Data.pos with { Z = 0 };
    }

    public void EnterAnimation(Action onComplete)
    {
        ViewNode.SetActive(Data.delay <= 0);
        if (Data.delay <= 0)
            PlayEnterAnim(onComplete);
        else
            this.After(Data.delay, () =>
            {
                ViewNode.SetActive(true);
                PlayEnterAnim(onComplete);
            });
    }

    public void ExitAnimation(Action onComplete) => ViewNode.Transform.ScaleTo(0, 0.1).SetEase(Ease.InOutSine).OnEnd(onComplete);

    public override void OnExit()
    {
        base.OnExit();
        // Drops the calls still waiting for this view, so that a delayed pop-up does not run after
        // it has closed.
        TimeManager.Instance.ClearSchedule(this);
    }

    void PlayEnterAnim(Action onComplete)
    {
        anim.Play(PopUp);
        // A missing clip counts as zero seconds long, so the number still goes on its way.
        this.After(anim[PopUp]?.Length ?? 0, () =>
        {
            onComplete();
            if (Data.IsMove)
                PlayMoveAnim();
            else
                Arrive();
        });
    }

    void PlayMoveAnim()
    {
        FxEffectManager.Instance.PlayFxAtTarget("effect_shucaishouji_tuowei", NumberText.Transform, FlightSeconds, FxEffectType.InGame);
        // The node moves, but the label sits off its origin, so the target is shifted the other
        // way: a label at a local Y of 95 lowers it by 1.
        var target = Data.moveTargetPos with { Y = Data.moveTargetPos.Y + NumberText.Transform.LocalPosition.Y / -95, Z = 0 };
        ViewNode.Transform.MoveTo(target, FlightSeconds).OnComplete(Arrive);
    }

    void Arrive()
    {
        Data.CallBack?.Invoke();
        CloseViewAin();
    }
}
