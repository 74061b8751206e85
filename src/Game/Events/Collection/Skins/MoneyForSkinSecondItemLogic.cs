/*
 * Draws one look of an unfolded group and leads to the picker, where it can be tried on or bought.
 * OnEnter turns the look's state and mayBuy into mCanBuy, which decides between the price button
 * and the name. Preview and confirm both end in OpenPicker and differ in what they report; whether
 * the picker offers a sale depends on mCanBuy, not on the button pressed.
 */
using QTK;
using static MoneyForSkinItemLogic;

/// <summary>One look in the shop.</summary>
[PrefabPath("MoneyForSkinSecondItem")]
public sealed class MoneyForSkinSecondItemLogic : BaseViewLogic
{
    public Transform ItemNode;
    public AniButton ImgBg, ConfirmButton;
    public Image ImgBgIcon, ConfirmIcon;
    public GameObject ImgLock, CompleteImg, PreviewBtn;
    public Text ConfirmText, NameText;

    MoneyForSkinSecondItemData data;
    bool mCanBuy;

    MoneyForSkinSmallCellData Look => data.cellData;
    string LookId => $"{Look.slotId}|{Look.skinId}";

    (CosplayConsumeType Type, string Icon) Currency => (EItemID)Look.needItemId switch
    {
        EItemID.Money => (CosplayConsumeType.CCT_MONEY, "ui_commo_small_diamond"),
        EItemID.Coin => (CosplayConsumeType.CCT_COIN, "common_gold_small_new"),
        _ => (CosplayConsumeType.CCT_Star, "uimain_star"),
    };

    public override void OnEnter()
    {
        data = DataOrNew<MoneyForSkinSecondItemData>();
        var state = Look.State;
        // A buyable look whose turn has not come stays false here; it can be previewed, but shows
        // no price button.
        mCanBuy = state == LookState.Buyable && data.mayBuy;
        CollectionScreens.ShowCostume(this, ImgBgIcon, Look.slotId, Look.skinId);
        ImgBgIcon.Material = state == LookState.Locked ? Load<Material>("UI_UIGray") : null;
        NameText.Value = CollectionScreens.CostumeName(Look.slotId, Look.skinId);
        NameText.SetSelfActive(!mCanBuy);
        ConfirmIcon.Sprite = Load<Sprite>(Currency.Icon);
        ConfirmText.Value = $"{Look.price}";
        ConfirmButton.SetSelfActive(mCanBuy);
        ImgLock.SetActive(state == LookState.Locked);
        CompleteImg.SetActive(state == LookState.Owned);
        PreviewBtn.SetActive(state == LookState.Buyable);
        // The background answers a click just where a tip is useful: on a locked look, or on one
        // that must wait for its turn.
        ImgBg.Interactable = !mCanBuy && state != LookState.Owned;
        if (data.isGuide)
            (GameObject.Name, ConfirmButton.GameObject.Name) = ("GuideMoneyForSkinSecondItem", "GuideMoneyForSkinSecondItemBtnConfirm");
    }

    public void DropIn(float delay)
    {
        var fade = ItemNode.GameObject.GetOrAdd<CanvasGroup>();
        (fade.Alpha, ItemNode.LocalPosition) = (0, new(0, 100, 0));
        // The cell is already transparent and 100 too high while the delay runs. It then falls 10
        // past its place and springs back: with a delay of 0.1 it rests at 0.6.
        new Sequence().AppendInterval(delay).Append(ItemNode.LocalMoveYTo(-10, 0.3)).Join(fade.FadeTo(1, 0.3)).Append(ItemNode.LocalMoveYTo(0, 0.2))
            .SetTarget(this);
    }

    public void OnClickPreview() => OpenPicker(PreviewReport);
    public void OnClickConfirm() => OpenPicker(BuyReport);

    /// <summary>
    /// An active lock means the look is locked; without it the look is merely waiting for its turn,
    /// and the other text is shown.
    /// </summary>
    public void OnClickBackground()
        => TipViewLogic.Show(LocalizedLang.GetUIValueByKey(ImgLock.ActiveSelf ? LangTypeKey.Decoration_title1 : LangTypeKey.Decoration_title));

    void OpenPicker(int report)
    {
        EventDotMoneyForSkinItem(report, data.configId, LookId, null);
        // The event named here is the one on which the shop closes itself.
        CollectionScreens.OpenPicker(CustomEvent.EventTypeVal.MoneyForSkinPreviewCloseMainUI, new CosplayChoose_Star
        {
            viewLogicFrom = parentViewLogic, isFocus = true, slotId = Look.slotId, curCosplayId = Look.skinId, curConsumeNum = Look.price,
            curConsumeType = Currency.Type, isPreview = !mCanBuy, groupId = data.configId, unlockCount = data.unlockCount,
            switchMapSource = SwitchMapSource.Star,
            closeCallBack = tag =>
            {
                if (report == PreviewReport)
                    EventDotMoneyForSkinItem(PreviewEndReport, data.configId, LookId, null);
                // The shop returns only if the picker closes with tag 0 and the look is not priced
                // in Money, the currency with the diamond icon.
                if (tag == 0 && Look.needItemId != (int)EItemID.Money)
                    MoneyForSkinViewLogic.Show(MoneyForSkinViewData.Reopened);
            },
        });
    }
}
