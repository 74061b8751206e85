using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The wheel's letters, and the stroke through those that are chosen.</summary>
public sealed partial class GameUIViewLogic
{
    const float PopSeconds = 0.5f;
    const int NotesOfTheScale = 9;

    public GameObject LetterPanel;
    public RectTransform LetterPanelBg;
    /// <summary>The model for all letters.</summary>
    public GameObject TouchLetter;
    /// <summary>Where the finger is: the stroke ends there.</summary>
    public RectTransform MouseImage;

    [NotCopied] public float radius = 130;
    [NotCopied] public float m_angle;
    /// <summary>In the order of the level's letters.</summary>
    [NotCopied] public List<LetterObject> LetterObjects = [];
    [NotCopied] public Stack<LetterObject> letterPools = [];
    /// <summary>Where each letter belongs. Shuffling changes the places around.</summary>
    [NotCopied] public Dictionary<LetterObject, Vector3> LettersPosList = [];
    /// <summary>The stroke: numbers of letters in the order in which they were reached.</summary>
    [NotCopied] public List<int> LetterList = [];
    /// <summary>Each chosen letter's note.</summary>
    [NotCopied] public Dictionary<LetterObject, string> letterAudioTab = [];
    [NotCopied] public GameObject LineImageCache;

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
            letter.initView(LetterPanel.Transform, i, letters.Length, m_angle, radius, OnPointerEnter);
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
        var made = new LetterObject { resLoader = resLoader };
        made.InitLetter(Instantiate(TouchLetter, LetterPanel.Transform), letter, 0);
        var line = Instantiate(LineImageCache, LetterPanel.Transform);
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
            if (TouchStart && place < 0 && letterAudioTab.Remove(letter, out string last))
                PlaySound(last);
            else if (TouchStart && place >= 0 && !letterAudioTab.ContainsKey(letter))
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
            isDrawingLetter = true;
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
        if (!GetLocalCamera().Exists())
            return null;
        MouseImage.LocalPosition = new(Pointer, 0);
        return MouseImage;
    }

    void HideLines()
    {
        foreach (var letter in LetterObjects)
            letter.LineImage.SetSelfActive(false);
    }
}
