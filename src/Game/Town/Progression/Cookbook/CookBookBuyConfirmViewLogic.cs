/*
 * Fills a purchase dialog from the data it is opened with, and runs the caller's callback when the
 * player agrees; cancel and close only shut it.
 */
using QTK;

/// <summary>Asks whether a recipe is worth its diamonds.</summary>
[PrefabPath("CookBookBuyConfirmView")]
public sealed class CookBookBuyConfirmViewLogic : DialogLogic
{
    public Text TitleLb, ContentLb, costText;
    public CookBookItemLogic CookBookItem;

    [NotCopied] public CookBookBuyConfirmViewData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<CookBookBuyConfirmViewData>();
        if (Data.cookBookVO is null)
        {
            CloseViewAin();
            return;
        }
        (TitleLb.Value, ContentLb.Value, costText.Value) = (Data.title ?? TitleLb.Value, Data.content ?? ContentLb.Value, $"{Data.costNum}");
        CookBookItem.Show(Data.cookBookVO, this);
    }

    public void OnBuyButtonClick()
    {
        // Runs before the dialog starts to close. With a null callback, agreeing does the same as
        // cancelling.
        Data.callBack?.Invoke();
        CloseViewAin();
    }

    public void OnCancelClick() => CloseViewAin();
    public void OnCloseClick() => CloseViewAin();
}
