using System.Reflection;
using QTK;

/// <summary>Small things that almost every screen does.</summary>
public static class ComponentUtil
{
    /// <summary>Switches an object on or off if it is there and not so already.</summary>
    public static void SetSelfActive(this GameObject selfGameObject, bool active)
    {
        if (selfGameObject.Exists() && selfGameObject.ActiveSelf != active)
            selfGameObject.SetActive(active);
    }

    public static void SetSelfActive<T>(this T selfComponent, bool active) where T : Component
    {
        if (selfComponent.Exists())
            selfComponent.GameObject.SetSelfActive(active);
    }

    public static T GetAndCreateComponent<T>(this Component selfGameobject) where T : Component, new()
        => selfGameobject.GameObject.GetOrAdd<T>();

    /// <summary>A copy of a template in the middle of its parent.</summary>
    public static GameObject CreateGameObject(GameObject self, Transform parent)
    {
        var made = EngineObject.Instantiate(self, parent);
        made.Transform.LocalIdentity();
        return made;
    }

    /// <summary>Scales from step to step: each a scale and its seconds.</summary>
    /// <param name="finish">Called when the last step begins.</param>
    /// <param name="scalNum">Every step's scale is multiplied by it.</param>
    public static void SequenceScalAnim(Transform button, KeyValuePair<Vector3, float>[] kvp, Action finish = null, float scalNum = 1)
        => Run(kvp, finish, step => button.ScaleTo(step.Key * scalNum, step.Value));

    /// <summary>Moves from step to step: each a place and its seconds.</summary>
    /// <inheritdoc cref="SequenceScalAnim"/>
    public static void SequenceMoveAnim(Transform button, KeyValuePair<Vector3, float>[] kvp, Ease ease, bool isRelative, bool isLocalMove,
        Action finish = null)
        => Run(kvp, finish, step =>
        {
            // Seen from its anchor, a way stays right when the window gets another size meanwhile.
            var move = isLocalMove && isRelative && button is RectTransform rect ? rect.AnchoredMoveTo(new(step.Key.X, step.Key.Y), step.Value)
                : isLocalMove ? button.LocalMoveTo(step.Key, step.Value)
                : button.MoveTo(step.Key, step.Value);
            return move.SetEase(ease).SetRelative(isRelative);
        });

    /// <summary>Stops or starts all touches of the interface.</summary>
    public static void EnbaleEventSystem(bool enable) => ViewManager.Instance.HoldPointers(typeof(ComponentUtil), !enable);

    /// <summary>Stops or starts the touches that go to the world.</summary>
    public static void EnableTouchManager(bool enable)
    {
        if (GameObject.FindComponent<TouchManager>() is { } touches)
            touches.Enabled = enable;
    }

    /// <summary>Where on the canvas a point of the story is seen; zero while there is no story.</summary>
    public static Vector3 WorldPointToUIPoint(Vector3 world)
    {
        var (story, canvas) = (FeatureHooks.StoryCamera(), ViewManager.Instance.canvas);
        if (!story.Exists() || !canvas.Exists() || !canvas.Camera.Exists())
            return Vector3.Zero;
        var seen = story.WorldToScreen(world);
        return canvas.Camera.ScreenToLocal(canvas.RectTransform, new(seen.X, seen.Y), out var local)
            ? canvas.Transform.ToWorld(new(local, 0))
            : Vector3.Zero;
    }

    /// <summary>What is written on a member of an enumeration.</summary>
    public static List<EnumDescriptionAttribute> GetEnumDescription(Enum value)
        => [.. value.GetType().GetField(value.ToString())?.GetCustomAttributes<EnumDescriptionAttribute>() ?? []];

    /// <summary>One value of a JSON text, or of what an object would be as JSON. The default when it isn't there or doesn't fit.</summary>
    public static T GetObjectValue<T>(object obj, string key)
    {
        try
        {
            string json = obj as string ?? SerializeHelper.ToJson(obj);
            if (json.IsNotNullAndEmpty() && Json.Read<Dictionary<string, object>>(json)?.GetValueOrDefault(key) is { } value)
                return (T)Convert.ChangeType(value, typeof(T));
        }
        catch (Exception fault) when (fault is Newtonsoft.Json.JsonException or InvalidCastException or FormatException or OverflowException)
        {
            Log.W($"[ComponentUtil] {key}: {fault.Message}");
        }
        return default;
    }

    static void Run(KeyValuePair<Vector3, float>[] kvp, Action finish, Func<KeyValuePair<Vector3, float>, Tween> move)
    {
        if (kvp is null or [])
            return;
        var steps = new Sequence();
        float at = 0;
        for (int i = 0; i < kvp.Length; i++)
        {
            steps.Insert(at, move(kvp[i]));
            if (i == kvp.Length - 1)
                steps.InsertCallback(at, finish);
            at += kvp[i].Value;
        }
    }
}
