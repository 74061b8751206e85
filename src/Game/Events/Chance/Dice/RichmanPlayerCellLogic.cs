/*
 * Animates the token for RichmanViewLogic, which calls PlayMoveAnim for each stone and
 * PlayFaceAnim at the end of the walk. It changes no balance: rewards come in already paid and are
 * only shown. With a reward the face waits for the reward view's callback; without one it appears
 * at once.
 */
using QTK;

/// <summary>The token: it hops from stone to stone, and shows what it thinks of the last one.</summary>
[PrefabPath("RichmanPlayerCell")]
public sealed class RichmanPlayerCellLogic : BaseViewLogic
{
    /// <summary>
    /// The board waits this long after each hop and scrolls at the same pace, so hop, wait and
    /// scroll stay in step.
    /// </summary>
    public const double StepSeconds = 0.6;

    public Transform ImgPlayer;
    public Animation Hop, ImgFaceBg;
    public Image ImgFace;

    Tween hideFace;

    public void PlayMoveAnim(Vector3 pos)
    {
        ImgFaceBg.SetSelfActive(false);
        // Turns the token the way it goes; a hop straight up keeps the old direction, and the
        // scale can't become 0.
        if (MathF.Abs(pos.X - Transform.LocalPosition.X) > 1)
            ImgPlayer.LocalScale = new(MathF.Sign(pos.X - Transform.LocalPosition.X), 1, 1);
        this.PlayClip(Hop, "jump");
        Transform.LocalMoveTo(pos, StepSeconds).SetEase(Ease.InOutQuad);
    }

    /// <param name="itemList">Paid already.</param>
    public void PlayFaceAnim(RichmanRewardVO rewardVo, List<ItemVO> itemList)
    {
        bool pays = itemList is { Count: > 0 };
        // The last cell has its own face, whether it pays or not.
        string face = rewardVo.Id >= RichmanModel.Cells.Count ? "ui_richman_destination" : pays ? "ui_richman_icon_happy" : "ui_richman_icon_unhappy";
        ImgFace.Sprite = Load<Sprite>(face);
        if (!pays)
        {
            _PlayFastAnim();
            return;
        }
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData
        {
            rewardList = itemList, isAddReward = false, isHaveDot = true, from = InfoReportSource.RichMan, callBack = _PlayFastAnim,
        }, ViewManager.ViewLayer.NORMAL, false);
        RichmanReports.Reward();
    }

    void _PlayFastAnim()
    {
        // The reward view may call back after the token is gone.
        if (!this.Exists())
            return;
        ImgFaceBg.SetSelfActive(true);
        this.PlayClip(ImgFaceBg, "ui_RichmanPlayerImgFaceBg_ani");
        // An earlier timer would hide the new face too soon.
        hideFace?.Kill();
        hideFace = Tween.After(1.5, () => ImgFaceBg.SetSelfActive(false)).SetTarget(this);
    }
}
