/*
 * Fills one place of the carousel with the page for its data. Init parks whatever page the place
 * held, takes the page kept under this item index or builds one by pack type, and then attaches
 * and shows it. It needs data and a gift centre as parentLogic first; without them it returns and
 * changes nothing.
 */
using QTK;

/// <summary>A place in the gift centre's carousel. Pages are made once, and move from place to place.</summary>
public sealed class GiftIntegrationPageItemLogic : Component, IListItem<GiftIntegrationPageDataVO, BaseViewLogic>
{
    public GameObject ContentBg;

    [NotCopied] public GiftPageLogic viewLogic;

    public GiftIntegrationPageDataVO data { get; set; }
    public BaseViewLogic parentLogic { get; set; }

    public void Init()
    {
        if (data is null || parentLogic is not GiftIntegrationViewLogic centre)
            return;
        // Parking has to come before the new page is attached, since it moves out all children of
        // ContentBg.
        centre.AddCacheObject(ContentBg.Transform);
        viewLogic = centre.GetViewLogicDicByIdx(data.itemIdx) ?? MakePage()?.GetComponent<GiftPageLogic>();
        if (viewLogic is null)
            return;
        centre.AddViewLogicDic(data.itemIdx, viewLogic);
        viewLogic.Transform.SetParent(ContentBg.Transform, false);
        viewLogic.Transform.LocalIdentity();
        viewLogic.GameObject.SetActive(true);
    }

    /// <summary>
    /// A type without an arm gives null, and the place then stays empty.
    /// </summary>
    GameObject MakePage() => data.activityTypeId switch
    {
        ActivityTypeID.ICE => Make<IceGiftNewViewLogic>(),
        ActivityTypeID.COMMON_GOLD_GIFT => Make<GiftIntegrationCommonGoldViewLogic>(),
        ActivityTypeID.COMMON_DIAMOND_GIFT => Make<GiftIntegrationCommonGemViewLogic>(),
        ActivityTypeID.COMMON_MIXTURE_GIFT => Make<GiftIntegrationCommonMixtureViewLogic>(),
        ActivityTypeID.PREFERENTIAL_GIFT_GEM => Make<GiftIntegrationStrategyGemViewLogic>(),
        ActivityTypeID.PREFERENTIAL_GIFT_GOLD => Make<GiftIntegrationStrategyGoldViewLogic>(),
        _ => null,
    };

    GameObject Make<T>() where T : GiftPageLogic => ViewManager.Instance.ShowItem<T>(null, ContentBg, parentLogic);
}
