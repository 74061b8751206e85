/*
 * Fills one pack's row and passes its clicks to the parent list. Init picks the face, writes the
 * offer into it and leaves it hidden; SetCurBgNodeActive or PlayItemAnimation shows it later. A
 * timer listener keeps the countdown current.
 */
using QTK;

/// <summary>A pack in a season's list. It has one face for looks and one for items.</summary>
public abstract class SeasonGiftItemLogic : EventTarget, IListItem<ShopVO, SeasonGiftListLogic>
{
    public List<GameObject> bgNodeList = [];
    /// <summary>The looks.</summary>
    public ListView scrollView;

    /// <summary>
    /// Set by Init, which must run before the methods that show or animate the row.
    /// </summary>
    [NotCopied] public GameObject curBgNode;

    public ShopVO data { get; set; }
    public SeasonGiftListLogic parentLogic { get; set; }

    protected override void OnCreate() => AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => ShowTime());

    public void Init()
    {
        bgNodeList.ForEach(static face => face.SetActive(false));
        // The order in bgNodeList counts: first the face for packs of looks only, then the one for
        // the rest.
        curBgNode = bgNodeList[data.HasSpecialsOnly ? 0 : 1];
        RectTransform.SetSize(1, curBgNode.RectTransform.Height);
        OfferFace.Show(curBgNode, data, data.getRewardList());
        OfferFace.Write(curBgNode, "titleText", data.Title);
        if (data.file.Length > 0 && OfferFace.Part(curBgNode, "showImage") is { } picture)
            picture.GetComponent<Image>().Sprite = parentLogic.Load<Sprite>(data.file);
        ShowTime();
    }

    public void SetCurBgNodeActive()
    {
        curBgNode.SetActive(true);
        // Only the face for looks has this list to fill.
        if (data.HasSpecialsOnly)
            scrollView.UpdateList(data.getSpecialRewardList(), (BaseViewLogic)parentLogic);
    }

    public void PlayItemAnimation(bool enter, Action finish)
    {
        SetCurBgNodeActive();
        this.PlayClip(curBgNode.GetComponent<Animation>(), enter ? "shop_ite_begin_ani" : "shop_ite_over_ani", finish);
    }

    public void OnClickBuyBtn() => parentLogic.Buy(data);
    public void OnClickLookBtn() => parentLogic.Look(data);

    void ShowTime()
    {
        // The timer can tick before Init has run, when data is still null. Below 0 seconds the
        // text is left as it is.
        if (data is not null && parentLogic.SecondsLeft(data) is >= 0 and var seconds)
            OfferFace.Write(curBgNode, "countDownTimeText", TimeUtils.GetTimeFormat(seconds));
    }
}
