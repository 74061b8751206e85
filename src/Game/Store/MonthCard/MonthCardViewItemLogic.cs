/// <summary>A card on the month cards' screen: to be bought, to be claimed, or claimed for today.</summary>
public class MonthCardViewItemLogic : MonthCardShopItemLogic
{
    public GameObject receiveBtn, receivedBtn;

    int DayState => Cards.JudgeIntradayIsGetReward(Cards.GetMonthCardItemDataByShopVO(data));
    protected override bool IsForSale => DayState == MonthCardModel.NotValid;

    public override void UpdateView()
    {
        base.UpdateView();
        receiveBtn.SetActive(DayState == MonthCardModel.Claimable);
        receivedBtn.SetActive(DayState == MonthCardModel.Claimed);
    }

    public void PlayItemAnimation()
    {
        SetCurBgNodeShow(true);
        curBgNode.GetComponent<Animation>().Play();
    }

    public void OnClickReceiveBtn()
    {
        Cards.Claim(data);
        UpdateView();
    }
}
