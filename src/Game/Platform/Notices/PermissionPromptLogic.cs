using QTK;

/// <summary>A friendly word, and a reward, before the phone asks for a permission.</summary>
public abstract class PermissionPromptLogic : CountedDialogLogic
{
    public GameObject TipNode;
    public Image ImgTipIcon;
    public Text TextTip;

    /// <summary>What a yes is paid with; null for nothing.</summary>
    protected abstract ItemVO Reward { get; }

    public override void OnEnter()
    {
        var reward = Reward;
        TipNode.SetActive(reward is not null);
        if (reward is not null)
            (ImgTipIcon.Sprite, TextTip.Value) = (Load<Sprite>(RewardPicture.NameOf(reward)), RewardPicture.CountOf(reward));
    }

    public override void OnExit()
    {
        if (DataOrNew<PushNoticeViewData>().isAutoPop)
            DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, null);
        base.OnExit();
    }

    public abstract void onClickYes();
    public virtual void onClickClose() => CloseViewAin();
    public virtual void onClickLater() => CloseViewAin();

    /// <summary>The list pays it.</summary>
    protected static void Present(ItemVO reward, InfoReportSource source)
    {
        if (reward is not null)
            ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(
                new CommonReceiveRewardsViewData { rewardList = [reward], from = source }, ViewManager.ViewLayer.POP, true);
    }
}
