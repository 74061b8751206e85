using QTK;

/// <summary>A message that stays until it is closed. It takes a text, or a <see cref="MessageTipData"/>.</summary>
[PrefabPath("Prefab/MessageTipView")]
public sealed class MessageTipViewLogic : BaseViewLogic
{
    public Text tip;

    public override void OnEnter()
    {
        if ((viewData as string ?? (viewData as MessageTipData)?.text) is { } text)
            tip.Value = text;
    }

    public void onClickBtnClose()
    {
        CloseView(false);
        (viewData as MessageTipData)?.action?.Invoke();
    }
}
