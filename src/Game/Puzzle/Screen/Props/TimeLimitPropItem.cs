/*
 * Keeps the label of a time-limited prop in step with the seconds it has left and announces when
 * they run out. UpdateTimeLimitedProp must come first: OnFrame does nothing until it has stored
 * both records and set canRefresh. RefreshTime then does the counting, and Expire stops it and
 * dispatches RefreshTimeLimitedProps, which PropControls answers by hiding this display or handing
 * over another stack.
 */
using QTK;

/// <summary>Counts down the time of props that run out. In the last minute their button shakes.</summary>
public sealed class TimeLimitPropItem : Component
{
    const int Minute = 60, Hour = 3600;

    public Text TimeLab;
    /// <summary>From so many seconds on only whole hours are shown.</summary>
    public int hourLimit = 99 * Hour;
    public string propShakeAnim = "GameUIView_daoju_xianshi_doudong_ani";

    [NotCopied] public ItemVO ItemData;
    [NotCopied] public IItemVO ItemConfig;
    [NotCopied] public string timeStr = "";
    [NotCopied] public Animation animation;
    /// <summary>The button's.</summary>
    [NotCopied] public Animation propAnimation;
    [NotCopied] public bool canRefresh;

    long shown = -1;

    protected override void OnCreate() => animation = GetComponent<Animation>();

    protected override void OnFrame()
    {
        if (canRefresh && ItemData is not null && ItemConfig is not null)
            RefreshTime();
    }

    public void UpdateTimeLimitedProp(ItemVO itemData, IItemVO itemConfig, Animation propAnim)
    {
        (ItemData, ItemConfig, propAnimation, canRefresh, shown) = (itemData, itemConfig, propAnim, true, -1);
        RefreshTime();
    }

    public void RefreshTime()
    {
        long rest = ItemData.startTime + ItemConfig.lifetime * Hour - TimeManager.Instance.GetTimeStamp(true);
        if (rest <= 0)
        {
            Expire();
            return;
        }
        // Runs each frame, but label and shaking change once a second. The -1 in shown equals no
        // positive rest, so new data is written at once.
        if (rest == shown)
            return;
        shown = rest;
        TimeLab.Value = timeStr = TextOf(rest, hourLimit);
        if (propAnimation?[propShakeAnim] is not { } shake)
            return;
        if (rest > Minute)
            shake.WrapMode = WrapMode.Once;
        else if (!shake.IsPlaying)
        {
            shake.WrapMode = WrapMode.Loop;
            propAnimation.Play(propShakeAnim);
        }
    }

    /// <summary>
    /// 7500 gives "2h5min", 3605 gives "1h5s" as its minutes are zero, exactly 3600 gives "60m0s"
    /// and 60 gives "60s".
    /// </summary>
    internal static string TextOf(long rest, int hourLimit)
    {
        if (rest >= hourLimit)
            return $"{rest / Hour}h";
        if (rest > Hour)
            return rest % Hour / Minute is > 0 and var minutes ? $"{rest / Hour}h{minutes}min" : $"{rest / Hour}h{rest % Minute}s";
        return rest > Minute ? $"{rest / Minute}m{rest % Minute}s" : $"{rest}s";
    }

    void Expire()
    {
        canRefresh = false;
        Player.itemDataModel.CheckLimitItem();
        // Read before the records are cleared; they are cleared before the dispatch, so data that
        // a listener stores stays.
        int prop = ItemConfig.relatedID;
        (ItemData, ItemConfig) = (null, null);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.RefreshTimeLimitedProps, prop);
    }
}
