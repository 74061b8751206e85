/*
 * Creates, places, shuffles and reuses the letters that WheelStroke reads while a finger draws.
 * Begin prepares the line model, which has to happen before ShowBoard leads to CreateAllLetter,
 * since CreateLetter copies it. LetterObjects keeps the level's order, because a stroke names
 * letters by their index there, while LettersPosList holds where each one belongs and is what a
 * shuffle changes. Old letters go through RecoveryWordRes into letterPools, from which
 * CreateLetter takes them before it makes new ones.
 */
using QTK;

/// <summary>The wheel's letters and their places.</summary>
public sealed class LetterWheel : ScreenPart
{
    const float PopSeconds = 0.5f, SpinSeconds = 1;
    const int MostShuffles = 50;

    public GameObject LetterPanel;
    public RectTransform LetterPanelBg;
    /// <summary>The model for all letters.</summary>
    public GameObject TouchLetter;
    public AniButton Shuaxin;
    public float radius = 130;

    /// <summary>Where each letter belongs. Shuffling changes the places around.</summary>
    public readonly Dictionary<LetterObject, Vector3> LettersPosList = [];

    readonly Stack<LetterObject> letterPools = [];
    /// <summary>The model of a stroke's line, in the level's colour.</summary>
    GameObject LineImageCache;

    float spinsUntil;

    public bool IsSpinning => Clock.SinceScene < spinsUntil;

    /// <summary>Degrees from one letter to the next.</summary>
    public float m_angle { get; private set; }
    /// <summary>How far from a letter's middle the straight way between its neighbours passes.</summary>
    internal float WayPast => radius * (1 - MathF.Cos(float.DegreesToRadians(m_angle)));
    /// <summary>In the order of the level's letters.</summary>
    public List<LetterObject> LetterObjects { get; } = [];

    WheelStroke Stroke => field ??= GetComponent<WheelStroke>();

    public override void Begin()
    {
        LineImageCache = Load<GameObject>("LineImage");
        LineImageCache.GetComponent<LineImage>().ImageLine.Sprite = Load<Sprite>($"{CrossTools.GetColor()}_line_{GameConst.GetLanguage(false)}");
        Shuaxin.SetSelfActive(!Screen.IsVeryFirst);
    }

    public override void ShowBoard(GameCsvData board) => CreateAllLetter(board.getWordStr());

    public override void Leave()
    {
        foreach (var letter in LetterObjects)
        {
            letter.LineImage.SetSelfActive(false);
            letter.m_Obj.Transform.KillTweens();
            letter.m_Obj.Transform.ScaleTo(0, 0.3).SetEase(Ease.InBack);
        }
    }

    public void CreateAllLetter(char[] letters)
    {
        // Pooled letters return as the same keys, and TryAdd would keep the place from the last
        // board if the list weren't emptied.
        LettersPosList.Clear();
        RecoveryWordRes();
        // Whole degrees: six letters give 60, seven give 51. The check for zero keeps the division
        // from throwing.
        m_angle = letters.Length == 0 ? 0 : 360 / letters.Length;
        for (int i = 0; i < letters.Length; i++)
        {
            var letter = CreateLetter(letters[i]);
            letter.initView(LetterPanel.Transform, i, letters.Length, m_angle, radius, Stroke.OnPointerEnter);
            var t = letter.m_Obj.Transform;
            LettersPosList.TryAdd(letter, t.LocalPosition);
            LetterObjects.Add(letter);
            // initView has set the size for this number of letters; it is kept as the goal before
            // the letter shrinks to zero. The eighth letter starts 7 × 0.03 = 0.21 seconds after
            // the first.
            var size = t.LocalScale;
            t.LocalScale = Vector3.Zero;
            t.ScaleTo(size, PopSeconds).SetEase(Ease.OutBack).SetDelay(i * 0.03);
        }
    }

    /// <summary>The wheel turns and its letters change places, from one board to the next.</summary>
    public void Spin()
    {
        Stroke.ForgetEarlyWords();
        spinsUntil = Clock.SinceScene + SpinSeconds;
        LetterPanel.Transform.SpinTo(-1080, SpinSeconds).SetEase(Ease.OutSine);
        var rest = LetterObjects.ToList();
        for (int k = 0; rest.Count > 0; k++)
        {
            // Drawing from the rest gives each letter a different number k. It only goes into
            // m_posIndex; LettersPosList and the order of LetterObjects stay.
            var letter = rest[Rng.Shared.Next(rest.Count)];
            rest.Remove(letter);
            letter.PlayRotateEffect(k);
        }
    }

    /// <summary>Pairs of letters trade places on the wheel. An order that reads badly isn't taken.</summary>
    public void DoRefreshEffect()
    {
        if (Stroke.isDrawingLetter)
            return;
        Notice();
        PlaySound("sound_special_button_click_4");
        // Sorted by angle, neighbours in the list are neighbours on the wheel, which the check for
        // refused words relies on. places[i] is where ring[i] belongs, copied before the loop
        // below overwrites the dictionary.
        var ring = LettersPosList.OrderBy(static place => MathF.Atan2(place.Value.Y, place.Value.X)).Select(static place => place.Key).ToList();
        var places = ring.ConvertAll(letter => LettersPosList[letter]);
        for (int tries = 0; tries < MostShuffles; tries++)
        {
            // Each try starts from the same ring and writes nothing until it passes. When all 50
            // are refused, the letters stay where they are.
            var shuffled = TradePlaces(ring);
            if (RefusedWords.AreReadIn(string.Concat(shuffled.Select(static letter => letter.Name))))
                continue;
            foreach (var (i, letter) in shuffled.Index())
            {
                LettersPosList[letter] = places[i];
                GoHome(letter);
            }
            return;
        }
    }

    LetterObject CreateLetter(char letter)
    {
        if (letterPools.TryPop(out var known))
        {
            known.SetActive(true);
            known.UpdateView(letter.ToString(), 0);
            return known;
        }
        var made = new LetterObject { resLoader = Screen.resLoader };
        made.InitLetter(Instantiate(TouchLetter, LetterPanel.Transform), letter, 0);
        var line = Instantiate(LineImageCache, LetterPanel.Transform);
        line.Transform.SetAsFirstSibling();
        line.SetActive(false);
        made.LineImage = line.GetComponent<LineImage>();
        return made;
    }

    /// <summary>Takes the letters off the wheel, to be used again.</summary>
    void RecoveryWordRes()
    {
        foreach (var letter in LetterObjects)
        {
            letter.SetActive(false);
            letter.LineImage.Hide();
            letter.Element?.Recovery();
            // Forgotten here, or a reused letter would have it recovered a second time.
            letter.Element = null;
            letterPools.Push(letter);
        }
        LetterObjects.Clear();
    }

    static List<LetterObject> TradePlaces(List<LetterObject> ring)
    {
        var shuffled = ring.ToList();
        var rest = Enumerable.Range(0, ring.Count).ToList();
        while (rest.Count > 1)
        {
            // The partner comes from the rest without its last entry, so no letter trades with
            // itself. Of five letters two pairs trade and one stays; of six all move.
            var (a, b) = (rest[^1], rest[Rng.Shared.Next(rest.Count - 1)]);
            rest.Remove(a);
            rest.Remove(b);
            (shuffled[a], shuffled[b]) = (shuffled[b], shuffled[a]);
        }
        return shuffled;
    }

    void GoHome(LetterObject letter) => letter.m_Obj.Transform.LocalMoveTo(LettersPosList[letter], 0.5).SetEase(Ease.InOutBack);
}
