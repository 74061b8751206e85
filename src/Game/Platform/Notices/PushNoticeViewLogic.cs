/*
 * A yes sends the player to the phone's question, and no callback brings the answer: OnPause reads
 * the permission when the game resumes. Once it is granted the view closes and presents the
 * reward, which the profile records as given.
 */
using QTK;

/// <summary>Asks the player to allow notices.</summary>
[PrefabPath("PushNoticeView")]
public sealed class PushNoticeViewLogic : PermissionPromptLogic
{
    bool isAsking, isAnswered;

    static UserDataModel Profile => Player.userDataModel;

    protected override ItemVO Reward
        => Profile.userDataVo is not { isNoticeReward: true }
            && Player.pushNoticeModel.GetLocalConfigRewardData() is [> 0 and var item, > 0 and var count]
            ? new() { id = item, num = count }
            : null;

    /// <summary>It stays open while the phone asks.</summary>
    public override void onClickYes()
    {
        isAsking = true;
        SDKManager.Instance.SetPushState(true, "default");
    }

    /// <summary>The player is back from the phone's question.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused)
            return;
        bool isAllowed = SDKManager.Instance.noticeManager.GetPushState();
        // Only after a press on yes; other returns to the game stay silent.
        if (isAsking && !isAllowed)
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("Notification_Off_Tips"));
        isAsking = false;
        if (!isAnswered && isAllowed)
        {
            // Keeps a second resume from closing and paying again.
            isAnswered = true;
            // Read before the next line, because Reward is null once the profile is marked.
            var reward = Reward;
            Profile.SetIsNoticeReward(true);
            TipNode.SetActive(false);
            CloseViewAin();
            Present(reward, InfoReportSource.Notice);
        }
        DispatchEvent(UserEventType.NOTICE_SET_UPDATE_EVENT, null);
    }
}
