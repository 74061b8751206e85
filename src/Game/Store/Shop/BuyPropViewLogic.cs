/*
 * Fills a dialog from the caller's BuyPropViewData and bars operations from OnEnter to OnExit.
 * Confirming only runs the caller's callback and leaves the dialog up, while closing, by button or
 * by back press, runs the other callback and then starts the close.
 */
using QTK;

/// <summary>Asks before a helper is bought for diamonds.</summary>
[PrefabPath("BuyPropView")]
public sealed class BuyPropViewLogic : DialogLogic
{
    public Text TipsText, ContentText, ChargeText;

    [NotCopied] public BuyPropViewData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<BuyPropViewData>();
        TipsText.Value = Data.tips ?? TipsText.Value;
        ContentText.Value = Data.content ?? ContentText.Value;
        ChargeText.Value = Data.btnStr ?? "";
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, true);
        this.CoverHud(TopUIInfoType.MONEY).WithoutPlus();
    }

    public override void OnExit() => DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, false);

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            onClickClose();
        // True is returned during an animation too, when the press closes nothing.
        return true;
    }

    public void onClickConfirm() => Data.confirmCallback?.Invoke();

    public void onClickClose()
    {
        Data.closeCallback?.Invoke();
        CloseViewAin();
    }
}
