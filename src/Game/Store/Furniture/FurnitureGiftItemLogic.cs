/*
 * Draws one reward of the gift: Init reads data and parentLogic, so both must be set before it
 * runs.
 */
using QTK;

/// <summary>One look of the furniture gift, with a tick if the player has it already.</summary>
public sealed class FurnitureGiftItemLogic : Component, IListItem<ItemRewardVO, BaseViewLogic>
{
    public Image Icon;
    public Text Label;
    public GameObject Owned;

    public ItemRewardVO data { get; set; }
    public BaseViewLogic parentLogic { get; set; }

    public void Init()
    {
        // Stays null for a reward that is no costume; that one shows its count and gets no tick.
        var look = RewardPicture.IsCostume(data) ? StoryDataManager.Instance.GetCosplayItemByCoplayId(data.id, data.itemValue) : null;
        // Without a picture name the icon keeps its sprite.
        if (RewardPicture.NameOf(data) is { Length: > 0 } picture)
            Icon.Sprite = parentLogic.Load<Sprite>(picture);
        Label.Value = look is null ? RewardPicture.CountOf(data) : LocalizedLang.getString(look.des);
        Owned.SetActive(look is not null && !Player.cosplayDataModel.isCosplayLock(data.id, data.itemValue));
    }
}
