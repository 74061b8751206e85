using System.Collections;
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The wheel's letters, and the line through those that are chosen.</summary>
public sealed class LetterWheel(GameUIViewLogic view) : ScreenPart(view)
{
    const float PopSeconds = 0.5f;
    const int NotesOfTheScale = 9, MostShuffles = 50;

    public float radius = 130;
    public float m_angle;
    /// <summary>In the order of the level's letters.</summary>
    public List<LetterObject> LetterObjects = [];
    public Stack<LetterObject> letterPools = [];
    /// <summary>Where each letter belongs. Shuffling changes the places around.</summary>
    public Dictionary<LetterObject, Vector3> LettersPosList = [];
    /// <summary>The stroke: numbers of letters in the order in which they were reached.</summary>
    public List<int> LetterList = [];
    /// <summary>Each chosen letter's note.</summary>
    public Dictionary<LetterObject, string> letterAudioTab = [];
    public GameObject LineImageCache;

    /// <summary>The notes of a stroke, from the lowest to the highest.</summary>
    static readonly string[] notes = [.. Enumerable.Range(1, NotesOfTheScale).Select(n => "sound_slide_word_" + n)];

    public void CreateAllLetter(char[] letters)
    {
        LettersPosList.Clear();
        RecoveryWordRes();
        m_angle = letters.Length == 0 ? 0 : 360 / letters.Length;
        for (int i = 0; i < letters.Length; i++)
        {
            var letter = CreateLetter(letters[i]);
            letter.initView(screen.LetterPanel.Transform, i, letters.Length, m_angle, radius, screen.Stroke.OnPointerEnter);
            var t = letter.m_Obj.Transform;
            LettersPosList.TryAdd(letter, t.LocalPosition);
            LetterObjects.Add(letter);
            var size = t.LocalScale;
            t.LocalScale = Vector3.Zero;
            t.ScaleTo(size, PopSeconds).SetEase(Ease.OutBack).SetDelay(i * 0.03);
        }
    }

    public LetterObject CreateLetter(char letter)
    {
        if (letterPools.TryPop(out var known))
        {
            known.SetActive(true);
            known.UpdateView(letter.ToString(), 0);
            return known;
        }
        var made = new LetterObject { resLoader = screen.resLoader };
        made.InitLetter(EngineObject.Instantiate(screen.TouchLetter, screen.LetterPanel.Transform), letter, 0);
        var line = EngineObject.Instantiate(LineImageCache, screen.LetterPanel.Transform);
        line.Transform.SetAsFirstSibling();
        line.SetActive(false);
        made.LineImage = line.GetComponent<LineImage>();
        return made;
    }

    /// <summary>Takes the letters off the wheel, to be used again.</summary>
    public void RecoveryWordRes()
    {
        foreach (var letter in LetterObjects)
        {
            letter.SetActive(false);
            letter.LineImage.Hide();
            letter.Element?.Recovery();
            letter.Element = null;
            letterPools.Push(letter);
        }
        LetterObjects.Clear();
    }

    /// <summary>Lights up the chosen letters, and lets those that are new or taken back sound.</summary>
    public void SetUILetter()
    {
        for (int i = 0; i < LetterObjects.Count; i++)
        {
            var letter = LetterObjects[i];
            int place = LetterList.IndexOf(i);
            if (screen.Stroke.TouchStart && place < 0 && letterAudioTab.Remove(letter, out string last))
                PlaySound(last);
            else if (screen.Stroke.TouchStart && place >= 0 && !letterAudioTab.ContainsKey(letter))
                PlaySound(letterAudioTab[letter] = notes[place % NotesOfTheScale]);
            letter.SetOn(place >= 0);
        }
        if (LetterList.Count > 0)
        {
            Dispatch(Level.AwakeDog);
            Dispatch(Level.UnScheduleLastWord);
        }
        SetDraw();
    }

    /// <summary>Draws the stroke from letter to letter and on to the finger.</summary>
    public void SetDraw()
    {
        for (int i = 0; i < LetterObjects.Count; i++)
            if (!LetterList.Contains(i))
                LetterObjects[i].LineImage.SetSelfActive(false);
        for (int k = 0; k < LetterList.Count; k++)
        {
            var from = LetterObjects[LetterList[k]];
            if (!from.LineImage.Exists())
                return;
            var to = k + 1 < LetterList.Count ? LetterObjects[LetterList[k + 1]].m_Obj.RectTransform : FingerMark();
            if (to is null)
                return;
            from.LineImage.Show();
            from.LineImage.DrawLine(from.m_Obj.RectTransform, to);
            screen.Stroke.isDrawingLetter = true;
        }
    }

    /// <summary>The word so far, as the level writes it.</summary>
    public string GetWord()
    {
        string word = "";
        foreach (int i in LetterList)
            word += LetterObjects[i].Name;
        return word;
    }

    RectTransform FingerMark()
    {
        if (!screen.GetLocalCamera().Exists())
            return null;
        screen.MouseImage.LocalPosition = new(screen.Stroke.Pointer, 0);
        return screen.MouseImage;
    }

    public void HideLines()
    {
        foreach (var letter in LetterObjects)
            letter.LineImage.SetSelfActive(false);
    }

    /// <summary>Pairs of letters trade places on the wheel. An order that reads badly isn't taken.</summary>
    public void DoRefreshEffect()
    {
        if (screen.Stroke.isDrawingLetter)
            return;
        Notice();
        PlaySound("sound_special_button_click_4");
        var ring = LettersPosList.OrderBy(static place => MathF.Atan2(place.Value.Y, place.Value.X)).Select(static place => place.Key).ToList();
        var places = ring.ConvertAll(letter => LettersPosList[letter]);
        for (int tries = 0; tries < MostShuffles; tries++)
        {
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

    static List<LetterObject> TradePlaces(List<LetterObject> ring)
    {
        var shuffled = ring.ToList();
        var rest = Enumerable.Range(0, ring.Count).ToList();
        while (rest.Count > 1)
        {
            var (a, b) = (rest[^1], rest[Rng.Shared.Next(rest.Count - 1)]);
            rest.Remove(a);
            rest.Remove(b);
            (shuffled[a], shuffled[b]) = (shuffled[b], shuffled[a]);
        }
        return shuffled;
    }

    void GoHome(LetterObject letter) => letter.m_Obj.Transform.LocalMoveTo(LettersPosList[letter], 0.5).SetEase(Ease.InOutBack);
}
