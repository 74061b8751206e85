/*
 * Draws one step of the rabbit's row and redraws it when an egg has been painted. Init decides
 * between egg and prize by the view's ShownSteps. EventUpdateUI runs it again on the view's event,
 * and the cell of the painted step hands its egg back through the event's callBack.
 */
using QTK;

/// <summary>A step of the row: an egg with a surprise in it, or what came out.</summary>
public sealed class EasterRewardItemViewLogic : EventTarget, IListItem<CommonConversionRewardItem, EasterViewLogic>
{
    /// <summary>What has a count below it is smaller, so that both fit into the frame.</summary>
    const float LookScale = 0.86f, CountedScale = 0.66f;

    public GameObject ImgArrowIcon, ImgItemBg, RewardNode;
    public AwardItemLogic ImgItemIcon;
    public Image ImgRewardIcon;
    public Text ProgressLab;

    public CommonConversionRewardItem data { get; set; }
    public EasterViewLogic parentLogic { get; set; }

    static CommonEasterConversionModel Model => Player.commonEasterConversionModel;

    protected override void OnCreate() => AddEventListener(CustomEvent.EventTypeVal.EasterMainUIRewardUpdate, EventUpdateUI);

    public void Init()
    {
        int step = data.rewardIdx;
        // Asks the view, not the model: the model counts a step as soon as it is paid, while its
        // egg is still being painted.
        bool isWon = step < parentLogic.ShownSteps;
        if (step == 0)
            GameObject.Name = "Guide_Easter_RewardItem";
        // The arrow points on to the next step, so the last has none: of 6 steps, 0 to 4 show it.
        ImgArrowIcon.SetActive(step < Model.StepCount - 1);
        ImgItemBg.SetActive(isWon);
        RewardNode.SetActive(!isWon);
        var prize = Model.PrizeOf(data);
        ImgItemIcon.InitView(prize, parentLogic);
        ImgItemIcon.Transform.LocalScale = new(RewardPicture.IsCostume(prize) ? LookScale : CountedScale);
        // Pictures are numbered from 1 and repeat: with 5 eggs, steps 0 and 5 both use number 1.
        ImgRewardIcon.Sprite = parentLogic.Load<Sprite>($"ui_easter_eggs_{step % parentLogic.imgBoxEggArr.Count + 1}");
        // With 2 steps shown as painted, step 0 reads 1/1 and step 4 reads 2/5.
        ProgressLab.Value = $"{Math.Min(step + 1, parentLogic.ShownSteps)}/{step + 1}";
    }

    /// <summary>The egg that was just painted keeps its secret until the chest opens.</summary>
    public void EventUpdateUI(int tag, object news)
    {
        // The event can arrive before the list has given this cell a step.
        if (data is null)
            return;
        Init();
        if (news is not EasterRewardItemUpdateData painted || painted.idx != data.rewardIdx)
            return;
        // Init has just drawn this step as won, since ShownSteps counts it by now. That is turned
        // back, so that the reward can come out of the egg.
        ImgItemBg.SetActive(false);
        RewardNode.SetActive(true);
        painted.callBack(ImgRewardIcon.Transform);
    }

    public void OnClickPreview()
    {
        var bubble = new CosplayRewardViewData { rewardList = [Model.PrizeOf(data)], pos = ImgRewardIcon.Transform.Position + new Vector3(0, 0.45f, 0) };
        ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(bubble, parentLogic.GameObject, parentLogic)?.Name("CosplayRewardView");
        Model.Report(CommonEasterConversionModel.StepPreviewed, data.rewardIdx);
    }
}
