/*
 * Plays the scene in which one recipe is made. OnEnter fills the pictures and starts the entry
 * clips; when ViewBegin ends, the manager makes the recipe and the button unlocks. Claiming plays
 * the exit clips, then offers PlayFlyAnimation by event to a listener that knows where the book
 * stands. Finish hands over to the manager after the flight, or at once when nobody answers.
 */
using QTK;

/// <summary>A recipe is made: its foods jump into the pot, the dish comes out and goes into the book.</summary>
[PrefabPath("CookBookCompleteView")]
public sealed class CookBookCompleteViewLogic : BaseViewLogic, IBaseViewCounter
{
    public Image material_1, material_2, material_3, cookbookIcon, Glow;
    public Text DishName;
    public AniButton ClaimBtn;
    public Animation UIViewAnim, MaterialAnim, BravoAnim;

    ICookBookVO m_CookbookConfig;
    /// <summary>
    /// Starts true, so a claim or back press during the entry does nothing: the recipe has not been
    /// made yet.
    /// </summary>
    bool mIsPlayAni = true;
    bool isFlying;
    /// <summary>The manager goes on from here.</summary>
    bool isHandedOver;

    static CookBookManager Manager => CookBookManager.Instance;

    public override void OnEnter()
    {
        m_CookbookConfig = DataOrNew<CookBookCompleteViewData>().cookBookVO?.Row;
        if (m_CookbookConfig is null)
        {
            // isHandedOver is still false here, so OnExit frees MakeCookbookOngoing. Otherwise no
            // further recipe could begin.
            CloseView(false);
            return;
        }
        InitData();
        PlayEnterAnimation();
    }

    public override bool OnBackPressed()
    {
        OnClimClick();
        // Back counts as handled even when the claim was ignored, so it can't cut a clip short.
        return true;
    }

    public void OnClimClick()
    {
        if (mIsPlayAni)
            return;
        (mIsPlayAni, ClaimBtn.Interactable) = (true, false);
        this.PlayClip(BravoAnim, "BravoOver");
        this.PlayClip(UIViewAnim, "ViewOver", () =>
        {
            // The check below relies on the listener calling PlayFlyAnimation during this
            // dispatch. isFlying then leaves Finish to the end of the flight.
            DispatchEvent(UserEventType.COOK_BOOK_COMPLETE_COLLECTION, (Action<object[], Action>)PlayFlyAnimation);
            // No main screen has answered.
            if (!isFlying)
                Finish();
        });
    }

    /// <param name="datas">The main screen's book and its red dot.</param>
    /// <param name="complete">Called when the dish has landed.</param>
    public void PlayFlyAnimation(object[] datas, Action complete)
    {
        isFlying = true;
        ((Transform)datas[1]).SetSelfActive(false);
        AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_1");
        var dish = cookbookIcon.Transform;
        // Dividing cancels the parent's scale: under a parent at 2 the dish shrinks to 0.25, which
        // the parent doubles to 0.5.
        dish.ScaleTo(0.5f / dish.Parent.LocalScale.X, 1).SetEase(Ease.InOutCirc);
        dish.MoveTo(((Transform)datas[0]).Position, 1).SetEase(Ease.InOutCirc).OnComplete(() =>
        {
            AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_2");
            dish.SetSelfActive(false);
            DispatchEvent(UserEventType.COOK_BOOK_UPDATE, false);
            complete?.Invoke();
            this.After(1.1, Finish);
        });
    }

    public override void OnExit()
    {
        if (!isHandedOver)
            Manager.MakeCookbookOngoing = false;
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    void InitData()
    {
        var foods = m_CookbookConfig.GetFoodList();
        foreach (var (i, picture) in ((Image[])[material_1, material_2, material_3]).Index())
        {
            // A recipe with two foods hides the third picture.
            picture.SetSelfActive(i < foods.Count);
            if (i < foods.Count)
                picture.Sprite = Load<Sprite>(StaticDataManager.instance.GetIItemVOByItemId(foods[i].id).icon);
        }
        cookbookIcon.ShowSprite(this, m_CookbookConfig.PicName);
        Glow.Sprite = Load<Sprite>(ICookBookVO.GetLightIconByQuality(m_CookbookConfig.Quality));
        DishName.Value = LocalizedLang.GetUIValueByKey(m_CookbookConfig.EnName);
        DishName.RimColor = ICookBookVO.GetOutlineColorByQuality(m_CookbookConfig.Quality);
        DishName.ShadowColor = ICookBookVO.GetShadowColorByQuality(m_CookbookConfig.Quality);
    }

    void PlayEnterAnimation()
    {
        ClaimBtn.Interactable = false;
        AudioManager.Instance.PlayEffect("sound_main_shicaihecheng");
        this.PlayClip(MaterialAnim, "MaterialMove");
        this.PlayClip(BravoAnim, "BravoBegin");
        this.PlayClip(UIViewAnim, "ViewBegin", () =>
        {
            this.PlayClip(BravoAnim, "BravoIdle");
            (mIsPlayAni, ClaimBtn.Interactable) = (false, true);
            // Foods are spent and the status changes only here, so a view that goes away during
            // the entry leaves both untouched.
            Manager.MakeCookBookById(m_CookbookConfig.ID);
            CookBookReports.Made(m_CookbookConfig.ID);
        });
    }

    /// <summary>The story starts first, so that no pop-up slips in between.</summary>
    void Finish()
    {
        // Set first, because FinishMaking may keep MakeCookbookOngoing for its story or set it
        // again for the next recipe, and OnExit must not clear it then.
        isHandedOver = true;
        Manager.FinishMaking(m_CookbookConfig);
        CloseView(false);
    }
}
