using QTK;

/// <summary>One reward: its picture, how many, and how long it lasts. Any screen can include "AwardItem".</summary>
public sealed class AwardItemLogic : Component
{
    public Image Icon;
    public Text Text;
    public Text timerText;
    public GameObject timerNode;

    [NotCopied] public ItemVO ItemVo;
    [NotCopied] public string spriteName;

    /// <param name="parent">Holds the picture for as long as it is open.</param>
    public void InitView(ItemVO data, BaseViewLogic parent)
    {
        (ItemVo, spriteName) = (data, RewardPicture.NameOf(data));
        RewardPicture.Show(data, parent, Icon, Text, timerNode, timerText);
    }

    public void SetSprite(Sprite sp)
    {
        if (sp is null)
            Logger.Error($"SetSprite... {spriteName}");
        else
            Icon.Sprite = sp;
    }
}
