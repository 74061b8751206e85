/*
 * Draws one recipe as a card for lists and other views. Show, or setting data and parentLogic and
 * then calling Init, fills the whole card; UpdateData later redraws only the dish. A tap turns a
 * new recipe into a known one and opens its details.
 */
using QTK;

/// <summary>A recipe's card: a sketch while it is missing, pale while it waits for foods, in full colour once it is made.</summary>
public sealed class CookBookItemLogic : Component, IListItem<CookBookVO, BaseViewLogic>
{
    public AniButton clickNode;
    public Image qualityBg, cookBookIcon, qualityIcon;
    public GameObject newIcon, storyIcon, learnIcon;
    public Text DishName;
    public Animation ItemAnim;
    /// <summary>It can't be tapped.</summary>
    public bool IsOnlyShow;

    public CookBookVO data { get; set; }
    public BaseViewLogic parentLogic { get; set; }

    public void Show(CookBookVO recipe, BaseViewLogic view)
    {
        (data, parentLogic) = (recipe, view);
        Init();
    }

    public void Init()
    {
        clickNode.Enabled = !IsOnlyShow;
        // Without a row the card keeps the look it has; only the tap switch is set.
        if (data?.Row is not { } row)
            return;
        qualityBg.ShowSprite(parentLogic, ICookBookVO.GetIconBgByQuality(row.Type));
        qualityIcon.ShowSprite(parentLogic, ICookBookVO.GetQualityIconByQuality(row.Quality));
        ShowDish(row);
        DishName.Value = LocalizedLang.GetUIValueByKey(row.EnName);
        storyIcon.SetActive(row.StoryID > 0 || row.AddNPC > 0);
        learnIcon.SetActive(data.IsLearned);
        newIcon.SetActive(data.Status == CookBookStatus.NEW_LEARN);
    }

    /// <summary>Draws the dish as the book has it now. Its signs stay.</summary>
    public void UpdateData()
    {
        // Looks the record up by id, because InitData gives the model new records and the card may
        // still hold an old one.
        if (data is null || Player.cookBookModel.GetCookBookVOById(data.CookBookId) is not { Row: { } row } recipe)
            return;
        data = recipe;
        ShowDish(row);
    }

    /// <summary>Is out of sight, and pops in after a while.</summary>
    public void ShowItem(float delay)
    {
        ItemAnim.Sample("pop-in", 0);
        this.After(delay, () => ItemAnim.Play("pop-in"));
    }

    public void HideItem(float delay) => this.After(delay, () => ItemAnim.Play("pop-out"));

    public void OnClickCookBook()
    {
        if (IsOnlyShow)
            return;
        // Read before the status changes below: data may be the model's own record, and asking
        // afterwards would then report a new recipe as seen.
        bool isNew = data.Status == CookBookStatus.NEW_LEARN;
        if (isNew)
            Player.cookBookModel.ChangeCookBookStatus(data.CookBookId, CookBookStatus.OWN_LEARN, true);
        // Hidden by hand, since UpdateData leaves the signs alone.
        newIcon.SetActive(false);
        var details = new CookBookDetailsViewData { cookBookVO = data, IsNew = isNew ? 1 : 0 };
        ViewManager.Instance.ShowView<CookBookDetailsViewLogic>(details, ViewManager.ViewLayer.NORMAL, true);
    }

    void ShowDish(ICookBookVO row)
    {
        // A missing recipe whose PicName is "soup" shows "soup_sketch".
        cookBookIcon.ShowSprite(parentLogic, data.IsOwned ? row.PicName : row.PicName + "_sketch");
        cookBookIcon.GameObject.GetOrAdd<CanvasGroup>().Alpha = data.Status == CookBookStatus.OWN_NOT_LEARN ? 0.5f : 1;
    }
}
