using System.Collections;
using QTK;

/// <summary>The main screen's recipe book: how it first arrives, and how foods and dishes go into it.</summary>
public sealed class MainRecipeButton : Component
{
    const string foodEnterAnimName = "MainUIView_RecipeBtn_shouji_ani";
    const string foodEnterFinishAnimName = "MainUIView_RecipeBtn_ICONshouji_ani";

    public AniButton RecipeBtn;
    public Animation RecipeBtnAni;
    /// <summary>There is something new to cook.</summary>
    public Image RecipeLearned;
    /// <summary>A place for each food that goes in.</summary>
    public List<Transform> RecipeAnimTran = [];
    public Animation recipeEnterAnimation, recipeFinishAnimation;

    /// <summary>Foods that wait to be shown.</summary>
    [NotCopied] public ItemVO[] foodPropList;

    /// <summary>Foods are going into the book, which has to be there for it.</summary>
    [NotCopied] public bool isFilling;

    /// <summary>Keeps touches away while the book flies to its place.</summary>
    Sequence arrival;

    static CookBookModel Book => Player.cookBookModel;

    public void Listen(MainUIViewLogic home)
    {
        home.AddEventListener(UserEventType.COOK_BOOK_UPDATE, (_, _) => UpdateCookBookView());
        home.AddEventListener(UserEventType.COOK_BOOK_FUNCTION_OPEN, CookBookFunctionOfOpen);
        home.AddEventListener(UserEventType.COOK_BOOK_PROP_ANIM, (_, data) => foodPropList = data as ItemVO[]);
        home.AddEventListener(UserEventType.COOK_BOOK_COMPLETE_COLLECTION,
            (_, data) => (data as Action<object[], Action>)?.Invoke([RecipeBtn.Transform, RecipeLearned.Transform], PlayRecipeFinishAnim));
    }

    /// <returns>Whether the book has opened without the player having seen it yet.</returns>
    public bool OpenIfDue()
    {
        bool isDue = Book.IsOpenCookBook() && !Book.IsFinishOpen();
        if (isDue)
            EventManager.Instance.DispatchEvent(UserEventType.COOK_BOOK_FUNCTION_OPEN, false);
        return isDue;
    }

    public void UpdateCookBookView()
    {
        RecipeBtn.SetSelfActive(Book.IsFinishOpen() && arrival is null);
        RecipeLearned.SetSelfActive(Book.IsShowRedPoint());
    }

    /// <summary>Comes or goes with the other buttons.</summary>
    public void Play(bool show)
    {
        MainUIViewLogic.SubPlayAnimation(RecipeBtn.GameObject, RecipeBtnAni, show);
        RecipeBtn.SetSelfActive(Book.IsOpenCookBook() && Book.IsFinishOpen() && arrival is null);
    }

    public void ResetFoodAnim() => recipeFinishAnimation.Sample(foodEnterFinishAnimName, recipeFinishAnimation[foodEnterFinishAnimName].Length);
    public void PlayRecipeFinishAnim() => this.PlayClip(recipeFinishAnimation, foodEnterFinishAnimName);

    /// <summary>Shows the waiting foods, as many as there are places.</summary>
    /// <returns>Whether there were any.</returns>
    public bool PlayFoodPropAnim()
    {
        if (foodPropList is null or [] || arrival is not null)
            return false;
        var foods = foodPropList.Take(RecipeAnimTran.Count).ToList();
        (foodPropList, isFilling) = (null, true);
        // A level may hide this screen meanwhile, which would end a routine of its own.
        TouchManager.Instance.StartRoutine(ShowFoods(foods));
        return true;
    }

    /// <param name="val">Whether the player has seen the book arrive before.</param>
    void CookBookFunctionOfOpen(int eventType, object val)
    {
        if (val is true)
        {
            PlayFoodPropAnim();
            return;
        }
        if (arrival is not null)
            return;
        var copy = ComponentUtil.CreateGameObject(RecipeBtn.GameObject, Transform).Transform;
        copy.SetSelfActive(true);
        copy.LocalScale = Vector3.Zero;
        RecipeBtn.SetSelfActive(false);
        AudioManager.Instance.PlayEffect("sound_main_caipuchuxian");
        // Where it rests, also while the buttons are out of sight.
        var place = Transform.ToLocal(RecipeBtnAni.Transform.Parent.Position);
        var flight = arrival = new Sequence().Append(copy.ScaleTo(2, 0.5).SetEase(Ease.InOutBack)).AppendCallback(() => Book.SetFinishOpen(true))
            .AppendInterval(0.5).Append(copy.LocalMoveTo(place, 0.6).SetEase(Ease.InOutCirc)).Join(copy.ScaleTo(1, 0.6)).SetTarget(this);
        flight.OnComplete(() => Land(copy)).HoldTouches();
    }

    void Land(Transform copy)
    {
        arrival = null;
        Destroy(copy.GameObject);
        UpdateCookBookView();
        RecipeBtn.Transform.ShakeScale(0.5, 0.5f);
        if (!PlayFoodPropAnim())
            CookBookManager.Instance.CheckCookBookCollectComplete();
    }

    IEnumerator ShowFoods(List<ItemVO> foods)
    {
        if (GuideManager.Instance.HasOpenGuide || CookBookManager.Instance.HasCookbookCanMake())
            ViewManager.Instance.HoldTouchMask(foods);
        yield return Wait.Seconds(0.4f);
        if (this.Exists())
        {
            for (int i = 0; i < RecipeAnimTran.Count; i++)
                Fill(RecipeAnimTran[i], foods.ElementAtOrDefault(i));
            this.PlayClip(recipeEnterAnimation, foodEnterAnimName);
        }
        foreach (var _ in foods)
        {
            yield return Wait.Seconds(0.6f);
            PlayRecipeFinishAnim();
            AudioManager.Instance.PlayEffect("sound_main_shicailuru");
        }
        yield return Wait.Seconds(0.3f);
        isFilling = false;
        ViewManager.Instance.ReleaseTouchMask(foods);
        CookBookManager.Instance.CheckCookBookCollectComplete();
    }

    void Fill(Transform slot, ItemVO food)
    {
        var row = food is null ? null : StaticDataManager.instance.GetIItemVOByItemId(food.id);
        slot.SetSelfActive(row is not null);
        if (row is null)
            return;
        slot.Find("IconImage").GetComponent<Image>().Sprite = GetComponent<MainUIViewLogic>().Load<Sprite>(row.icon);
        slot.Find("NumText").GetComponent<Text>().Value = RewardPicture.CountOf(food);
    }
}
