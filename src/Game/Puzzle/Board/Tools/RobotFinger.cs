/// <summary>Finds the words of the open level by itself, with real strokes over the wheel, like somebody who knows them all.</summary>
public sealed class RobotFinger : Component
{
    const int MovesBetweenLetters = 2;

    /// <summary>The rest of the present stroke, in stage pixels.</summary>
    readonly Queue<Vector2> way = new();

    protected override void OnFrame()
    {
        // One point is used up per frame, and a new word is looked for only when the stroke has
        // ended. It must be open, with all its cells in sight, while the level waits for drawing.
        if (way.TryDequeue(out var next))
            Go(next);
        else if (GuideManager.Instance.mGameViewLogic is { nowPlane: { } board } level && level.m_stateMachine.GetCurStateType() == StateType.DrawingWords
            && !board.GetPlaneLogicData().IsWin && board.GetUnDoneWordList().Find(word => board.FindWordLetters(word).TrueForAll(IsInSight)) is { } open)
            Plan(open);
    }

    static bool IsInSight(GeneralLetter cell) => cell.GameObject.ActiveInTree;

    void Go(Vector2 place)
    {
        Input.MoveTo(place);
        // The queue is empty once its last point has been taken, so the finger lifts on the last
        // letter.
        if (way.Count == 0)
            Input.Release(place);
    }

    void Plan(string word)
    {
        // Nothing has been pressed yet, so giving up here or below just means another try in the
        // next frame.
        if (GameObject.Find("LetterPanel") is not { } wheel || QTK.ViewManager.Instance.touchMaskActive)
            return;
        var letters = new List<Transform>();
        // Each character takes one button of its own: in ALL the second L passes over the button
        // already taken.
        foreach (char letter in word)
            foreach (var child in wheel.Transform)
                if (child.Name == letter.ToString() && child.GameObject.ActiveSelf && !letters.Contains(child))
                {
                    letters.Add(child);
                    break;
                }
        if (letters.Count < word.Length)
            return;
        var from = Middle(letters[0]);
        Input.Press(from);
        for (int i = 1; i < letters.Count; i++)
        {
            var to = Middle(letters[i]);
            // With two moves the finger stops halfway and then on the letter itself, at 0.5 and 1.
            for (int step = 1; step <= MovesBetweenLetters; step++)
                way.Enqueue(Vector2.Lerp(from, to, step / (float)MovesBetweenLetters));
            from = to;
        }
    }

    static Vector2 Middle(Transform letter)
    {
        var seen = letter.GameObject.GetComponentInParent<Canvas>().RootCanvas.Camera.WorldToScreen(letter.Position);
        return new(seen.X, seen.Y);
    }
}
