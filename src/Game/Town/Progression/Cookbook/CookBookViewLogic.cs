/*
 * Shows the recipes of the chosen tab in pages and plays the book's opening and closing. OnEnter
 * reports the visit, starts listening and fills the list; a tab click stores the new type and then
 * rebuilds the list and the buttons from it. Buttons and events that close the book all end in
 * Close, which reports a reason before the view goes.
 */
using QTK;
using static TopUIInfoType;

/// <summary>Aunt Hazel's recipe book, nine dishes to a page.</summary>
[PrefabPath("CookBookView")]
public sealed class CookBookViewLogic : BaseViewLogic, IBaseViewAnimation
{
    /// <summary>What a recipe's page says when it has the book closed.</summary>
    public const int Bought = 1, Jumping = 2;
    const int DishesOnPage = 9;

    public static readonly TopUIInfoType[] TopSub = [COIN, MONEY, STAR];

    public CanvasGroup GrayBg;
    public Text titleText;
    public GameObject decorateNode, BtnNormal, BtnSpecial, BtnNormalSelect, BtnSpecialSelect;
    public FlipPageListView PageItemScrollView;
    public Animation UIViewAnim;
    public Puppet Book;

    /// <summary>Seconds for which the first page stays empty: the cover is still over it.</summary>
    [NotCopied] public float ShowListDelay = 0.7f;

    int m_CurTabType = ICookBookVO.NormalType;

    static CookBookModel Model => Player.cookBookModel;

    public override void OnEnter()
    {
        // The report reads the red point, so it has to go out before the next line clears it.
        CookBookReports.BookOpened();
        Model.SetRedPoint(false);
        // The page now open is passed along, so a recipe that changes does not turn the reader
        // away from it.
        AddEventListener(UserEventType.COOK_BOOK_UPDATE, (_, _) => InitView(PageItemScrollView.m_NowIndex));
        AddEventListener(UserEventType.COOK_BOOK_CLOSE_VIEW, CloseCookBookView);
        AddEventListener(UserEventType.START_STORY, CloseCookBookView);
        this.CoverHud(TopSub);
        InitView();
        UpdateBtnState();
    }

    public void EnterAnimation(Action onComplete)
    {
        GrayBg.Alpha = 0;
        GrayBg.FadeTo(1, 0.3).SetEase(Ease.InSine);
        this.PlayClip(UIViewAnim, "show");
        Book.SetAnimation(0, "book_idle", true);
        // Two holds of 0.5 seconds follow each other: the closed book idles, then the cover opens.
        // onComplete runs after about one second.
        this.HoldTouchesFor(0.5, () =>
        {
            Book.SetAnimation(0, "book_open", false);
            AudioManager.Instance.PlayEffect("sound_main_caipuchuxian");
            this.HoldTouchesFor(0.5, onComplete);
        });
    }

    public void InitView(int page = -1)
    {
        // Twenty recipes make pages of 9, 9 and 2; an empty list makes no page at all.
        var pages = CookBookManager.Instance.GetCookBookListByType(m_CurTabType).Chunk(DishesOnPage).Select(static dishes => dishes.ToList()).ToList();
        PageItemScrollView.UpdateList(pages, this, page);
    }

    public void UpdateBtnState()
    {
        bool isNormal = m_CurTabType == ICookBookVO.NormalType, hasSpecials = Model.IsActiveSpecial();
        BtnNormalSelect.SetActive(isNormal);
        BtnNormal.SetActive(!isNormal);
        BtnSpecial.SetActive(isNormal && hasSpecials);
        BtnSpecialSelect.SetActive(!isNormal && hasSpecials);
        decorateNode.SetActive(!isNormal);
        titleText.Value = LocalizedLang.GetUIValueByKey(isNormal ? LangTypeKey.Recipes : LangTypeKey.Reci_special);
    }

    public void OnBtnNormalClick() => ShowTab(ICookBookVO.NormalType);
    public void OnBtnSpecialClick() => ShowTab(ICookBookVO.SpecialType);
    public void OnClickTurn(bool isBack) => PageItemScrollView.FlipPageLeftRight(isBack);
    public void OnCloseClick() => Close(1);
    public void OnClickEmpty() => Close(2);
    /// <summary>
    /// The sender's payload picks the reported reason: Bought gives 4, Jumping gives 3, and
    /// anything else, null included, counts as 1.
    /// </summary>
    public void CloseCookBookView(int tag, object payload) => Close(payload switch { Bought => 4, Jumping => 3, _ => 1 });

    public void ExitAnimation(Action onComplete)
    {
        Book.SetAnimation(0, "book_close", false);
        GrayBg.FadeTo(0, 0.5).SetEase(Ease.InSine);
        // The cover gets half a second to close before the view's own clip hides it. onComplete is
        // tied to the end of that clip.
        this.After(0.5, () => this.PlayClip(UIViewAnim, "hide", onComplete));
    }

    void ShowTab(int type)
    {
        // The type has to change first, because both calls below read it.
        m_CurTabType = type;
        InitView();
        UpdateBtnState();
    }

    void Close(int reason)
    {
        CookBookReports.BookClosed(reason);
        CloseViewAin();
    }
}
