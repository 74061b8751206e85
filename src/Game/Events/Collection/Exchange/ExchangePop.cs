using QTK;

public sealed class ExchangePop() : MainPop(MainPopId.EXCHANGE)
{
    public override bool IsOver => Player.exchangeModel.GetStatus(true) is ActivityStatus.NONE or ActivityStatus.END;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        if (!IsNewToday || !Player.exchangeModel.CheckOpen() || !MainLevel.IsLeft && !Player.exchangeModel.CheckRedPoint())
            return false;
        WithIntroduction(request);
        request.state = Player.exchangeModel.modelData.firstOpenNum > 0 ? 1 : 0;
        return true;
    }

    public override void Open(MainPopCheckData request)
    {
        if (request.other == 1)
            Player.exchangeModel.SetExchangeSignCan(TimeManager.Instance.GetTimeStamp(true));
        else
            RecordSign();
        if (request.state == 0)
            Player.exchangeModel.SetOpenNum(1);
        Player.userDataModel.SetExchangeLevel(StoreReports.Level);
        ExchangeNewViewLogic.Show(request.state);
    }
}
