using QTK;

/// <summary>Who runs the best restaurant.</summary>
[StandIn]
public class OperatorRankingModel : BaseModel
{
    /// <summary>Sends last week's prize, once.</summary>
    public void SendOperatorRankingRewardEmail() { }

    public bool JudgeOperatorRankingSysIsOpen() => false;
}
