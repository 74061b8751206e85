/*
 * Draws one side of a level's row, asking the model on every Show whether the reward is reached
 * and claimed; it keeps no state of its own, so a claim or purchase becomes visible only when Show
 * is called again.
 */
using QTK;

/// <summary>The free or the golden reward of a level: locked, ready or taken.</summary>
public sealed class PuzzlePassSide : Component
{
    const float cliamNodeAlpha = 0.6f;

    public ProsperityAwardItemLogic Reward;
    public CanvasGroup ContentNode;
    public GameObject LockBtn, ClaimBtn, CheckIcon, PreviewBtn;
    public Animation LockIcon;

    public void Show(IPuzzlePassVO row, bool golden, bool isBig, BaseViewLogic owner)
    {
        GameObject.SetActive(row.HasReward(golden));
        if (!row.HasReward(golden))
            return;
        var pass = Player.puzzlePassModel;
        bool isReached = pass.IsReached(row, golden), isTaken = pass.IsClaimed(row, golden);
        Reward.SetCosplayUseBigImage(true);
        Reward.InitView(row.GetItemReward(golden), row.GetSpecialReward(golden), owner);
        Reward.SetSpecialBgAndNameShow(false);
        Reward.SetSpecialIconScale(new(isBig ? 1 : 0.9f));
        LockBtn.SetActive(!isReached);
        ClaimBtn.SetActive(isReached && !isTaken);
        CheckIcon.SetActive(isTaken);
        // A costume can be previewed while it is still locked, but no longer once it is taken.
        PreviewBtn.SetActive(row.GetCostume(golden) is not null && !isTaken);
        ContentNode.Alpha = isTaken ? cliamNodeAlpha : 1;
    }
}
