using QTK;

/// <summary>An offer's icon on the main screen. It counts down while it is in sight, and goes when the offer is over.</summary>
public abstract class OfferIconLogic : MainUIButtonLogic
{
    public Text TextTime;

    /// <summary>Null when the offer is over.</summary>
    protected abstract long? SecondsLeft { get; }

    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);

    public override void init() => ShowTime();
    public virtual void OnUpdateTime(int tag, object data) => ShowTime();

    public void OnClickUI()
    {
        if (!IsMutipleTouch())
            Open();
    }

    protected abstract void Open();

    protected virtual string TextOf(long seconds) => TimeUtils.GetTimeFormat(seconds);

    protected static void Show<T>(object data, ViewManager.ViewLayer layer = ViewManager.ViewLayer.NORMAL) where T : BaseViewLogic
        => ViewManager.Instance.ShowView<T>(data, layer, true);

    protected void Dress(Image image, string name)
    {
        image.Sprite = loader is null ? Assets.Load<Sprite>(name) : loader.LoadSync<Sprite>(name);
        image.SetNativeSize();
    }

    void ShowTime()
    {
        if (SecondsLeft is { } seconds)
            TextTime.Value = TextOf(seconds);
        else
            GameObject.SetActive(false);
    }
}
