/*
 * Draws one reward cell, either an ordinary item or a special reward such as a person or a
 * costume. InitView picks the node to show and finds picture and text, through RewardPicture for
 * items and Describe for special rewards. The setters let the owning screen adjust the cell for
 * its own layout, and ProsperityHadGotRewardStatus switches it between waiting and claimed. Cells
 * can be filled again, so InitView sets the nodes and the scale anew.
 */
using QTK;

/// <summary>One reward of a level: an item with its count, a costume, or somebody to hire.</summary>
public class ProsperityAwardItemLogic : Component
{
    static readonly Color Waiting = new(120 / 255f, 45 / 255f, 29 / 255f, 1), Taken = new(162 / 255f, 123 / 255f, 115 / 255f, 1);

    public GameObject ItemRewardNode, SpecialRewardNode, ProsNumsNode, SpecialIconBg, SpecialBgLight, LevelRewardEffect, EffectTuoweiPros;
    public Text ProsNumsText, ItemText, SpecialText, AddProsNumsText;
    public Image ItemIcon, SpecialIcon;
    public Transform CellNode;

    [NotCopied] public ItemVO ItemVo;
    [NotCopied] public string spriteName;
    [NotCopied] public AMoreRewardData? SpecialData;
    /// <summary>
    /// Describe reads this while InitView runs, so it has to be set before InitView to have an
    /// effect.
    /// </summary>
    [NotCopied] public bool cosplayUseBigImage;

    static StoryDataManager Tables => StoryDataManager.Instance;

    /// <summary>
    /// Either argument may be null, and its node is then hidden. If both are given, spriteName ends
    /// up describing the special reward.
    /// </summary>
    public virtual void InitView(ItemVO data, AMoreRewardData? specialData, BaseViewLogic parent)
    {
        (ItemVo, SpecialData) = (data, specialData);
        ItemRewardNode.SetActive(data is not null);
        SpecialRewardNode.SetActive(specialData is not null);
        if (data is not null)
        {
            spriteName = RewardPicture.NameOf(data);
            ItemText.Value = RewardPicture.CountOf(data);
            SetSprite(ItemIcon, parent?.Load<Sprite>(spriteName));
        }
        if (specialData is not { } special)
            return;
        // The scale is written for each kind, so a cell that showed a person at 0.8 goes back to 1
        // for a costume.
        CellNode.LocalScale = new(special.reward_Type == EMoreRewardType.NPC ? 0.8f : 1);
        (spriteName, SpecialText.Value) = Describe(special);
        // An empty name means that Describe found no matching person or costume, so nothing is
        // loaded.
        if (!spriteName.IsNullOrEmpty())
            SetSprite(SpecialIcon, parent?.Load<Sprite>(spriteName));
    }

    public string GetFileName(ItemVO item) => StaticDataManager.instance.GetIItemVOByItemId(item.id)?.icon ?? "";

    /// <summary>The picture is fitted into its place.</summary>
    public void SetSprite(Image image, Sprite sp)
    {
        // The log names the picture through spriteName, so that field must be set before this
        // call. A missing sprite leaves the image as it was.
        if (sp is null)
            Log.E("SetSprite..." + spriteName);
        else
            (image.Sprite, image.PreserveAspect) = (sp, true);
    }

    public void SetSpecialTextShow(bool value) => SpecialText.SetSelfActive(value);
    public void SetSpecialBgLightShow(bool value) => SpecialBgLight.SetActive(value);
    public void SetLevelRewardNodeVis(bool value) => LevelRewardEffect.SetActive(value);
    public void SetCosplayUseBigImage(bool value) => cosplayUseBigImage = value;
    public void SetSpecialIconScale(Vector3 vec) => SpecialIcon.Transform.LocalScale = vec;

    public void SetSpecialBgAndNameShow(bool value)
    {
        SpecialIconBg.SetActive(value);
        SetSpecialTextShow(value);
    }

    public void SetProsNumsNodeShow(int prosNums)
    {
        ProsNumsNode.SetActive(true);
        ProsNumsText.Value = $"{prosNums}";
    }

    public void SetAddProsNums(int value)
    {
        // The effect's active state is also the flag that PlayGetProsNumAnimation checks, so this
        // must be called first. A value of 0 writes "+0" and keeps the animation from playing.
        EffectTuoweiPros.SetActive(value > 0);
        AddProsNumsText.Value = $"+{value}";
    }

    public void PlayGetProsNumAnimation()
    {
        if (EffectTuoweiPros.ActiveSelf)
            GetComponent<Animation>().Play();
    }

    /// <summary>What was claimed grows pale.</summary>
    public void ProsperityHadGotRewardStatus(float alpha, float timer)
    {
        foreach (var picture in (GameObject[])[ItemIcon.GameObject, CellNode.GameObject])
        {
            var group = picture.GetOrAdd<CanvasGroup>();
            // A fade still running would go on writing alpha over the new value, so it is stopped
            // first.
            group.KillTweens();
            if (timer > 0)
                group.FadeTo(alpha, timer);
            else
                group.Alpha = alpha;
        }
        // The text changes colour at once, even when the pictures fade over time. Alpha 1 gives
        // the waiting colour, 0.6 the taken one.
        ItemText.Color = SpecialText.Color = alpha >= 1 ? Waiting : Taken;
    }

    (string Sprite, string Name) Describe(AMoreRewardData reward)
    {
        // For a person the id is a key into NpcMap. For a costume it is the slot, and the number
        // picks the costume in that slot.
        var (id, number) = (reward.reward_id, reward.reward_num);
        if (reward.reward_Type == EMoreRewardType.NPC && Tables.NpcMap.GetItem(id) is { } person)
            return (person.PicPortrait + "_bg", LocalizedLang.GetStoryValueByKey(Tables.GetCharacterById(person.CharacterID)?.gameName ?? ""));
        if (reward.reward_Type == EMoreRewardType.CosPlay && Tables.GetCosplayItemByCoplayId(id, number) is { } costume)
            return (cosplayUseBigImage ? Tables.GetBigCosplayNameByCosplayId(id, number) : costume.fileName, LocalizedLang.GetUIValueByKey(costume.des));
        return ("", "");
    }
}
