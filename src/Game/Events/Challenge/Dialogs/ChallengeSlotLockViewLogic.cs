/*
 * Shows a text with at most one won item, and runs the caller's callback from OnExit, not from the
 * button.
 */
using QTK;

/// <summary>A costume is won, but the town has no place for it yet.</summary>
[PrefabPath("ChallengeSlotLockView")]
public sealed class ChallengeSlotLockViewLogic : DialogLogic
{
    public Text UnlockText;
    public Transform panelRewards;
    public GameObject m_Item;

    ChallengeSlotLockViewData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<ChallengeSlotLockViewData>();
        // Matches a list of exactly one; with no reward or several, no item is cloned and the text
        // stands alone.
        if (Data.itemRewardList is [var reward])
            CloneGamemObject(m_Item, panelRewards, default).GetComponent<CommonReceiveRewardsItemLogic>().UpdateView(reward, true);
        UnlockText.Value = Data.Text;
    }

    public override void OnExit()
    {
        base.OnExit();
        Data.Callback?.Invoke();
    }

    public void OnClamClick() => CloseViewAin();
}
