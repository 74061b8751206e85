using QTK;

/// <summary>A "+25" that floats up and is gone.</summary>
[PrefabPath("Ani_UIpiaozi")]
public sealed class Ani_UIpiaoziLogic : BaseViewLogic, IBaseViewCounter
{
    const string Clip = "Ani_UIpiaozi_ani";

    public Ani_UIpiaoziData Data;
    public Text numLab;

    public override void OnEnter() => Data = DataOrNew<Ani_UIpiaoziData>();
    public override void OnExit() { }

    /// <summary>Shows what was gained. It closes when it has floated away, after it has called back.</summary>
    public void PlayTextAnim(int num, Action callBack)
    {
        numLab.Value = "+" + num;
        var ani = GetComponent<Animation>();
        if (ani?[Clip] is not { } clip)
            return;
        ani.Play(Clip);
        Tween.After(clip.Length, () =>
        {
            callBack?.Invoke();
            CloseView(false);
        }, true).SetTarget(this);
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
}
