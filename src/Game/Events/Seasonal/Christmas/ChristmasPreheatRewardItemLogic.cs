/*
 * Fills one row of the decoration list and handles its two buttons. Init works out whether the
 * slot is closed, the look is still lacking or it is ready, and Show turns the saved state into a
 * text, a button or a tick. A ready decoration seen for the first time gets its button through a
 * short animation. Both preview and use leave the list through the parent's PreviewCallBack.
 */
using QTK;

/// <summary>A decoration with the level that brings it, the button that places it, or a tick.</summary>
public sealed class ChristmasPreheatRewardItemLogic : Component, IListItem<ChristmasPreheatRewardItemData, ChristmasPreheatRewardViewLogic>
{
    const float RevealAfter = 0.8f;

    public Image AwardIconImg;
    public GameObject UseItBtn, CompleteImg;
    public Text NameLab, InfoLab, UseLab;

    public ChristmasPreheatRewardItemData data { get; set; }
    public ChristmasPreheatRewardViewLogic parentLogic { get; set; }

    static ChristmasModel Model => Player.christmasModel;

    public void Init()
    {
        var (look, idx) = data;
        if (RewardPicture.NameOf(look) is { Length: > 0 } picture)
            AwardIconImg.Sprite = parentLogic.Load<Sprite>(picture);
        (NameLab.Value, UseLab.Value) = (EventPrizes.CaptionOf(look), EventPrizes.ButtonOf(look));
        // A closed slot comes before ownership: even an owned look then shows only the hint and no
        // button.
        bool isClosed = EventPrizes.IsSlotClosed(look), isReady = !isClosed && !EventPrizes.IsMissingLook(look);
        int state = isReady ? Model.GetCellItemUseItState(idx) : 0;
        InfoLab.Value = isClosed ? LocalizedLang.GetUIValueByKey(LangTypeKey.ChristmasActivities_rewardstips)
            : isReady ? LocalizedLang.GetUIValueByKey("Christmas_yours")
            : WaitText(idx);
        Show(state);
        if (!isReady || state != 0)
            return;
        // Saved before the animation starts, so a list closed early shows the button directly next
        // time.
        Model.SetCellItemUseItState(null, idx, ChristmasModel.Offered);
        this.After(RevealAfter, () => this.PlayClip(GetComponent<Animation>(), "ChristmasPreheatRewardItem_ani", () => Show(ChristmasModel.Offered)));
    }

    public void OnClickPreview()
    {
        // Read now, because the list has been closed by the time the player returns from the
        // preview.
        int lit = parentLogic.Data.maxUnLockIdx;
        Model.Preview([data.data], 3, parentLogic.PreviewCallBack, () =>
        {
            ChristmasPreheatViewLogic.Open();
            ChristmasPreheatRewardViewLogic.Open(new() { maxUnLockIdx = lit });
        });
    }

    public void OnClickUse()
    {
        // The state is stored first, then the look is placed, and the screens close last, as Place
        // asks for. An entry that is not a look only closes them.
        if (data.data is ItemRewardVO { itemType: ItemRewardType.Cosplay } look)
        {
            Model.SetCellItemUseItState(null, data.itemIdx, ChristmasModel.InUse);
            EventPrizes.Place(look);
        }
        parentLogic.PreviewCallBack();
    }

    /// <summary>Past the last level of the main line there is no number to name, but the challenge's levels count as well.</summary>
    static string WaitText(int idx) => Model.LevelFor(idx) is var level && level <= GameDataModel.GetMaxLevelID(GameConst.GAME_LANGUAGE)
        ? LocalizedLang.GetUIValueByKey(LangTypeKey.ChristmasActivities_rewardstips1, $"{level}")
        : LocalizedLang.GetUIValueByKey(LangTypeKey.Halloween_activity_button3, $"{Model.WinsFor(idx)}");

    void Show(int state)
    {
        InfoLab.SetSelfActive(state == 0);
        UseItBtn.SetActive(state == ChristmasModel.Offered);
        CompleteImg.SetActive(state == ChristmasModel.InUse);
    }
}
