/*
 * Creates the pointers of a guide and keeps them on their targets. ShowFinger looks up the target,
 * instantiates a prefab and records both in FingerObj; from then on OnLateFrame places each
 * recorded pointer anew. For a swipe, the tweens change only Along, and Place turns that into a
 * position between two letters. HideFinger empties the list at once, while the pointers shrink and
 * destroy themselves.
 */
using QTK;

/// <summary>Points at what the player is to do, or draws a word over the wheel. Pointers keep to their targets, but lie here, above the shade.</summary>
public sealed class FingerViewLogic : EventTarget
{
    const double FadeSeconds = 0.2, PressSeconds = 0.667, StrokeSeconds = 3.6, LiftSeconds = 0.333;

    public GameObject mEffectJiantou, mEffectJiantouWu, mEffectShouzhi, mEffectLine, mEffectDengshi;

    public readonly List<FingerObjData> FingerObj = [];

    /// <summary>A pointer was asked for when its target had gone already.</summary>
    bool cameTooLate;

    /// <summary>What the first pointer shows has gone, or something lies over it.</summary>
    public bool HasLostTarget => FingerObj is [var first, ..] ? !GuideSpot.IsInSight(first.Object) : cameTooLate;

    protected override void OnStart()
    {
        AddEventListener(UserEventType.BEGIN_CROSS_WORD, (_, _) => MakeWay(true));
        AddEventListener(UserEventType.END_CROSS_WORD, (_, _) => MakeWay(false));
    }

    /// <param name="endAct">Called when it is to be seen; at once when there is no such target.</param>
    public void ShowFinger(FingerData Data, GuideObjectData ObjectData, Action endAct)
    {
        GameObject.SetActive(true);
        if (GuideManager.Instance.GetGuideGameObject(ObjectData) is not [var target, ..])
        {
            // With no pointer in the list, this flag alone makes HasLostTarget true, until
            // HideFinger clears it.
            cameTooLate = true;
            endAct?.Invoke();
            return;
        }
        var finger = new FingerObjData { Data = Data, ObjectData = ObjectData, Object = target };
        FingerObj.Add(finger);
        // The group fades the pointer in and keeps it from catching touches meant for what lies
        // below.
        var fade = CreateFinger(finger).AddComponent<CanvasGroup>();
        (fade.Alpha, fade.BlocksRaycasts) = (0, false);
        fade.FadeTo(1, FadeSeconds).OnEnd(() => endAct?.Invoke());
        if (Data.IsPlayMoveAnim && GuideManager.Instance.mGameUIViewLogic is { } screen)
            finger.mPathGoList = LettersOf(Data.PathWord, screen);
        // The letters must be known by now, as IsSwipe counts them. With fewer than three the
        // pointer stays at its target and taps.
        Place(finger);
        if (finger.IsSwipe)
            PlayMoveAnim(finger);
        else
            finger.mCurrenMoveSkeleton?.SetAnimation(0, "tap", true);
    }

    public void HideFinger(Action endAct)
    {
        cameTooLate = false;
        foreach (var finger in FingerObj)
        {
            // The stroke restarts itself on completion, so it has to be stopped before its pointer
            // is destroyed.
            ClearMoveAnim(finger);
            finger.FingerObject.Transform.ScaleTo(0, FadeSeconds).SetEase(Ease.InOutSine).OnComplete(() => Destroy(finger.FingerObject));
        }
        // Only a single pointer makes the callback wait for the shrinking; with none or several it
        // is called at once.
        if (FingerObj.Count == 1 && endAct is not null)
            this.After(FadeSeconds, endAct);
        else
            endAct?.Invoke();
        FingerObj.Clear();
    }

    /// <summary>The letters of the wheel that spell a word, as far as it has them.</summary>
    public static List<GameObject> LettersOf(string word, GameUIViewLogic screen)
    {
        var path = new List<GameObject>();
        // A wheel object serves once, so a double letter needs two of them. Letters not found are
        // skipped: "TOT" on a wheel with one T gives T and O, too few for a swipe.
        foreach (char letter in word)
            if (screen.LetterObjects.Find(known => known.Name[0] == letter && !path.Contains(known.m_Obj)) is { } next)
                path.Add(next.m_Obj);
        return path;
    }

    protected override void OnLateFrame()
    {
        foreach (var finger in FingerObj)
            Place(finger);
    }

    GameObject CreateFinger(FingerObjData finger)
    {
        var pointer = finger.FingerObject = Instantiate(GetFingerPrefab(finger), Transform);
        // Negated, because Angle counts clockwise.
        pointer.Transform.LocalEulerAngles = new(0, 0, -finger.Data.Angle);
        finger.mCurrenMoveSkeleton = pointer.GetComponent<Puppet>();
        return pointer;
    }

    /// <summary>
    /// The first arm outranks the rest: a target that is not of the interface gets mEffectDengshi,
    /// whatever Type says.
    /// </summary>
    GameObject GetFingerPrefab(FingerObjData finger) => finger.Data.Type switch
    {
        _ when finger.ObjectData.Type != GuideObjectType.UI => mEffectDengshi,
        FingerType.Line => mEffectLine,
        FingerType.Finger => mEffectShouzhi,
        _ => GameConst.GAME_TYPE == GameConstType.SUB ? mEffectJiantou : mEffectJiantouWu,
    };

    /// <summary>
    /// A pointer whose target or letters have no spot just now stays where it was.
    /// </summary>
    static void Place(FingerObjData finger)
    {
        var (data, path, pointer) = (finger.Data, finger.mPathGoList, finger.FingerObject.Transform);
        if (finger.IsSwipe)
        {
            // With five letters, Along 2.5 lies halfway from path[2] to path[3]. At the end Along
            // is 4 and from is held at 3, so the pointer rests on path[4] and the index stays in
            // range.
            int from = Math.Min((int)finger.Along, path.Count - 2);
            if (GuideSpot.Of(path[from]) is { } start && GuideSpot.Of(path[from + 1]) is { } end)
                pointer.LocalPosition = new(Vector2.Lerp(start.Center, end.Center, finger.Along - from), 0);
        }
        else if (GuideSpot.Of(finger.Object) is { } spot)
        {
            // Angle 0 gives (0, 1), so the pointer lies Distance below the centre; 90 gives (1,
            // 0), to the left of it.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(data.Angle));
            pointer.LocalPosition = new Vector3(spot.Center - data.Distance * new Vector2(sin, cos), 0) + data.offset;
        }
    }

    /// <summary>Presses, draws and lifts, again and again.</summary>
    static void PlayMoveAnim(FingerObjData finger)
    {
        ClearMoveAnim(finger);
        var (hand, steps) = (finger.mCurrenMoveSkeleton, finger.mPathGoList.Count - 1);
        finger.Along = 0;
        Place(finger);
        hand.SetAnimation(0, "bigen", false);
        hand.AddAnimation(0, "idle", true);
        var stroke = finger.Stroke = new Sequence().AppendInterval(PressSeconds);
        // The steps share StrokeSeconds evenly: four letters make three steps of 1.2 seconds.
        for (int i = 1; i <= steps; i++)
            stroke.Append(Tween.To(() => finger.Along, along => finger.Along = along, (float)i, StrokeSeconds / steps).SetEase(Ease.InOutSine));
        stroke.AppendCallback(() => hand.SetAnimation(0, "over", false)).AppendInterval(LiftSeconds).SetTarget(hand).OnComplete(() => PlayMoveAnim(finger));
    }

    static void ClearMoveAnim(FingerObjData finger) => finger.Stroke?.Kill();

    void MakeWay(bool isSwiping)
    {
        foreach (var finger in FingerObj.Where(static finger => finger.Data.AutoHide))
        {
            finger.FingerObject.SetActive(!isSwiping);
            // Stopped at both events, so after the player's swipe the drawing begins again at the
            // first letter.
            ClearMoveAnim(finger);
            if (finger.IsSwipe && !isSwiping)
                PlayMoveAnim(finger);
        }
    }
}
