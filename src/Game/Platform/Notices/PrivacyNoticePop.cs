using QTK;

public sealed class PrivacyNoticePop() : MainPop(MainPopId.PRIVACY_NOTICE)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => Player.pushNoticeModel.CheckADPrivacyVisible(Player.mainPopModel.GetPopLevelSign((int)Id));

    /// <summary>With nothing to offer there is no need for a word before the phone's own question.</summary>
    public override void Open(MainPopCheckData request)
    {
        if (Player.pushNoticeModel.GetADPrivacyReward() is not { num: > 0 })
        {
            SDKManager.Instance.nativeManager.RequestPrivacyTrack();
            return;
        }
        Show<PrivacyTrackViewLogic>(new PrivacyTrackViewData { isAutoPop = true }, ViewManager.ViewLayer.POP);
        Player.mainPopModel.SavePopLevelSign((int)Id);
    }
}
