using System.Globalization;
using QTK;

/// <summary>A bubble with what a chest holds. A costume can be seen in its place in the town.</summary>
public sealed class ChallengeGiftPreviewLogic : Component
{
    public Transform BubbleIcon;
    public Image RewardIcon;
    public Text RewardCount;
    public GameObject PreviewIcon;

    IChallengeRewardVO data;

    public void Init(IChallengeRewardVO _data, BaseViewLogic _parent)
    {
        data = _data;
        if (data.RewardList is not [var reward, ..])
            return;
        RewardIcon.Sprite = _parent.Load<Sprite>(RewardPicture.NameOf(reward));
        RewardCount.Value = RewardPicture.CountOf(reward);
        PreviewIcon.SetActive(RewardPicture.IsCostume(reward));
        // On the older map it stands beside its chest.
        BubbleIcon.LocalEulerAngles = new(0, 0, data.version == 1 ? -90 : 0);
    }

    public void OnPreview()
    {
        if (data?.Costume is not { } costume)
            return;
        var tasks = Player.townTaskModel;
        if (data.task_day < 1 || tasks.IsTaskCompleteById(data.task_day))
            TownSlotManager.Instance.PreviewCosplayByList(new() { [costume.id] = costume.itemValue }, true, isGlinting: true);
        else
            TipViewLogic.Show(
                LocalizedLang.GetUIValueByKey("challenge_reward_tips2", [tasks.GetTaskDayById(data.task_day).ToString(CultureInfo.InvariantCulture)]));
    }
}
