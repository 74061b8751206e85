/// <summary>The month cards' icon at home.</summary>
public sealed class MonthCardViewIconLogic : MainUIButtonLogic
{
    public void OnClickUI()
    {
        if (!IsMutipleTouch())
            MonthCardViewLogic.Open();
    }
}
