/// <summary>The lucky wheel's icon on the main screen.</summary>
public sealed class WheelMainUIButtonLogic : MainUIButtonLogic
{
    public Animation wheelAnim;
    /// <summary>The next spin is free.</summary>
    public GameObject RedDot;

    static WheelModel Wheel => Player.wheelModel;

    public override void init() => RedDot.SetActive(Wheel.getPriceItemVO() is { num: <= 0 });

    public override void PlayAim(bool show)
    {
        base.PlayAim(show);
        wheelAnim.Play();
        init();
    }

    public void onClickWheel()
    {
        if (!IsMutipleTouch())
            Wheel.showWheelView();
    }
}
