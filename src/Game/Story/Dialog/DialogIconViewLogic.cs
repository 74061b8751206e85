/*
 * Fills one of three cards from the static tables and plays it in and out. DialogViewLogic calls
 * InitData, TakePlace and EnterAnimation in that order; InitData must come first, as it sets Data
 * and curShowIcon, which the animation reads. ShowTask, ShowRecipe and ShowFood look the id up and
 * hand the picture's name to Show. When the second clip's time is over, the view closes itself.
 */
using QTK;

/// <summary>A card that announces a new task, recipe or ingredient during a line, and leaves by itself.</summary>
[PrefabPath("DialogIconView")]
public sealed class DialogIconViewLogic : BaseViewLogic
{
    const float RowHeight = 150;

    public GameObject StoryTaskIcon, task_tagMain, task_tagAddition;
    public Image task_target;
    public Text task_desc, mainTxt, additionTxt;
    public GameObject StoryRecipeIcon, StoryFoodMaterialIcon;
    public Image recipe_icon, food_icon;
    public Text recipe_desc, recipe_name, food_desc, food_name;

    [NotCopied] public DialogIconViewData Data;
    [NotCopied] public GameObject curShowIcon;

    static StaticDataManager Tables => StaticDataManager.instance;

    public void InitData(DialogIconViewData data)
    {
        Data = data;
        GameObject[] cards = [StoryTaskIcon, StoryRecipeIcon, StoryFoodMaterialIcon];
        // The enum's value is the index, so the order of the array must follow StoryNewIconType.
        curShowIcon = cards[(int)data.newIconType];
        foreach (var card in cards)
            card.SetActive(card == curShowIcon);
        if (data.newIconType == StoryNewIconType.TASK)
            ShowTask(data.id);
        else if (data.newIconType == StoryNewIconType.RECIPE)
            ShowRecipe(data.id);
        else
            ShowFood(data.id);
    }

    /// <summary>The cards of one line hang below each other.</summary>
    public void TakePlace(int row) => RectTransform.AnchoredPosition -= new Vector2(0, row * RowHeight);

    /// <summary>Comes, stays for a moment and goes.</summary>
    public void EnterAnimation(Action onComplete)
    {
        // Recipes and ingredients use the same clip names, each played by the Animation on its own
        // card.
        string clips = Data.newIconType == StoryNewIconType.TASK ? "StoryTaskIcon_icon_" : "CookBookItem_icon_";
        Play(clips + "begin_ani", "cound_plot_renwufabu_1", () => Play(clips + "over_ani", "cound_plot_renwufabu_2", closeSelf));
    }

    public void closeSelf() => CloseView(false);

    void Play(string clip, string sound, Action then)
    {
        var animation = curShowIcon.GetComponent<Animation>();
        AudioManager.Instance.PlayEffect(sound);
        this.PlayClip(animation, clip);
        // The wait is the clip's length. A clip that the Animation lacks counts as 0 seconds, so
        // the next step is still scheduled.
        Tween.After(animation[clip]?.Length ?? 0, then, true).SetTarget(this);
    }

    void ShowTask(int id)
    {
        // An unknown id is only logged: the card keeps the texts and picture it had, and
        // EnterAnimation can still run it.
        if (Tables.TaskMap.GetItem(id) is not { } task)
        {
            Log.E("任务图标数据为null!--ItemID:" + id + " (no icon for this item)");
            return;
        }
        task_desc.Value = StoryTools.ParseDialogText(task.Description);
        // Exactly one tag shows: the main one for level 1, the additional one for any other level.
        task_tagMain.SetActive(task.TaskLevel == 1);
        task_tagAddition.SetActive(task.TaskLevel != 1);
        Show(task_target, task.Icon);
    }

    void ShowRecipe(int id)
    {
        if (Tables.GetICookBookVOByCookBookId(id) is not { } recipe)
        {
            Log.E("食谱图标数据为null!--ItemID:" + id + " (no icon for this recipe)");
            return;
        }
        recipe_name.Value = LocalizedLang.GetUIValueByKey(recipe.EnName);
        Show(recipe_icon, recipe.PicName);
    }

    void ShowFood(int id)
    {
        if (Tables.GetIItemVOByItemId(id) is not { } item)
        {
            Log.E("食材图标数据为null!--ItemID:" + id + " (no icon for this food)");
            return;
        }
        food_name.Value = LocalizedLang.GetUIValueByKey(item.name);
        Show(food_icon, item.icon);
    }

    /// <summary>Pictures of any size keep their shape inside the card's frame.</summary>
    void Show(Image image, string picture)
    {
        // An empty name leaves the sprite as it is. Otherwise the dialog's loader is used while
        // the dialog exists, else this view's own.
        if (picture.IsNotNullAndEmpty())
            image.Sprite = (Data.parent.Exists() ? Data.parent : this as BaseViewLogic).resLoader.LoadSprite(picture);
    }
}
