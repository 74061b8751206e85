/// <summary>One step of <see cref="UIAnimationExtend.DoScaleAnim"/>.</summary>
public sealed class AnimInformation
{
    public float endValue;
    public float durationTime;
    public Ease ease = Ease.InOutSine;
    public Action callBack;
}
