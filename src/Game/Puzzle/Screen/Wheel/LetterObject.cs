using QTK;

/// <summary>A letter on the wheel: brown lettering, or white on a coloured disc while it is chosen.</summary>
public sealed class LetterObject
{
    const float SpinSeconds = 1;

    static readonly Color brown = Color.Parse("#995B43");
    // A found letter gives way under the finger and comes back.
    static readonly Vector3 knock = new(0.14f, 0.14f, 0);

    public Image bg;
    public Image letter1;
    public Image letter2;
    public Text letter1Text;
    public GameObject m_Obj;
    public ResLoader resLoader;
    /// <summary>Degrees from one place of the ring to the next.</summary>
    public float m_Angle;
    /// <summary>The letter's number in the level's letters.</summary>
    public int m_index;
    /// <summary>The place of the ring that it belongs to.</summary>
    public int m_posIndex;
    public float m_Radius;
    /// <summary>What the letter pays when a right word uses it.</summary>
    public ComboRewardVo m_RewarVo;
    /// <summary>What marks a letter that pays something.</summary>
    public UIElement Element;
    /// <summary>The bar that leads on from this letter.</summary>
    public LineImage LineImage;

    public string Name => m_Obj.Name;
    public GameObject gameObject => m_Obj;

    /// <summary>Whether the highlight is on.</summary>
    public bool IsOn { get; private set; }

    public GameObject InitLetter(GameObject obj, char number, int Color)
    {
        m_Obj = obj;
        bg = Child<Image>("bg");
        letter1 = Child<Image>("letter1");
        letter2 = Child<Image>("letter2");
        letter1Text = Child<Text>("letter1Text");
        UpdateView(number.ToString(), Color);
        return obj;
    }

    /// <summary>Shows another letter, in the colours of the level.</summary>
    public void UpdateView(string letter, int Color)
    {
        m_Obj.Name = letter;
        var (theme, language) = (CrossTools.GetColor(), GameConst.GetLanguage(false));
        string glyph = $"{theme}_{language}_{CrossTools.GetLetterSprite(letter)}";
        bg.Sprite = resLoader.LoadSync<Sprite>($"{theme}_yuan_{language}");
        letter1.Sprite = letter2.Sprite = resLoader.LoadSync<Sprite>(glyph);
        letter1Text.Value = letter.ToUpperInvariant();
        letter1.Color = letter1Text.Color = brown;
        letter1.Hide();
        Light(false);
        m_Obj.SetActive(true);
    }

    /// <summary>Puts the letter on the ring: the first one on top, the others clockwise.</summary>
    /// <param name="max">How many letters the wheel has. The fewer, the larger they are.</param>
    public void initView(Transform parent, int i, int max, float angle, float radius, Action<int> EventTrigger = null)
    {
        var (share, scale) = max switch { < 5 => (0.9f, 1.32f), 5 => (0.95f, 1.2f), 6 => (0.98f, 1.1f), 7 => (1f, 1.05f), _ => (1f, 1f) };
        (m_Angle, m_index, m_posIndex, m_Radius, m_RewarVo) = (angle, i, i, radius * share, null);
        var t = m_Obj.Transform;
        t.KillTweens();
        t.SetParent(parent, false);
        t.ResetLocal();
        t.LocalScale = new(scale, scale, 1);
        t.LocalPosition = PlaceOf(i);
    }

    public void SetOn(bool val)
    {
        if (IsOn == val)
            return;
        Light(val);
        bg.Transform.KillTweens(true);
        if (val)
            bg.Transform.PunchScale(knock, 0.24, 6, 0.6f);
    }

    public void SetActive(bool val) => m_Obj.SetActive(val);

    /// <summary>Spins where it stands and belongs to another place from then on.</summary>
    public void PlayRotateEffect(int idx)
    {
        m_posIndex = idx;
        m_Obj.Transform.SpinTo(-1080, SpinSeconds).SetEase(Ease.OutSine);
    }

    /// <summary>Spins into the middle of the ring and out to another place.</summary>
    public void PlayEffect(int idx)
    {
        m_posIndex = idx;
        m_Obj.Transform.SpinTo(-2160, 0.6);
        new Sequence().Append(m_Obj.Transform.LocalMoveTo(Vector3.Zero, 0.3)).Append(m_Obj.Transform.LocalMoveTo(PlaceOf(idx), 0.3));
    }

    Vector3 PlaceOf(int slot)
    {
        var (sin, cos) = Math.SinCos((slot * m_Angle - 90) * Math.PI / 180);
        return new((float)(cos * m_Radius), (float)(-sin * m_Radius), 0);
    }

    void Light(bool val)
    {
        IsOn = val;
        bg.GameObject.SetActive(val);
        letter2.GameObject.SetActive(val);
        letter1Text.GameObject.SetActive(!val);
    }

    T Child<T>(string name) where T : class => m_Obj.Transform.Find(name).GetComponent<T>();
}
