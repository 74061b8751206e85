using QTK;

/// <summary>A step of the row: an egg with a surprise in it, or what came out.</summary>
public sealed class EasterRewardItemViewLogic : Component, IListItem<CommonConversionRewardItem, EasterViewLogic>
{
    public GameObject ImgArrowIcon, ImgItemBg, RewardNode;
    public AwardItemLogic ImgItemIcon;
    public Image ImgRewardIcon;
    public Text ProgressLab;

    public CommonConversionRewardItem data { get; set; }
    public EasterViewLogic parentLogic { get; set; }

    static CommonEasterConversionModel Model => ObjectManager.instance.commonEasterConversionModel;

    public void Init()
    {
        int step = data.rewardIdx;
        bool isWon = step < parentLogic.ShownSteps;
        if (step == 0)
            GameObject.Name = "Guide_Easter_RewardItem";
        ImgArrowIcon.SetActive(step < Model.StepCount - 1);
        ImgItemBg.SetActive(isWon);
        RewardNode.SetActive(!isWon);
        ImgItemIcon.InitView(data.rewardItem, parentLogic);
        ImgRewardIcon.Sprite = parentLogic.Load<Sprite>($"ui_easter_eggs_{step % parentLogic.imgBoxEggArr.Count + 1}");
        ProgressLab.Value = $"{Math.Min(step + 1, parentLogic.ShownSteps)}/{step + 1}";
    }

    public void OnClickPreview()
    {
        var bubble = new CosplayRewardViewData { rewardList = [data.rewardItem], pos = ImgRewardIcon.Transform.Position + new Vector3(0, 0.45f, 0) };
        ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(bubble, parentLogic.GameObject, parentLogic)?.Name("CosplayRewardView");
        Model.Report(CommonEasterConversionModel.StepPreviewed, data.rewardIdx);
    }
}
