using QTK;

/// <summary>A message that rises, fades and goes by itself. There may be several at once.</summary>
public abstract class ToastViewLogic : BaseViewLogic
{
    const float Rise = 0.7f;
    /// <summary>It can't be seen any more when it stops.</summary>
    const float FadesBefore = 0.1f;

    [NotCopied] public TipViewData Data;

    public override void OnEnter() => Data = DataOrNew<TipViewData>();

    protected void Fly(Transform plate)
    {
        plate.GameObject.GetOrAdd<CanvasGroup>().FadeTo(0, Data.duration - FadesBefore).SetEase(Ease.InSine);
        plate.MoveYTo(plate.Position.Y + Rise, Data.duration).OnComplete(End);
    }

    void End()
    {
        Data.endCallback?.Invoke();
        CloseView(false);
    }
}
