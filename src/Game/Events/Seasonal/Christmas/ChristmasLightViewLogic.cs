/*
 * Switches a light between bright and dark and, on a tap, opens a bubble with the reward at its
 * index. SetInitData has to come first, as it gives the index and the bubble's parent.
 */
using QTK;

/// <summary>A light on the tree. A tap shows the decoration that it stands for.</summary>
public sealed class ChristmasLightViewLogic : Component
{
    const float BubbleSeconds = 2;

    public GameObject ImgLightDark, ImgLightBright;

    BaseViewLogic mAddViewLogic;
    GameObject bubbleParent;
    /// <summary>
    /// No entry has the index -1, so a tap before SetInitData does nothing.
    /// </summary>
    int mIdx = -1;

    public void SetInitData(int idx, BaseViewLogic viewLogic, GameObject gObj) => (mIdx, mAddViewLogic, bubbleParent) = (idx, viewLogic, gObj);

    public void SetBrightDarkState(bool isBright)
    {
        ImgLightBright.SetActive(isBright);
        ImgLightDark.SetActive(!isBright);
    }

    public void OnClickIconUI()
    {
        if (ChristmasBaseModel.Current.GetItemByIdx(mIdx) is not { } look)
            return;
        var data = new CosplayRewardViewData { rewardList = [look], pos = Transform.Position - new Vector3(0, 0.15f, 0), autoClose = BubbleSeconds };
        ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(data, bubbleParent, mAddViewLogic).Name = "CosplayRewardView";
    }
}
