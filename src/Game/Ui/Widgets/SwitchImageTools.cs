/// <summary>Shows pictures one after another on an image. A missing one is a blank.</summary>
public sealed class SwitchImageTools : Component
{
    static readonly Color blank = Color.White.WithAlpha(0);

    [Optional] public Image TargetImage;
    public List<Sprite> ImageList = [];
    /// <summary>Seconds that each picture is seen.</summary>
    public float Interval = 0.2f;
    /// <summary>The object goes after the last picture.</summary>
    public bool lastHide;
    /// <summary>The last picture stays.</summary>
    public bool lastStay;

    [NotCopied] public float m_curTime;
    [NotCopied] public int m_index;
    [NotCopied] public bool m_canAnim;

    /// <summary>Begins anew with the first picture.</summary>
    public void EnableAnim()
    {
        m_canAnim = true;
        m_index = -1;
        if (ImageList.Count > 0)
            Show(0);
    }

    protected override void OnEnable()
    {
        m_curTime = 0;
        EnableAnim();
    }

    protected override void OnDisable() => m_canAnim = false;

    protected override void OnFrame()
    {
        if (!m_canAnim)
        {
            if (lastHide)
                GameObject.SetActive(false);
            return;
        }
        if (ImageList.Count == 0)
            return;
        m_curTime += Clock.Delta;
        if (m_curTime <= Interval)
            return;
        m_curTime = 0;
        m_index = (m_index + 1) % ImageList.Count;
        Show(m_index);
        m_canAnim = !(lastHide || lastStay) || m_index < ImageList.Count - 1;
    }

    void Show(int index)
    {
        TargetImage ??= GetComponent<Image>();
        if (ImageList[index] is { } picture)
            TargetImage.Sprite = picture;
        TargetImage.Color = ImageList[index] is null ? blank : Color.White;
    }
}
