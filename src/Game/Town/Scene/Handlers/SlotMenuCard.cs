/*
 * Shows one dish in a masked window and scrolls to another in place. The public methods choose a
 * dish id, and Put loads its picture into one of two renderers. For a change with movement RollIn
 * sets isRoll, and OnFrame then moves both pictures through RollLoop until the new one fills the
 * window. There the two references swap roles and Rest parks the old picture below, hidden.
 * InitData has to succeed before either renderer is used.
 */
using QTK;

/// <summary>The window of the menu board: two pictures behind a mask, of which the new one pushes the old one up and out.</summary>
public sealed class SlotMenuCard : Component
{
    public const string menuCardSlotName = "1_1_slot_openar_caipu";
    public const string MaskName = "town_1_out_mask";

    const string FirstDish = "dish_bagel_caipu";
    /// <summary>How far below the window the next picture waits, and how fast it comes, in world units.</summary>
    const float Below = 0.63f;
    const float speed = 0.2f;

    /// <summary>For a board that shows its dish without being told.</summary>
    public bool isDynObj;

    readonly ResLoader _resLoader = new();
    Transform outmask;
    SpriteRenderer shown;
    SpriteRenderer waiting;

    public bool isRoll { get; private set; }

    static CookBookModel Recipes => Player.cookBookModel;
    static int? LatestDish => Recipes.cookbookDataVo?.LatestCookBook?.CookBookId is > 0 and var id ? id : null;
    static int RememberedDish => int.TryParse(Recipes.GetMenuCardSprite(), out int id) ? id : 1;

    public void NormalMenuCard()
    {
        if (InitData())
            Put(shown, RememberedDish);
    }

    public void CreateMenuCard()
    {
        if (InitData())
            Put(shown, LatestDish ?? RememberedDish);
        Recipes.SaveMenuCard();
    }

    public void UpdateMenuCard()
    {
        if (LatestDish is { } dish)
            RollIn(dish);
    }

    public void ClickUpdateMenucCard()
    {
        var dishes = CookBookManager.Instance.displayList;
        // A tap during a roll is ignored. The list wraps: with three dishes and the last one
        // remembered, (2 + 1) % 3 gives 0. A remembered dish that isn't listed gives -1 + 1, also
        // the first.
        if (!isRoll && dishes.Count > 1)
            RollIn(dishes[(dishes.FindIndex(static dish => dish.CookBookId == RememberedDish) + 1) % dishes.Count].CookBookId);
    }

    public void RollLoop(float deltime)
    {
        // The step is cut to the distance left, so the picture can't overshoot, and a step shorter
        // than a full one means arrival. 0.63 units at 0.2 a second take about 3.15 seconds.
        var step = new Vector3(0, MathF.Min(speed * deltime, outmask.Position.Y - waiting.Transform.Position.Y), 0);
        shown.Transform.Position += step;
        waiting.Transform.Position += step;
        if (step.Y >= speed * deltime)
            return;
        (shown, waiting) = (waiting, shown);
        Rest();
    }

    protected override void OnStart()
    {
        if (isDynObj)
            NormalMenuCard();
    }

    protected override void OnFrame()
    {
        if (isRoll)
            RollLoop(Clock.Delta);
    }

    protected override void OnDestroy() => _resLoader.Dispose();

    /// <returns>Whether the board has its window.</returns>
    bool InitData()
    {
        outmask = Transform.FindChildRecursion(MaskName);
        // Inactive renderers are included because Rest switches the waiting one off.
        if (outmask?.GameObject.GetComponentsInChildren<SpriteRenderer>(true) is not [var first, var second, ..])
        {
            Log.E("town_1_out_mask.....null");
            return false;
        }
        (shown, waiting) = (first, second);
        Rest();
        return true;
    }

    void Rest()
    {
        isRoll = false;
        shown.Transform.PositionY(outmask.Position.Y);
        waiting.Transform.PositionY(outmask.Position.Y - Below);
        waiting.SetSelfActive(false);
    }

    void RollIn(int cookId)
    {
        // The |= keeps a running roll going when the new dish has no picture.
        if (shown is not null || InitData())
            isRoll |= Put(waiting, cookId);
    }

    /// <returns>False for a dish without a picture.</returns>
    bool Put(SpriteRenderer picture, int cookId)
    {
        string name = FirstDish;
        // While no dishes are listed, the default picture appears whatever the id, and no dish is
        // remembered.
        if (CookBookManager.Instance.displayList.Count > 0)
        {
            if (StaticDataManager.instance.GetICookBookVOByCookBookId(cookId) is not { } row)
                return false;
            name = row.PicName + "_caipu";
            Recipes.SaveMenuCardSprite(cookId);
        }
        if (_resLoader.LoadSync<Sprite>(name) is not { } dish)
            return false;
        picture.Sprite = dish;
        picture.SetSelfActive(true);
        return true;
    }
}
