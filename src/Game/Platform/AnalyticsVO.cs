/// <summary>
/// Holds a whole-number count and a decimal amount, both zero at first.
/// </summary>
[StandIn]
public class AnalyticsVO : QTK.BaseVO
{
    public int IAP_count;
    public decimal IAP_amount;
}
