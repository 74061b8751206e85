using QTK;

/// <summary>Who runs the best restaurant. Closed for now.</summary>
public class OperatorRankingModel : BaseModel
{
    /// <summary>Sends last week's prize, once.</summary>
    public void SendOperatorRankingRewardEmail() { }

    public bool JudgeOperatorRankingSysIsOpen() => false;
}
