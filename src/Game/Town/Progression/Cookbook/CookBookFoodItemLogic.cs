using QTK;

/// <summary>A food of a recipe, and how much of it the player has.</summary>
public sealed class CookBookFoodItemLogic : Component, IListItem<ItemVO, CookBookDetailsViewLogic>
{
    public const double TickSeconds = 1.167;

    public GameObject iconBg, progressFullIcon, unknownIcon;
    public Image foodIcon, lineImage;
    public Text progressNotFullText;
    /// <summary>The check mark, which is drawn when the food is complete.</summary>
    public Puppet DuiGou;

    public ItemVO data { get; set; }
    public CookBookDetailsViewLogic parentLogic { get; set; }

    public void Init()
    {
        var (items, recipe) = (Player.itemDataModel, parentLogic.Recipe);
        int stock = items.GetItemNum(data.id);
        bool isComplete = recipe.IsLearned || recipe.IsOwned && stock >= data.num;
        foodIcon.Sprite = parentLogic.Load<Sprite>(items.GetIItemVOById(data.id).icon);
        progressFullIcon.SetActive(isComplete);
        progressNotFullText.SetSelfActive(recipe.IsOwned && !isComplete);
        progressNotFullText.Value = $"{stock}/{data.num}";
        lineImage.ShowSprite(parentLogic, isComplete ? "ui_cb_line_full" : "ui_cb_line_imaginary");
        IsShowUnknown(!recipe.IsOwned);
    }

    public void IsShowUnknown(bool active)
    {
        unknownIcon.SetActive(active);
        iconBg.SetActive(!active);
    }

    /// <summary>Turns the line towards the dish: foods stand at its upper left, upper right and lower left.</summary>
    public void SetHintLine(int index)
    {
        lineImage.Transform.LocalPosition = new(index == 1 ? -74 : 77, -6, 0);
        lineImage.Transform.LocalScale = new(index == 1 ? -1 : 1, index == 2 ? -1 : 1, 1);
    }

    public void ShowDuiGou()
    {
        AudioManager.Instance.PlayEffect("sound_main_shicaiwancheng");
        progressFullIcon.SetActive(false);
        DuiGou.SetSelfActive(true);
        DuiGou.SetAnimation(0, "show", false);
        this.After(TickSeconds, () =>
        {
            progressFullIcon.SetActive(true);
            DuiGou.SetSelfActive(false);
        });
    }

    /// <summary>A copy of the food shrinks on its way to a place in the world.</summary>
    public void PlayMoveAimation(Vector3 endPos, Action callBack)
    {
        var copy = parentLogic.CloneGamemObject(foodIcon.GameObject, Transform, default).Name("foodIcon(clone)").Transform;
        new Sequence().Append(copy.MoveTo(endPos, 0.5).SetEase(Ease.InOutBack)).Join(copy.ScaleTo(0, 0.5).SetEase(Ease.InOutQuad)).SetTarget(this)
            .OnComplete(() =>
            {
                Destroy(copy.GameObject);
                callBack?.Invoke();
            });
    }
}
