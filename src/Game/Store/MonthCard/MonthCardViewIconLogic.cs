/// <summary>The month cards' icon at home.</summary>
public sealed class MonthCardViewIconLogic : MainUIButtonLogic
{
    public QTK.AniButton BtnIcon;

    public override void init() => (BtnIcon.CanChangeMaterial, BtnIcon.EnableClickSound) = (false, false);

    public void OnClickUI()
    {
        if (!IsMutipleTouch())
            MonthCardViewLogic.Open();
    }
}
