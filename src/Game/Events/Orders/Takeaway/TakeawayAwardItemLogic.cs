using QTK;

/// <summary>One tip, on the order slip or above a house that was served. It turns yellow when tips count twice.</summary>
public sealed class TakeawayAwardItemLogic : BaseViewLogic
{
    public Image ImgIcon;
    public Text LabNum;
    public GameObject TimerGo;
    public Text TimerGoText;
    public Color doubled;

    public void InitAwardItemData(ItemVO data, bool isDouble)
    {
        this.SetSelfActive(data is not null);
        if (data is null)
            return;
        RewardPicture.Show(data, this, ImgIcon, LabNum, TimerGo, TimerGoText);
        LabNum.Color = isDouble ? doubled : Color.White;
    }
}
