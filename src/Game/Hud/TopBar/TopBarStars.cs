/*
 * Lets stars or energy fly from their icon on the top bar to a place in the world. onPlayStarFly
 * takes a StarFlyData, clones its template once for each star and gives the clones to
 * CurveMoveList, which calls LeaveStar and LandStar on the way. GetStarFlyTween is separate: it
 * moves one image within the bar and borrows only the scale of the latest flight.
 */
using QTK;

/// <summary>Stars and energy that leave the top bar to pay for something.</summary>
public sealed class TopBarStars(TopUIViewLogic bar)
{
    const float StarSeconds = 0.6f;
    const float StarInterval = 0.1f;

    public StarFlyData StarFly_Data;
    public List<Transform> starlist = [];

    /// <summary>A single star on its way from one place on the bar to another.</summary>
    public Sequence GetStarFlyTween(Sprite sprite, Vector2 startPoint, Vector2 endPoint, Action OnOneCompleteCallback)
    {
        var star = UserUGUILoader.loadImage().Name("FlyStar");
        star.Transform.SetParent(bar.StarNode.Transform, false);
        star.RectTransform.AnchoredPosition = startPoint;
        var image = star.GetComponent<Image>();
        image.Sprite = sprite;
        image.SetNativeSize();
        // Moving and scaling run side by side. Before any flight there is no data, and the image
        // goes to scale 1.
        return new Sequence().Append(star.RectTransform.AnchoredMoveTo(endPoint, 1.2))
            .Join(star.Transform.ScaleTo(StarFly_Data?.Scale ?? 1, 1.2))
            .OnComplete(() =>
            {
                EngineObject.Destroy(star);
                OnOneCompleteCallback?.Invoke();
            });
    }

    public void onPlayStarFly(int tag, object data)
    {
        // Without a living template nothing flies, and no landing is reported either.
        if (data is not StarFlyData { effect_task_star_tuowei_1: { } template } flight || !template.Exists())
            return;
        StarFly_Data = flight;
        bool isStar = flight.flyType == StarFlyData.FlyType.Type_Star;
        var icon = isStar ? bar.StarNode.Transform.Find("StarIcon") : bar.EntertainNode.Transform.FindChildRecursion("EntertainIcon");
        // The flight keeps its own list in a local, so a later flight that replaces starlist does
        // not disturb the landings of this one.
        var stars = starlist = [];
        // At least one is made, even for a StarNum of 0, because the first and the last of the
        // list are used below.
        for (int i = 0; i < Math.Max(1, flight.StarNum); i++)
            stars.Add(bar.CloneGamemObject(template, icon, default).Transform);
        var middle = isStar ? stars[0].Position - new Vector3(2, 2, 0) : flight.EndPos;
        CurveMoveList.GetEntity().StartMove(StarSeconds, StarInterval, middle, flight.EndPos, [.. stars],
            star => LandStar(flight, stars, star), isStar ? _ => LeaveStar(icon) : null);
    }

    static void LeaveStar(Transform icon)
    {
        // Stars can leave faster than a shake of 0.2 seconds ends, so the old shake is stopped
        // before the next begins.
        icon.KillTweens(true);
        icon.PunchPosition(new(6, 0, 0), 0.2);
        AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_1");
    }

    static void LandStar(StarFlyData flight, List<Transform> stars, Transform star)
    {
        star.GameObject.SetActive(false);
        AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_2");
        bool isLast = star == stars[^1];
        // Landed clones are only hidden until the last of the list comes in; then all are
        // destroyed together.
        if (isLast)
            foreach (var landed in stars)
                EngineObject.Destroy(landed.GameObject);
        flight.OnCompleteCallback?.Invoke(isLast);
    }
}
