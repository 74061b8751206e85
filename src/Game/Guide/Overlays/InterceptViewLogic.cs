using QTK;

/// <summary>The mask of a guide: it swallows all touches, but for those that are meant for what the script has named.</summary>
public sealed class InterceptViewLogic : Component, IPointerDown, IPointerUp, IPointerClick
{
    public readonly List<GameObject> TouchGameObject = [], TouchSlot = [];

    /// <summary>What has taken the press, and is owed its release.</summary>
    GameObject downGameObject;
    bool hasPassedEvent;

    /// <summary>Taps on the button that the finger shows, since it was let through.</summary>
    public int TapsOnTarget { get; private set; }

    /// <summary>With all that is below it.</summary>
    public void AddTouchObject(GameObject obj)
    {
        if (TouchGameObject.Contains(obj))
            return;
        TouchGameObject.Add(obj);
        foreach (var child in obj.Transform)
            AddTouchObject(child.GameObject);
    }

    public void AddTouchObject(GuideObjectData data)
    {
        if (GuideManager.Instance.GetGuideGameObject(data) is [var first, ..])
            AddTouchObject(first);
    }

    public void AddTocuhSlot(int id)
        => TouchSlot.AddRange([.. GuideManager.Instance.GetGuideGameObject(new() { Type = GuideObjectType.GameObject, Name = $"{id}" }).Except(TouchSlot)]);

    public bool SlotIsTouch(GameObject obj) => GameObject.ActiveSelf && TouchSlot.Contains(obj);

    public void ClearTouchObject()
    {
        TouchGameObject.Clear();
        TouchSlot.Clear();
        TapsOnTarget = 0;
    }

    public void HideIntercept()
    {
        ClearTouchObject();
        GameObject.SetActive(false);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (TouchGameObject.Count == 0)
            TellGuide();
        downGameObject = Pass(e, PointerDispatch.Down, null);
    }

    /// <summary>Wherever the finger is by now.</summary>
    public void OnPointerUp(PointerEvent e) => PointerDispatch.Up(downGameObject, e);

    /// <summary>Only a touch that begins and ends on the same thing is its click.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (IsOnTarget(e.Position))
            TapsOnTarget++;
        var pressed = downGameObject;
        downGameObject = null;
        bool isMeant = GameConst.GAME_TYPE == GameConstType.SUB ? TouchGameObject.Count + TouchSlot.Count > 0 : pressed is not null;
        if (!isMeant)
            TellGuide();
        bool isStill = !Pointers.HasStrayed(e);
        if (pressed is null && !isStill)
            return;
        // A button that gives way may have slipped from under a finger that has not moved.
        if (Pass(e, PointerDispatch.Click, pressed) is null && isStill && TouchGameObject.Contains(pressed))
            PointerDispatch.Click(pressed, e);
    }

    static bool IsOnTarget(Vector2 place)
        => GuideManager.Instance.FingerView.FingerObj is [{ ObjectData.IsSlot: false } finger, ..] && GuideSpot.Of(finger.Object) is { } spot
            && Vector2.Distance(spot.OnScreen(), place) < spot.Size.Length() / 2 * Canvas.ScaleFactor;

    static void TellGuide() => EventManager.Instance.DispatchEvent(UserEventType.GUIDE_CLICK, null);

    /// <returns>The uppermost listed thing under the finger that has taken it.</returns>
    GameObject Pass(PointerEvent e, Func<GameObject, PointerEvent, bool> send, GameObject pressed)
    {
        if (hasPassedEvent)
            return null;
        hasPassedEvent = true;
        var hits = new List<Hit>();
        Pointers.Raycast(e.Position, hits);
        var taker = hits.SelectMany(hit => Listed(hit.Object)).FirstOrDefault(thing => (pressed is null || thing == pressed) && send(thing, e));
        hasPassedEvent = false;
        return taker;
    }

    /// <summary>A button need not be a picture itself: it hears of touches on its parts.</summary>
    IEnumerable<GameObject> Listed(GameObject hit)
    {
        for (var at = hit.Transform; at is not null && TouchGameObject.Contains(at.GameObject); at = at.Parent)
            yield return at.GameObject;
    }
}
