namespace QTK;

/// <summary>
/// Notices from anyone to anyone: a number and something along with it. Listeners hear it newest first, inside the call that sends it.
/// </summary>
public sealed class EventManager
{
    /// <summary>The listeners of one number. One removed while they are called leaves a gap: nobody is skipped or called twice.</summary>
    sealed class Listeners
    {
        readonly List<Action<int, object>> list = [];
        int calls;
        bool hasGaps;

        internal void Add(Action<int, object> act)
        {
            if (!list.Contains(act))
                list.Add(act);
        }

        internal void Remove(Action<int, object> act) => RemoveAt(list.IndexOf(act));

        internal void RemoveAll()
        {
            for (int i = list.Count - 1; i >= 0; i--)
                RemoveAt(i);
        }

        internal void Call(int tag, object data)
        {
            calls++;
            try
            {
                for (int i = list.Count - 1; i >= 0; i--)
                    list[i]?.Invoke(tag, data);
            }
            finally
            {
                if (--calls == 0 && hasGaps)
                {
                    list.RemoveAll(static act => act is null);
                    hasGaps = false;
                }
            }
        }

        void RemoveAt(int index)
        {
            if (index < 0)
                return;
            if (calls == 0)
            {
                list.RemoveAt(index);
                return;
            }
            list[index] = null;
            hasGaps = true;
        }
    }

    /// <summary>The language has changed; texts and pictures are set anew.</summary>
    public const int EVENT_SET_LOCALIZATION = 90000001;
    public const int EVENT_NEW_DAY = 90000002;
    /// <summary>With the name of the button's object.</summary>
    public const int EVENT_CLICK_BUTTON = 90000003;
    /// <summary>With the name of the view's template.</summary>
    public const int EVENT_SHOW_VIEW = 90000004;
    /// <summary>With the name of the view's template.</summary>
    public const int EVENT_SHOW_VIEW_ANI_END = 90000005;
    /// <summary>With the name of the view's object.</summary>
    public const int EVENT_CLOSE_VIEW = 90000006;
    /// <summary>With the name of the view's object.</summary>
    public const int EVENT_CLOSE_VIEW_ANI_START = 90000007;
    /// <summary>With what the shop's service answered.</summary>
    public const int EVENT_NATIVE_PURCHASE_COMPLETE = 90000008;
    /// <summary>With the result, after a purchase was handled.</summary>
    public const int EVENT_PURCHASE_COMPLETE = 90000009;
    public const int EVENT_DISPLAY_ALTER = 90000010;
    /// <summary>With the name of the view's object.</summary>
    public const int EVENT_SHOW_POP = 90000011;
    /// <summary>With the name of the view's object.</summary>
    public const int EVENT_HIDE_POP = 90000012;
    /// <summary>With the result, before a purchase is handled.</summary>
    public const int EVENT_PURCHASE_COMPLETE_BACK = 90000013;
    /// <summary>With the text of the error.</summary>
    public const int EVENT_SHOW_ERROR_POP = 90000014;
    public const int EVENT_BTN_TOUCH_BEGIN = 90000015;
    /// <summary>A rewarded video was watched to its end.</summary>
    public const int EVENT_VIDEO_SUCCESS = 90000016;
    public const int EVENT_UPDATE_MAIL_ID = 90000017;
    public const int EVENT_UPDATE_SERVER_SHOP_PRO_LIST = 90000018;
    public const int EVENT_FACEBOOK_LOGIN_CALLBACK = 90000019;

    static readonly EventManager _instance = new();

    readonly Dictionary<int, Listeners> eventCache = [];

    static EventManager() => Frame.Resetting += _instance.eventCache.Clear;

    EventManager() { }

    public static EventManager Instance => _instance;
    public static EventManager GetInstance() => _instance;

    /// <summary>A method of an object is held once, however often it is added. Added while its event is under way, it hears the next one.</summary>
    public void AddEventListener(int tag, Action<int, object> act)
    {
        if (act is null)
            return;
        if (!eventCache.TryGetValue(tag, out var listeners))
            eventCache[tag] = listeners = new();
        listeners.Add(act);
    }

    public void AddEventListener(object tag, Action<int, object> act) => AddEventListener((int)tag, act);

    public void RemoveEventListener(int tag, Action<int, object> act)
    {
        if (eventCache.TryGetValue(tag, out var listeners))
            listeners.Remove(act);
    }

    public void RemoveEventListener(object tag, Action<int, object> act) => RemoveEventListener((int)tag, act);

    /// <summary>A fault in a listener goes on to the sender.</summary>
    public void DispatchEvent(int tag, object data)
    {
        if (eventCache.TryGetValue(tag, out var listeners))
            listeners.Call(tag, data);
    }

    public void DispatchEvent(object tag, object data) => DispatchEvent((int)tag, data);

    public void RemoveAllListener()
    {
        foreach (var listeners in eventCache.Values)
            listeners.RemoveAll();
    }
}
