using QTK;

/// <summary>A card that pays every day for a month.</summary>
[StandIn]
public class MonthCardModel : BaseModel
{
    public bool JudgeMonthCardSysOpen() => false;

    [StandIn] public bool JudgeHaveCanCliamReward() => false;
    public void parseDataFromServer() { }
    public bool JudgeUserHadBuyMonthCard() => false;
}
