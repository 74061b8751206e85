/*
 * Books the asking before the view shows: one more on the count, the flag lowered, so IsDue stays
 * false until enough wins follow.
 */
using QTK;

public sealed class PushNoticePop() : MainPop(MainPopId.PUSH_NOTICE)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason) => Player.pushNoticeModel.CheckPushNoticeVisible();

    public override void Open(MainPopCheckData request)
    {
        Player.pushNoticeModel.SetPopShowNum(1);
        Player.pushNoticeModel.SetPopPassStageNum(true, 1);
        Show<PushNoticeViewLogic>(new PushNoticeViewData { isAutoPop = true }, ViewManager.ViewLayer.POP);
    }
}
