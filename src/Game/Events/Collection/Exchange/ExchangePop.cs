using QTK;

public sealed class ExchangePop() : MainPop(MainPopId.EXCHANGE)
{
    public override bool IsOver => Player.exchangeModel.GetStatus(true) is ActivityStatus.NONE or ActivityStatus.END;

    /// <summary>It introduces itself while there are leaves to find. Later it only calls when there are enough of them to buy something.</summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        if (!IsNewToday || !Player.exchangeModel.CheckOpen())
            return false;
        bool isKnown = Player.exchangeModel.modelData.firstOpenNum > 0;
        if ((isKnown || !Player.exchangeModel.HasHunt) && !Player.exchangeModel.CheckRedPoint())
            return false;
        WithIntroduction(request);
        request.state = isKnown ? 1 : 0;
        return true;
    }

    public override void Open(MainPopCheckData request)
    {
        if (request.other == 1)
            Player.exchangeModel.SetExchangeSignCan(TimeManager.Instance.GetTimeStamp(true));
        if (request.state == 0)
            Player.exchangeModel.SetOpenNum(1);
        Player.userDataModel.SetExchangeLevel(StoreReports.Level);
        ExchangeNewViewLogic.Show(request.state);
    }
}
