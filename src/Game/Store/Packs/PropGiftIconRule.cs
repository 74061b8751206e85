/// <summary>
/// Shows the prop pack's icon while its activity is open, and gives the icon its model.
/// </summary>
public sealed class PropGiftIconRule() : MainIconRule(MainUIButtonType.CommonGiftIconUIView2_Right)
{
    public override bool IsOpen => Player.commonPropGiftModel.JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM);
    public override void Shown(GameObject icon) => icon.GetComponent<CommonGiftIconUIViewLogic>().SetData(Player.commonPropGiftModel);
}
