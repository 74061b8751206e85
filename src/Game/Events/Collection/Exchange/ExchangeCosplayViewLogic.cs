/*
 * Shows one place on the road according to its LookState, with the last place drawn as a box
 * instead of a costume. The road's Fill sets row, state and position, and the click handlers rely
 * on them. A click closes the market by an event and opens the costume picker, whose close
 * callback has the model show the market again while a run is on.
 */
using QTK;

/// <summary>A look on the market's road, or the box at its end.</summary>
[PrefabPath("ExchangeCosplayItemNewView")]
public sealed class ExchangeCosplayViewLogic : BaseViewLogic
{
    public AniButton ContentNode, PreviewBtn, ConfirmButton;
    public GameObject BoxBubble, CostumeBubble, CompleteImg, Glow;
    public Image AwardIcon, ConfirmIcon;
    public Text ConfirmText;

    [NotCopied] public LookState mState;

    ExchangeRewardData mData;
    bool mIsLast;

    /// <summary>The picker on one of the market's looks; it leads back to the market.</summary>
    public static CosplayChoose_Exchange PickerOn(ExchangeRewardData row, BaseViewLogic from, bool isPreview)
    {
        var model = Player.exchangeModel;
        return new()
        {
            viewLogicFrom = from, isFocus = true, slotId = row.itemId, previewCosplayId = row.num, isPreview = isPreview, exchangePrice = row.price,
            exchangeIcon = model.TokenIcon, exchangeItemId = model.modelData.itemId, switchMapSource = SwitchMapSource.Exchang,
            closeCallBack = _ => model.UpdateCoplayChooseViewExit(),
        };
    }

    public void Fill(ExchangeRewardData row, bool isLast, LookState state, bool isGuide)
    {
        (mData, mIsLast, mState) = (row, isLast, state);
        // The box never counts as on sale. When it is Buyable, it has neither price button nor
        // glow, and its node can't be clicked; when it is Locked, it can be previewed like the
        // other looks.
        bool isOnSale = state == LookState.Buyable && !isLast;
        BoxBubble.SetActive(isLast);
        CostumeBubble.SetActive(!isLast);
        if (!isLast)
            CollectionScreens.ShowCostume(this, AwardIcon, row.itemId, row.num);
        ConfirmIcon.Sprite = Load<Sprite>(Player.exchangeModel.TokenIcon);
        ConfirmText.Value = $"{row.price}";
        ConfirmButton.SetSelfActive(isOnSale);
        Glow.SetActive(isOnSale);
        ContentNode.Interactable = isOnSale || state == LookState.Locked;
        PreviewBtn.SetSelfActive(ContentNode.Interactable);
        CompleteImg.SetActive(state == LookState.Owned);
        if (isOnSale && isGuide)
            ContentNode.GameObject.Name = "NewExchangeGuideItem";
    }

    public void OnClickPreview() => OpenPicker(true);
    /// <summary>
    /// Opens for buying only on the look that is for sale; otherwise it is a mere preview.
    /// </summary>
    public void OnClickBigPreview() => OpenPicker(mState != LookState.Buyable || mIsLast);
    public void OnClickConfirm() => OpenPicker(false);

    void OpenPicker(bool isPreview)
    {
        var source = PickerOn(mData, this, isPreview);
        // The place in the price list, which may differ from the place on the road, since GetRoad
        // moves owned looks to the front.
        source.exchangeItemIdx = mData.sameTypeIdx;
        CollectionScreens.OpenPicker(CustomEvent.EventTypeVal.ExchangePreviewCloseMainActivity, source);
    }
}
