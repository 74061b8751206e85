using System.Globalization;
using QTK;

/// <summary>The button of a prop, with its count, its price in coins or the sign of a video.</summary>
[PrefabPath("GameButton")]
public sealed class GameButtonLogic : BaseViewLogic
{
    /// <summary>Runs while the player has such props for a limited time.</summary>
    [Optional] public TimeLimitPropItem TimePropItem;
    [Optional] public Image AddIcon;
    public Image CoinImage;
    public Image BtnIcon;
    public Graphic CoinBg;
    public Text PriceTag;
    public Graphic CountBg;
    public Text CountLb;
    public Graphic ADIcon;
    /// <summary>Sparks when the prop is used.</summary>
    [Optional] public GameObject Effect;
    public bool isAdd;
    public bool isTimeProp;

    [NotCopied] public GameButtonData Data;
    [NotCopied] public GameButtonStatus status;
    [NotCopied] public int price;
    [NotCopied] public int count;
    [NotCopied] public bool isVideo;

    public override void OnEnter()
    {
        Data = DataOrNew<GameButtonData>();
        GetComponent<AniButton>().EnableClickSound = false;
    }

    public override void OnExit() { }

    public void SetPrice(int price)
    {
        this.price = price;
        PriceTag.Value = price.ToString(CultureInfo.InvariantCulture);
        UpdateView();
    }

    public void SetCount(int count)
    {
        this.count = count;
        CountLb.Value = count.ToString(CultureInfo.InvariantCulture);
        UpdateView();
    }

    public void SetVideo(bool isVideo)
    {
        this.isVideo = isVideo;
        UpdateView();
    }

    /// <summary>Shows the button, which pops up, or hides it.</summary>
    public void Offer(bool isOffered)
    {
        bool isNew = isOffered && !GameObject.ActiveSelf;
        GameObject.SetActive(isOffered);
        if (!isNew)
            return;
        Transform.LocalScale = new(0.3f);
        Transform.ScaleTo(1, 0.35).SetEase(Ease.OutBack);
    }

    /// <summary>Sparks for some seconds.</summary>
    public void Flash(float seconds)
    {
        if (!Effect.Exists())
            return;
        Effect.SetActive(true);
        ParticleSystem.PlayAll(Effect);
        this.After(seconds, () => Effect.SetActive(false));
    }

    public void UpdateView()
    {
        judgeStatus();
        CoinBg.SetSelfActive(status == GameButtonStatus.GBS_COIN);
        CountBg.SetSelfActive(status == GameButtonStatus.GBS_COUNT);
        ADIcon.SetSelfActive(status == GameButtonStatus.GBS_VIDEO);
    }

    public void judgeStatus() => status =
        isVideo ? GameButtonStatus.GBS_VIDEO
        : count >= 1 ? GameButtonStatus.GBS_COUNT
        : isAdd ? GameButtonStatus.GBS_ADD
        : price >= 1 ? GameButtonStatus.GBS_COIN
        : GameButtonStatus.GBS_NONE;
}
