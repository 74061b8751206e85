/*
 * Puts one exchange costume into the picker on token terms. The opener fills in the token id,
 * price and icon first, because OnEnter and InitTableview read them and the payment takes its
 * token id from here. InitTableview swaps the listed row for a priced one and tries it on. Two
 * flags then steer the end: isCloseExchangeUI, set by CloseSelf, and isChosen, set by
 * DotEventSuccess, decide in OnExit whether and when the opener is called back.
 */
using QTK;

/// <summary>The picker on a costume of the exchange event, for its tokens or only to be looked at.</summary>
public class CosplayChoose_Exchange : CosplayPreviewSource
{
    const int CostumePreview = 2;
    const int LeftForLevel = 2, LeftFromPicker = 3;

    public bool isCloseExchangeUI;
    public bool isPreview;
    public int exchangeItemIdx = -1;
    public int exchangeItemId;
    public int exchangePrice;
    public string exchangeIcon;

    bool isChosen;

    public override bool ComesBack => !isCloseExchangeUI && base.ComesBack;

    public override void OnEnter(GameObject viewObject)
    {
        RememberCamera();
        view.CoverHud(CosplayChoseViewLogic.TopSubExchange).Collecting(exchangeItemId);
    }

    public override int InitTableview(List<ITownCosplayItem> dataList)
    {
        int id = FindPreview(dataList);
        int at = dataList.FindIndex(row => row.id == id);
        // Covers both no preview at all (-1) and a costume that the list lacks; nothing is
        // repriced or tried on.
        if (at < 0)
            return id;
        InfoReport.ReportExchagnePreviewOpen(CostumePreview, Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage);
        dataList[at] = dataList[at].OnTerms(isPreview ? CosplayConsumeType.CCT_NONE : CosplayConsumeType.CCT_EXCHANGE, exchangePrice);
        dataList[at].exchangeIcon = exchangeIcon;
        return TryOn(id);
    }

    public override int OnClickClose()
    {
        if (IsLookOnly)
            InfoReport.ReportExchagnePreviewClose(CostumePreview);
        return base.OnClickClose();
    }

    public override int OnClickOk()
    {
        // Only a bare id is refused here: 105 gets the tip, while 10105, a costume already won,
        // goes on to be confirmed.
        if (!isPreview || previewCosplayId >= Newest)
            return base.OnClickOk();
        TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Exchange1_RedeemTips));
        return Handled;
    }

    /// <summary>The player goes to play for more tokens.</summary>
    public override void CloseSelf()
    {
        // Set before the close, since ComesBack and OnExit read it.
        isCloseExchangeUI = true;
        view.OnClickClose();
        ExchangeNewViewLogic.EventDotMethod(LeftForLevel, LeftFromPicker, 0, 0);
    }

    public override void ChangeProsperityNums(ITownCosplayItem row)
    {
        // Costume 1 counts here too, though the base method leaves it out.
        Slots.ChangeProsperityNums(row.slotID, row.id, true);
        CosplayChoseViewLogic.PlayProsperousRewardEffect(row.slotID, true, 1, false);
    }

    public override void DotEventSuccess(int cosplayId) => isChosen = true;

    /// <summary>Whoever has tokens left for more comes back to the market too, once he has looked at what he has bought.</summary>
    public override void OnExit()
    {
        if (!isCloseExchangeUI && view.isClose)
            closeCallBack?.Invoke(0);
        else if (isChosen && Player.exchangeModel.CheckRedPoint())
            MainPopManager.Instance.Turns.Ask(HomeTurn.Market, () => closeCallBack?.Invoke(0));
    }
}
