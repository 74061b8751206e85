using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Follows the finger over the wheel, draws its line and sends the word to the board.</summary>
public sealed class WheelStroke : ScreenPart
{
    const int ShortestWord = 3, NotesOfTheScale = 9;
    const int StepsOfTheChallenge = 1;
    /// <summary>Seconds between the answers to words that were drawn too early.</summary>
    const float NextEarlyWord = 0.25f;
    /// <summary>Who begins the next word so soon after the last hasn't seen yet what opens over the wheel.</summary>
    const float UnseenSeconds = 0.5f;
    /// <summary>Of the way from a letter's middle to the straight line between its neighbours: who comes so near means the letter.</summary>
    const float LargestShare = 0.6f;
    /// <summary>A finger has turned when it is so far beside the straight way on.</summary>
    const float TurnWidth = 22;

    /// <summary>The notes of a stroke, from the lowest to the highest.</summary>
    static readonly string[] notes = [.. Enumerable.Range(1, NotesOfTheScale).Select(static n => "sound_slide_word_" + n)];

    /// <summary>Where the finger is: the line ends there.</summary>
    public RectTransform MouseImage;

    /// <summary>Each chosen letter's note.</summary>
    public readonly Dictionary<LetterObject, string> letterAudioTab = [];

    /// <summary>Numbers of letters in the order in which they were reached.</summary>
    readonly List<int> LetterList = [];
    /// <summary>The finger on the wheel.</summary>
    Vector2 Pointer;

    /// <summary>The finger has come to the wheel before it may draw.</summary>
    bool isWaiting;
    /// <summary>The finger's path since then.</summary>
    readonly List<Vector2> early = [];
    /// <summary>Words that were finished before the wheel was free, as numbers of letters. It answers them in their order.</summary>
    readonly Queue<int[]> earlyWords = [];
    float nextAnswerAt;
    float lastWordAt = float.NegativeInfinity;
    /// <summary>Where the finger last came to the wheel.</summary>
    Vector2 touchedAt;

    /// <summary>The letter at whose rim the finger was last, and where it came closest.</summary>
    int grazed = -1;
    Vector2 closest;
    /// <summary>Where the finger took the last letter: in its middle, or at its rim.</summary>
    Vector2 takenAt;
    /// <summary>The letters that one segment of the finger's path touches, and how far along.</summary>
    readonly List<(float Along, int Letter)> reached = [];
    readonly List<Hit> underFinger = [];

    /// <summary>The finger came down on the wheel.</summary>
    public bool TouchStart { get; private set; }
    /// <summary>A stroke is under way: other buttons wait.</summary>
    public bool isDrawingLetter { get; private set; }

    /// <summary>The player draws already, though the wheel is not free yet.</summary>
    public bool IsAhead => isWaiting || earlyWords.Count > 0;

    /// <summary>
    /// A word is being drawn or is about to be answered, or the next one may follow at once. One that has to wait for a guide's mask keeps no guide waiting.
    /// </summary>
    public bool IsUnderWay => TouchStart || IsAhead && !IsCovered(touchedAt) || Clock.SinceScene < lastWordAt + UnseenSeconds;

    LetterWheel Wheel => field ??= GetComponent<LetterWheel>();
    WordAnswers Answers => field ??= GetComponent<WordAnswers>();
    BoardLabels Labels => field ??= GetComponent<BoardLabels>();

    bool IsClosed => Screen.DisableDraw || Labels.m_isLock;

    /// <summary>The wheel has got other letters.</summary>
    public override void ShowBoard(GameCsvData board) => ForgetEarlyWords();

    /// <summary>Nobody can have meant the letters that come now.</summary>
    public void ForgetEarlyWords()
    {
        isWaiting = false;
        earlyWords.Clear();
    }

    /// <summary>The word so far, as the level writes it.</summary>
    public string GetWord()
    {
        string word = "";
        foreach (int i in LetterList)
            word += Wheel.LetterObjects[i].Name;
        return word;
    }

    /// <summary>The finger no longer draws.</summary>
    public void Cancel()
    {
        if (TouchStart)
            ClearLetterPanel();
    }

    protected override void OnFrame()
    {
        if (Screen.IsOver)
        {
            // The last item may land while the next word is being drawn.
            Cancel();
            earlyWords.Clear();
            return;
        }
        AwaitFinger();
        if (Input.PointerUp)
            isDrawingLetter = false;
        if (IsClosed || IsAhead && IsCovered(touchedAt))
            return;
        if (earlyWords.Count == 0)
            Swipe();
        else if (Clock.SinceScene >= nextAnswerAt)
            AnswerEarlyWord();
    }

    /// <summary>
    /// Who draws a little early, while the letters are still rising or a combo breaks, has drawn all of the word as soon as the wheel is free, also
    /// when the finger has lifted by then. Letters that spin can't be read yet, so what is drawn over them is no word.
    /// </summary>
    void AwaitFinger()
    {
        if (Input.PointerDown)
        {
            isWaiting = Input.PointerPath[0] is var at && judgeScreenRange(at) && IsOnWheel(at) && !(Wheel.IsSpinning && Labels.m_isLock)
                && (!IsCovered(at) || Clock.SinceScene < lastWordAt + UnseenSeconds && !GuideManager.Instance.IsPlayGuide());
            if (isWaiting)
                touchedAt = at;
            early.Clear();
        }
        if (!isWaiting)
            return;
        early.AddRange(Input.PointerPath);
        if (Input.PointerUp && !Input.PointerCanceled)
            KeepEarlyWord();
        isWaiting = Input.PointerHeld;
    }

    void KeepEarlyWord()
    {
        LetterList.Clear();
        if (OnWheel(early[0], out Pointer))
            Enter(Pointer, Pointer);
        EnterAll(early);
        EnterLast();
        if (LetterList.Count >= ShortestWord)
            earlyWords.Enqueue([.. LetterList]);
        LetterList.Clear();
    }

    void AnswerEarlyWord()
    {
        nextAnswerAt = Clock.SinceScene + NextEarlyWord;
        LetterList.Clear();
        LetterList.AddRange(earlyWords.Dequeue());
        Answers.SetPreviewText(GetWord().ToUpperInvariant());
        SendWord(GetWord());
        ClearLetterPanel();
    }

    /// <summary>The whole way since the last tick counts, however fast the finger was.</summary>
    void Swipe()
    {
        var path = isWaiting ? early : Input.PointerPath;
        if (isWaiting)
            BeginSwipe(path[0]);
        if (Labels.m_isLock)
            return;
        if (TouchStart)
            FollowFinger(path);
        if (Input.PointerUp)
            EndSwipe();
    }

    void BeginSwipe(Vector2 at)
    {
        letterAudioTab.Clear();
        (isWaiting, TouchStart) = (false, true);
        LetterList.Clear();
        if (OnWheel(at, out Pointer))
            Enter(Pointer, Pointer);
        Dispatch(UserEventType.BEGIN_CROSS_WORD);
    }

    void FollowFinger(IReadOnlyList<Vector2> path)
    {
        EnterAll(path);
        // Letters that are changing places take the lines along.
        SetDraw();
    }

    void EnterAll(IReadOnlyList<Vector2> path)
    {
        var from = OnWheel(path[0], out var begin) ? begin : Pointer;
        for (int i = 1; i < path.Count; i++)
        {
            if (path[i] == path[i - 1] || !OnWheel(path[i], out var to))
                continue;
            Enter(from, to);
            from = to;
        }
        Pointer = from;
    }

    void EndSwipe()
    {
        if (TouchStart)
            EnterLast();
        string word = TouchStart && !Input.PointerCanceled ? GetWord() : "";
        if (word.Length >= ShortestWord)
            SendWord(word);
        ClearLetterPanel();
        Dispatch(UserEventType.END_CROSS_WORD);
    }

    void SendWord(string word)
    {
        lastWordAt = Clock.SinceScene;
        TakeChallengeStep(word);
        var touched = new TouchWordVo([.. LetterList], word, Answers.Preview);
        Dispatch(Level.ADDWORDTOGAME, touched);
        Dispatch(Level.CheckWordAlpha, touched);
    }

    /// <summary>Every new try costs a step of a challenge; words found before cost none.</summary>
    void TakeChallengeStep(string word)
    {
        if (Line != GameCSVType.Challenge || ABTestManager.Instance.ChallengeABTestTag != StepsOfTheChallenge)
            return;
        if (Board is { } board && !board.m_fillWordList.Contains(word) && !Stage.m_extraWordsPool.Contains(word))
            Stage.ChallengeRestStep--;
    }

    /// <summary>
    /// Enters the letters that a straight piece of the way meets, in their order. One that is only grazed counts if the finger turns there, or lifts: on a
    /// full wheel nobody has to draw round the letter between two others.
    /// </summary>
    void Enter(Vector2 from, Vector2 to)
    {
        if (grazed >= 0 && LetterList.Count > 0 && IsTurn(closest - takenAt, to - closest))
        {
            OnPointerEnter(grazed);
            takenAt = closest;
        }
        if (LetterAt(from) is >= 0 and var here)
            OnPointerEnter(here);
        reached.Clear();
        for (int i = 0; i < Wheel.LetterObjects.Count; i++)
            if (Reaches(Wheel.LetterObjects[i].m_Obj.RectTransform, from, to, out float along))
                reached.Add((along, i));
        if (reached.Count > 1)
            reached.Sort(static (a, b) => a.Along.CompareTo(b.Along));
        foreach (var (_, letter) in reached)
            OnPointerEnter(letter);
        if (LetterAt(to, true) is >= 0 and var near && (near != grazed || IsCloser(Wheel.LetterObjects[near].m_Obj.Transform, to)))
            (grazed, closest) = (near, to);
    }

    /// <summary>The finger lifts.</summary>
    void EnterLast()
    {
        if (LetterAt(Pointer, true) is >= 0 and var last)
            OnPointerEnter(last);
    }

    static bool IsTurn(Vector2 before, Vector2 after)
    {
        float straightOn = MathF.Max(0, Vector2.Dot(before, after) / before.LengthSquared());
        return Vector2.Distance(after, before * straightOn) > TurnWidth;
    }

    bool IsCloser(Transform letter, Vector2 at) => Offset(letter, at).LengthSquared() < Offset(letter, closest).LengthSquared();

    /// <summary>Where shuffled letters pass each other, the one that was reached first counts.</summary>
    /// <param name="toRim">Also where it is only grazed.</param>
    int LetterAt(Vector2 at, bool toRim = false)
    {
        if (LetterList is [.., var last] && IsAt(Wheel.LetterObjects[last], at, toRim))
            return last;
        for (int i = 0; i < Wheel.LetterObjects.Count; i++)
            if (IsAt(Wheel.LetterObjects[i], at, toRim))
                return i;
        return -1;
    }

    bool IsAt(LetterObject letter, Vector2 at, bool toRim) => Outside(letter.m_Obj.RectTransform, Offset(letter.m_Obj.Transform, at), toRim) < 0;

    static Vector2 Offset(Transform letter, Vector2 at) => new(at.X - letter.LocalPosition.X, at.Y - letter.LocalPosition.Y);

    /// <summary>
    /// Letters are as round as they look: a corner never catches a finger on its way past. After the first one they are met nearer to their middle.
    /// </summary>
    /// <returns>Below 0 for points inside.</returns>
    float Outside(RectTransform letter, Vector2 offset, bool toRim = false)
    {
        float size = letter.Width / 2 * letter.LocalScale.X;
        if (!toRim && LetterList.Count > 0)
            size = Math.Min(size, Wheel.WayPast * LargestShare);
        return offset.LengthSquared() - size * size;
    }

    /// <summary>Whether a way that begins outside a letter leads to it, and how far along.</summary>
    bool Reaches(RectTransform letter, Vector2 from, Vector2 to, out float along)
    {
        var (offset, way) = (Offset(letter, from), to - from);
        float outside = Outside(letter, offset), length = way.LengthSquared(), towards = Vector2.Dot(offset, way);
        float root = towards * towards - length * outside;
        along = 0;
        if (outside < 0 || length == 0 || towards >= 0 || root <= 0)
            return false;
        along = (-towards - MathF.Sqrt(root)) / length;
        return along <= 1;
    }

    /// <summary>The finger has come to a letter: it joins the word, or the last one leaves it when the finger went back.</summary>
    public void OnPointerEnter(int index)
    {
        grazed = -1;
        int place = LetterList.IndexOf(index);
        if (place >= 0 && place != LetterList.Count - 2)
            return;
        takenAt = Wheel.LetterObjects[index].m_Obj.Transform.LocalPosition.AsVector2();
        if (place < 0)
            LetterList.Add(index);
        else
            LetterList.RemoveAt(LetterList.Count - 1);
        if (!TouchStart)
            return;
        Answers.SetPreviewText(GetWord().ToUpperInvariant());
        SetUILetter();
    }

    /// <summary>Ends the stroke.</summary>
    void ClearLetterPanel()
    {
        TouchStart = false;
        LetterList.Clear();
        foreach (var letter in Wheel.LetterObjects)
            letter.LineImage.SetSelfActive(false);
        if (!Answers.IsErrorAnimation)
            Answers.SetPreviewText("");
        SetUILetter();
        isDrawingLetter = false;
    }

    /// <summary>Lights up the chosen letters, and lets those that are new or taken back sound.</summary>
    void SetUILetter()
    {
        for (int i = 0; i < Wheel.LetterObjects.Count; i++)
        {
            var letter = Wheel.LetterObjects[i];
            int place = LetterList.IndexOf(i);
            if (TouchStart && place < 0 && letterAudioTab.Remove(letter, out string last))
                PlaySound(last);
            else if (TouchStart && place >= 0 && !letterAudioTab.ContainsKey(letter))
                PlaySound(letterAudioTab[letter] = notes[place % NotesOfTheScale]);
            letter.SetOn(place >= 0);
        }
        if (LetterList.Count > 0)
            Notice();
        SetDraw();
    }

    /// <summary>Draws the stroke from letter to letter and on to the finger.</summary>
    void SetDraw()
    {
        var letters = Wheel.LetterObjects;
        for (int i = 0; i < letters.Count; i++)
            if (!LetterList.Contains(i))
                letters[i].LineImage.SetSelfActive(false);
        for (int k = 0; k < LetterList.Count; k++)
        {
            var from = letters[LetterList[k]];
            if (!from.LineImage.Exists())
                return;
            var to = k + 1 < LetterList.Count ? letters[LetterList[k + 1]].m_Obj.RectTransform : FingerMark();
            if (to is null)
                return;
            from.LineImage.Show();
            from.LineImage.DrawLine(from.m_Obj.RectTransform, to);
            isDrawingLetter = true;
        }
    }

    RectTransform FingerMark()
    {
        if (!Screen.GetLocalCamera().Exists())
            return null;
        MouseImage.LocalPosition = new(Pointer, 0);
        return MouseImage;
    }

    static bool judgeScreenRange(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X <= Engine.Screen.Width && point.Y <= Engine.Screen.Height;

    bool IsOnWheel(Vector2 point) => OnWheel(point, out var local) && Wheel.LetterPanel.RectTransform.Rect.Contains(local);

    /// <summary>Nobody draws words through a dialog, nor through the mask of a guide that waits for something else.</summary>
    bool IsCovered(Vector2 point)
    {
        underFinger.Clear();
        Pointers.Raycast(point, underFinger);
        if (underFinger is [var first, ..] && first.Object.GetComponent<InterceptViewLogic>() is { } mask)
            return !mask.TouchGameObject.Contains(Wheel.LetterPanel);
        var views = ViewManager.Instance;
        return underFinger is [{ Object.Transform: var top }, ..] && !top.IsWithin(Screen.Transform)
            && (top.IsWithin(views.normal.Transform) || top.IsWithin(views.pop.Transform) || top.IsWithin(views.message.Transform));
    }

    /// <summary>As the letters lie when the wheel doesn't spin.</summary>
    bool OnWheel(Vector2 point, out Vector2 local)
    {
        local = default;
        return Screen.GetLocalCamera().Exists() && Screen.GetLocalCamera().ScreenToLocal(Wheel.LetterPanelBg, point, out local);
    }
}
