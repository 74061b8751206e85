/// <summary>
/// A main-screen button that accepts a race model without using it.
/// </summary>
[StandIn]
public sealed class RankingIconUIViewLogic : MainUIButtonLogic
{
    public void SetData(RankingTypeBaseModel model) { }
}
