/*
 * Holds the moving side of the top bar. The Play...AddedAnim methods start a tween that writes
 * into a field, and ShowCounting copies that field to the text while its flag is set.
 * onPlayStarFly clones a template, sends the clones along a curve and reports each landing to the
 * flight's callback. The remaining handlers answer an event whose data is a function: they call it
 * with an array of counters, where the position tells the receiver which is which.
 */
using System.Globalization;
using QTK;

// Stars that leave the bar, rewards that come to it, and figures that count up.
public sealed partial class TopUIViewLogic
{
    const float StarSeconds = 0.6f;
    const float StarInterval = 0.1f;
    const int FirstInThousands = 100000;

    /// <summary>
    /// Where the star icon rests within its parent. A shake ends by putting it back here, so that
    /// shakes cut short by the next star can't leave it displaced.
    /// </summary>
    static readonly Vector3 starIconPlace = new(-32, 0, 0);

    [NotCopied] public StarFlyData StarFly_Data;
    [NotCopied] public List<Transform> starlist = [];
    /// <summary>
    /// The running figures, written by the tweens and read by ShowCounting.
    /// </summary>
    [NotCopied] public int mCoinInitial, mMoneyInitial;
    [NotCopied] public bool mIsPlayCoinAnim, mIsPlayMoneyAnim;

    /// <summary>Counts the coins up to what the player has now.</summary>
    public void PlayCoinAddedAnim(int initial, int endValue, float duration)
    {
        mIsPlayCoinAnim = true;
        Count(initial, endValue, duration, value => mCoinInitial = value, () =>
        {
            // The flag falls first, so that ShowCounting no longer writes over the store's count,
            // which Refresh now puts in place of the counted figure.
            mIsPlayCoinAnim = false;
            Refresh(EItemID.Coin);
        });
    }

    /// <summary>Counts the diamonds up to what the player has now.</summary>
    public void PlayMoneyAddedAnim(int initial, int endValue, float duration, int addType = 0)
    {
        mIsPlayMoneyAnim = true;
        Count(initial, endValue, duration, value => mMoneyInitial = value, () =>
        {
            // As with the coins, the text ends on what the store holds, whatever endValue was.
            mIsPlayMoneyAnim = false;
            Refresh(EItemID.Money);
        });
    }

    /// <summary>A single star on its way from one place on the bar to another.</summary>
    public Sequence GetStarFlyTween(Sprite sprite, Vector2 startPoint, Vector2 endPoint, Action OnOneCompleteCallback)
    {
        var star = UserUGUILoader.loadImage().Name("FlyStar");
        star.Transform.SetParent(StarNode.Transform, false);
        star.RectTransform.AnchoredPosition = startPoint;
        var image = star.GetComponent<Image>();
        image.Sprite = sprite;
        image.SetNativeSize();
        // Both tweens take the same time, and the image is destroyed before the callback hears of
        // it. The scale is that of the latest flight, or 1 if there was none.
        return new Sequence().Append(star.RectTransform.AnchoredMoveTo(endPoint, 1.2))
            .Join(star.Transform.ScaleTo(StarFly_Data?.Scale ?? 1, 1.2))
            .OnComplete(() =>
            {
                Destroy(star);
                OnOneCompleteCallback?.Invoke();
            });
    }

    static void Count(int from, int to, float seconds, Action<int> write, Action done)
    {
        // A negative start counts from 0. Writing it at once replaces the figure left by the count
        // before.
        int value = Math.Max(0, from);
        write(value);
        Tween.To(() => value, now => write(value = now), to, seconds).OnComplete(done);
    }

    /// <summary>
    /// Draws one step for each call, so a figure moves only as often as this is called. Coins and
    /// diamonds can count at the same time.
    /// </summary>
    void ShowCounting()
    {
        if (mIsPlayCoinAnim)
            ShowFigure(GoldText, mCoinInitial, EItemID.Coin);
        if (mIsPlayMoneyAnim)
            ShowFigure(MoneyText, mMoneyInitial, EItemID.Money);
    }

    static void ShowFigure(Text text, int value, EItemID item)
    {
        // Up to 99999 the value itself is written. From 100000 on ShowCount writes the item's
        // present count from the store in its short form.
        if (value < FirstInThousands)
            text.Value = value.ToString(CultureInfo.InvariantCulture);
        else
            ShowCount(text, item);
    }

    void onPlayStarFly(int tag, object data)
    {
        // Data of another type, or a template that is missing or destroyed, ends it here without a
        // call to the flight's callback.
        if (data is not StarFlyData { effect_task_star_tuowei_1: { } template } flight || !template.Exists())
            return;
        StarFly_Data = flight;
        bool isStar = flight.flyType == StarFlyData.FlyType.Type_Star;
        var icon = isStar ? StarNode.Transform.Find("StarIcon") : EntertainNode.Transform.Find("EntertainIcon");
        // The local list belongs to this flight alone; starlist moves on to the next one while
        // these stars may still be in the air.
        var stars = starlist = [];
        // A StarNum of 0 or less still makes one clone, which stars[0] here and the search for the
        // last star in LandStar depend on.
        for (int i = 0; i < Math.Max(1, flight.StarNum); i++)
            stars.Add(CloneGamemObject(template, icon, default).Transform);
        // Stars bend by way of a point 2 units lower in x and y than their start: from (5, 3) it
        // is (3, 1). Energy has its end as the middle point, and its icon does not shake.
        var middle = isStar ? stars[0].Position - new Vector3(2, 2, 0) : flight.EndPos;
        CurveMoveList.GetEntity().StartMove(StarSeconds, StarInterval, middle, flight.EndPos, [.. stars],
            star => LandStar(flight, stars, star), isStar ? _ => LeaveStar(icon) : null);
    }

    static void LeaveStar(Transform icon)
    {
        // The shake before may still be running when the next star leaves, so it is stopped first.
        icon.KillTweens(true);
        icon.PunchPosition(new(6, 0, 0), 0.2).OnComplete(() => icon.LocalPosition = starIconPlace);
        AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_1");
    }

    static void LandStar(StarFlyData flight, List<Transform> stars, Transform star)
    {
        star.GameObject.SetActive(false);
        AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_2");
        // The last star is the one at the end of the list, not the one that lands last by the
        // clock.
        bool isLast = star == stars[^1];
        if (isLast)
            foreach (var landed in stars)
                Destroy(landed.GameObject);
        // Called for every star, after it has been hidden; by the time it hears true, the clones
        // have been given up for destruction.
        flight.OnCompleteCallback?.Invoke(isLast);
    }

    /// <summary>Tells whoever lets rewards fly where the counters are.</summary>
    void PlayCollectAnim(int tag, object data)
        => (data as Action<object[]>)?.Invoke([StarNode.Transform, GoldNode.Transform, MoneyNode.Transform, BoomingNode.Transform]);

    /// <summary>
    /// The array has a single entry, the ticket counter. Data that is no such function is ignored.
    /// </summary>
    void PlayBuyTicketAnim(int tag, object data) => (data as Action<object[]>)?.Invoke([ChallengeNode.Transform]);

    /// <summary>For each kind of reward its counter, the counter's figure and this bar.</summary>
    void OnSettlementAnim(int tag, object data) => (data as Action<object[]>)?.Invoke(
    [
        GoldNode.Transform, GoldText, this,
        MoneyNode.Transform, MoneyText, this,
        BoomingNode.Transform, MoneyText, this,
        EntertainNode.Transform, EntertainText, this,
        StarNode.Transform, StarText, this,
    ]);
}
