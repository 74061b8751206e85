using QTK;

/// <summary>Asks for a name, and hands it to whoever opened it.</summary>
[PrefabPath("SetUserNameView")]
public sealed class SetUserNameViewLogic : DialogLogic
{
    public InputField InputField;
    public GameObject okBtn, closeBtn;

    [NotCopied] public SetUserNameViewData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<SetUserNameViewData>();
        okBtn.SetActive(false);
        InputField.Value = Data.name;
        InputField.Focus();
        isBackPressed = Data.name.IsNotNullAndEmpty();
        closeBtn.SetActive(isBackPressed);
    }

    /// <summary>A name neither begins with a blank nor has two in a row.</summary>
    public void onValueChange(string text)
    {
        if (text == " " || text.EndsWith("  ", StringComparison.Ordinal))
            InputField.Value = text[..^1];
        okBtn.SetActive(InputField.Value.Length > 0);
    }

    public void onOkBtnClick()
    {
        if (InputField.Value.Length == 0)
            return;
        CloseViewAin();
        Data.action?.Invoke(InputField.Value);
    }

    public void OnClickClose() => CloseViewAin();
}
