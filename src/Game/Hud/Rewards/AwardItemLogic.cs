using QTK;

/// <summary>One reward: its picture, how many, and how long it lasts. Any screen can include "AwardItem".</summary>
public sealed class AwardItemLogic : Component
{
    const float NameSize = 20;
    const float WidthAlone = 540, WidthOfMany = 140;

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

    /// <summary>A look has its name where others have their count. Alone in its row it is shown large.</summary>
    public void ShowLook(ItemRewardVO look, BaseViewLogic parent, bool isAlone)
    {
        var tables = StoryDataManager.Instance;
        Text.RectTransform.SetSize(0, isAlone ? WidthAlone : WidthOfMany);
        Text.Value = LocalizedLang.getString(tables.GetCosplayItemByCoplayId(look.id, look.itemValue)?.des ?? "");
        if (!isAlone)
        {
            (Text.FontSize, Text.ShrinksToFit) = (NameSize, true);
            return;
        }
        Icon.Sprite = parent.Load<Sprite>(tables.GetBigCosplayNameByCosplayId(look.id, look.itemValue) ?? "") ?? Icon.Sprite;
        Icon.Transform.LocalScale = new(1.4f);
        Text.Transform.LocalPosition -= new Vector3(0, 10, 0);
    }

    public void SetSprite(Sprite sp)
    {
        if (sp is null)
            Log.E($"SetSprite... {spriteName}");
        else
            Icon.Sprite = sp;
    }
}
