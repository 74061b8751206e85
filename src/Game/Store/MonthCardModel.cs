using QTK;

/// <summary>A card that pays every day for a month. Closed for now.</summary>
public class MonthCardModel : BaseModel
{
    public bool JudgeMonthCardSysOpen() => false;
}
