namespace QTK;

/// <summary>
/// The fingers that mean the world: those that came down beside the interface, wherever they go then. Add a listener with <c>+=</c>;
/// it gets the numbers of all such fingers and the one that something happened to.
/// </summary>
public sealed class TouchManager : MonoSingleton<TouchManager>
{
    /// <summary>The last centre of some fingers.</summary>
    public static Vector2 m_posCenter;

    [NotCopied] public List<int> touchUIList = [];

    public Action<List<int>, Touch> touchBeganListener = static (_, _) => { };
    public Action<List<int>, Touch> touchMoveListener = static (_, _) => { };
    public Action<List<int>, Touch> touchEndedListener = static (_, _) => { };
    public Action<List<int>, Touch> touchCancelListener = static (_, _) => { };

    static TouchManager() => Frame.Resetting += static () => m_posCenter = default;

    protected override void OnLateFrame()
    {
        ClearTouch();
        for (int i = 0; i < Input.TouchCount; i++)
            Follow(Input.Touches[i]);
    }

    /// <summary>Forgets fingers that went without a word.</summary>
    public void ClearTouch()
    {
        if (touchUIList.Count == Input.TouchCount)
            return;
        for (int i = touchUIList.Count - 1; i >= 0; i--)
            if (GetTouchByFingerId(touchUIList[i]).FingerId < 0)
                touchUIList.RemoveAt(i);
    }

    public static bool CheckGuiRaycastObjects(int fingerId) => Pointers.IsOverInterface(fingerId);

    /// <summary>A touch of finger -1 when that finger is not there.</summary>
    public static Touch GetTouchByFingerId(int fingerId)
    {
        for (int i = Input.TouchCount - 1; i >= 0; i--)
            if (Input.Touches[i].FingerId == fingerId)
                return Input.Touches[i];
        return new Touch { FingerId = -1 };
    }

    public static Vector2 GetCenter(List<int> list)
    {
        if (list.Count == 0)
            return Vector2.Zero;
        var sum = Vector2.Zero;
        foreach (int finger in list)
            if (GetTouchByFingerId(finger) is { FingerId: >= 0 } touch)
                sum += touch.Position;
        return m_posCenter = sum / list.Count;
    }

    /// <summary>How far the fingers are apart: all their distances from the centre together.</summary>
    public static float GetCenterTotalLen(List<int> list, Vector2 center)
    {
        float length = 0;
        foreach (int finger in list)
            if (GetTouchByFingerId(finger) is { FingerId: >= 0 } touch)
                length += Vector2.Distance(touch.Position, center);
        return length;
    }

    void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began && !CheckGuiRaycastObjects(touch.FingerId))
        {
            touchUIList.Remove(touch.FingerId);
            touchUIList.Add(touch.FingerId);
            touchBeganListener(touchUIList, touch);
        }
        else if (!touchUIList.Contains(touch.FingerId))
            return;
        switch (touch.Phase)
        {
            case TouchPhase.Moved:
                touchMoveListener(touchUIList, touch);
                break;
            case TouchPhase.Ended:
                touchUIList.Remove(touch.FingerId);
                touchEndedListener(touchUIList, touch);
                break;
            case TouchPhase.Canceled:
                touchUIList.Remove(touch.FingerId);
                touchCancelListener(touchUIList, touch);
                break;
        }
    }
}
