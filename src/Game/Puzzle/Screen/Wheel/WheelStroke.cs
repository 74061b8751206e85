using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Follows the finger over the wheel and sends the word to the board.</summary>
public sealed class WheelStroke(GameUIViewLogic view) : ScreenPart(view)
{
    const int ShortestWord = 3;
    const int StepsOfTheChallenge = 1;

    public bool TouchStart;
    /// <summary>A stroke is under way: other buttons wait.</summary>
    public bool isDrawingLetter;
    /// <summary>The finger on the wheel.</summary>
    public Vector2 Pointer;

    /// <summary>The finger has come to the wheel before it may draw.</summary>
    bool isWaiting;
    /// <summary>Its way since then.</summary>
    readonly List<Vector2> early = [];

    /// <summary>Where a piece of the finger's way reaches letters: how far along, and which.</summary>
    readonly List<(float Along, int Letter)> reached = [];
    readonly List<Hit> underFinger = [];

    public override void Listen()
    {
        Hear(UserEventType.PLAY_GUIDE, ClearLetterPanel);
    }

    /// <summary>Who begins a little early, while the letters are still rising, has drawn all of the word as soon as the wheel is free.</summary>
    public void AwaitFinger()
    {
        if (Input.PointerDown)
        {
            isWaiting = Input.PointerPath[0] is var at && judgeScreenRange(at) && IsOnWheel(at) && !IsCovered(at);
            early.Clear();
        }
        isWaiting &= Input.PointerHeld;
        if (isWaiting)
            early.AddRange(Input.PointerPath);
    }

    /// <summary>The whole way since the last tick counts, however fast the finger was.</summary>
    public void Swipe()
    {
        var path = isWaiting ? early : Input.PointerPath;
        if (isWaiting)
            BeginSwipe(path[0]);
        if (screen.Labels.m_isLock)
            return;
        if (TouchStart)
            FollowFinger(path);
        if (Input.PointerUp)
            EndSwipe();
    }

    void BeginSwipe(Vector2 at)
    {
        screen.Wheel.letterAudioTab.Clear();
        (isWaiting, TouchStart) = (false, true);
        screen.Wheel.LetterList.Clear();
        if (OnWheel(at, out Pointer))
            Enter(Pointer, Pointer);
        Dispatch(UserEventType.BEGIN_CROSS_WORD);
    }

    void FollowFinger(IReadOnlyList<Vector2> path)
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
        // Letters that are changing places take the lines along.
        screen.Wheel.SetDraw();
    }

    void EndSwipe()
    {
        string word = TouchStart && !Input.PointerCanceled ? screen.Wheel.GetWord() : "";
        if (word.Length >= ShortestWord)
        {
            TakeChallengeStep(word);
            var touched = new TouchWordVo([.. screen.Wheel.LetterList], word, screen.Preview);
            Dispatch(Level.ADDWORDTOGAME, touched);
            Dispatch(Level.CheckWordAlpha, touched);
        }
        ClearLetterPanel(0, null);
        Dispatch(UserEventType.END_CROSS_WORD);
    }

    /// <summary>Every new try costs a step of a challenge; words found before cost none.</summary>
    void TakeChallengeStep(string word)
    {
        if (Line != GameCSVType.Challenge || ABTestManager.Instance.ChallengeABTestTag != StepsOfTheChallenge)
            return;
        if (Board is { } board && !board.m_fillWordList.Contains(word) && !Stage.m_extraWordsPool.Contains(word))
            Stage.ChallengeRestStep--;
    }

    /// <summary>Enters the letters that a straight piece of the way passes, in their order.</summary>
    void Enter(Vector2 from, Vector2 to)
    {
        if (LetterAt(from) is >= 0 and var here)
            OnPointerEnter(here);
        reached.Clear();
        for (int i = 0; i < screen.Wheel.LetterObjects.Count; i++)
            if (Reaches(screen.Wheel.LetterObjects[i].m_Obj.RectTransform, from, to, out float along))
                reached.Add((along, i));
        if (reached.Count > 1)
            reached.Sort(static (a, b) => a.Along.CompareTo(b.Along));
        foreach (var (_, letter) in reached)
            OnPointerEnter(letter);
    }

    /// <summary>Where shuffled letters pass each other, the one that was reached first counts.</summary>
    int LetterAt(Vector2 at)
    {
        if (screen.Wheel.LetterList is [.., var last] && IsAt(screen.Wheel.LetterObjects[last], at))
            return last;
        for (int i = 0; i < screen.Wheel.LetterObjects.Count; i++)
            if (IsAt(screen.Wheel.LetterObjects[i], at))
                return i;
        return -1;
    }

    static bool IsAt(LetterObject letter, Vector2 at) => Outside(letter.m_Obj.RectTransform, Offset(letter.m_Obj.Transform, at)) < 0;

    static Vector2 Offset(Transform letter, Vector2 at) => new(at.X - letter.LocalPosition.X, at.Y - letter.LocalPosition.Y);

    /// <summary>Letters are as round as they look: a corner never catches a finger on its way past.</summary>
    /// <returns>Below 0 for points inside.</returns>
    static float Outside(RectTransform letter, Vector2 offset)
    {
        float size = letter.Width / 2 * letter.LocalScale.X;
        return offset.LengthSquared() - size * size;
    }

    /// <summary>Whether a way that begins outside a letter leads to it, and how far along.</summary>
    static bool Reaches(RectTransform letter, Vector2 from, Vector2 to, out float along)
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
        if (screen.Labels.m_isLock)
            return;
        int place = screen.Wheel.LetterList.IndexOf(index);
        if (place >= 0 && place != screen.Wheel.LetterList.Count - 2)
            return;
        if (place < 0)
            screen.Wheel.LetterList.Add(index);
        else
            screen.Wheel.LetterList.RemoveAt(screen.Wheel.LetterList.Count - 1);
        if (!TouchStart)
            return;
        screen.Answers.SetPreviewText(screen.Wheel.GetWord().ToUpperInvariant());
        screen.Wheel.SetUILetter();
    }

    /// <summary>Ends the stroke. A guide that begins does so too.</summary>
    public void ClearLetterPanel(int tag, object data)
    {
        TouchStart = false;
        screen.Wheel.LetterList.Clear();
        screen.Wheel.HideLines();
        if (!screen.Answers.IsErrorAnimation)
            screen.Answers.SetPreviewText("");
        screen.Wheel.SetUILetter();
        isDrawingLetter = false;
    }

    public bool judgeScreenRange(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X <= Engine.Screen.Width && point.Y <= Engine.Screen.Height;

    bool IsOnWheel(Vector2 point) => OnWheel(point, out var local) && screen.LetterPanel.RectTransform.Rect.Contains(local);

    /// <summary>Nobody draws words through a dialog, nor through the mask of a guide that waits for something else.</summary>
    bool IsCovered(Vector2 point)
    {
        underFinger.Clear();
        Pointers.Raycast(point, underFinger);
        if (underFinger is [var first, ..] && first.Object.GetComponent<InterceptViewLogic>() is { } mask)
            return !mask.TouchGameObject.Contains(screen.LetterPanel);
        var views = ViewManager.Instance;
        return underFinger is [var top, ..] && (top.Object.Transform.IsWithin(views.pop.Transform) || top.Object.Transform.IsWithin(views.message.Transform));
    }

    bool OnWheel(Vector2 point, out Vector2 local)
    {
        local = default;
        return screen.GetLocalCamera().Exists() && screen.GetLocalCamera().ScreenToLocal(screen.LetterPanel.RectTransform, point, out local);
    }
}
