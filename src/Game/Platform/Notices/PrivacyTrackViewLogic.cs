/*
 * A yes asks the phone and leaves the view open. The answer comes back through SDKMessengerLogic
 * as PRIVACY_SET_UPDATE_EVENT, which closes the view and presents the reward if leave was given.
 * Closing or choosing later only logs and closes.
 */
using QTK;

/// <summary>Asks for leave to count how the game is played, on phones that want it asked.</summary>
[PrefabPath("PrivacyTrackView")]
public sealed class PrivacyTrackViewLogic : PermissionPromptLogic
{
    const string Opened = "g_jurisdiction_open", Closed = "g_jurisdiction_close";

    protected override ItemVO Reward => Player.pushNoticeModel.GetADPrivacyReward();

    public override void OnEnter()
    {
        base.OnEnter();
        EnterLogEvent(Opened, 1);
        AddEventListener(UserEventType.PRIVACY_SET_UPDATE_EVENT, OnPrivacyTrackUpdate);
    }

    public override void onClickYes()
    {
        EnterLogEvent(Opened, 2);
        SDKManager.Instance.nativeManager.RequestPrivacyTrack();
    }

    public override void onClickClose()
    {
        EnterLogEvent(Closed, 1);
        base.onClickClose();
    }

    public override void onClickLater()
    {
        EnterLogEvent(Closed, 2);
        base.onClickLater();
    }

    public void OnPrivacyTrackUpdate(int key, object val)
    {
        // Only the exact text "true" counts as a yes; null or any other text is a refusal. A yes
        // logs close 3, success 1 and close 4, a refusal close 3 and close 5.
        bool isGranted = val is "true";
        EnterLogEvent(Closed, 3);
        if (isGranted)
            EnterLogEvent("g_jurisdiction_success", 1);
        EnterLogEvent(Closed, isGranted ? 4 : 5);
        CloseViewAin();
        if (isGranted)
            Present(Reward, InfoReportSource.PrivacyTrack);
    }

    public void EnterLogEvent(string key, int value) => AnalyticInit.OnEvent("g_jurisdiction", Json.Write(new Dictionary<string, int> { [key] = value }));
}
