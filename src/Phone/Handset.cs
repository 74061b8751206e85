namespace Phone;

/// <summary>What a phone would do for the game. It takes no money, and sends nothing anywhere but a sign-in to the game's own server.</summary>
public sealed class Handset : IDisposable
{
    internal const string Package = "com.vornel.restaurant", AppName = "Vornel Restaurant";
    const string Prefix = "com.apphost.bridge.";

    readonly Dictionary<string, Service> services;
    /// <summary>What carries the latest sheet, until that has faded.</summary>
    GameObject screen;

    /// <summary>The address of the server that keeps the accounts.</summary>
    public string Server;

    Handset(string server)
    {
        Server = server;
        (Facts, Till, Videos, Notices, Accounts, Reports) = (new(this), new(this), new(this), new(this), new(this), new(this));
        services = new()
        {
            [Prefix + "NativeManager"] = Facts,
            [Prefix + "GooglePayBridge"] = Till,
            [Prefix + "AdsBridge"] = Videos,
            [Prefix + "Notification"] = Notices,
            [Prefix + "FirebaseNotification"] = Notices,
            [Prefix + "FacebookManager"] = Accounts,
            [Prefix + "AnalyticsBridge"] = Reports,
            [Prefix + "Developer"] = new Developer(this),
        };
    }

    /// <summary>Null when none runs.</summary>
    public static Handset Current { get; private set; }

    public Facts Facts { get; }
    public Till Till { get; }
    public Videos Videos { get; }
    public Notices Notices { get; }
    public Accounts Accounts { get; }
    public Reports Reports { get; }

    /// <summary>What lies over the game and waits for the player; null when nothing does.</summary>
    public Sheet Sheet { get; private set; }

    internal Choices Choices => field ??= Choices.Read();

    /// <summary>Answers the game until it is disposed or the world is reset. To be started before the game.</summary>
    public static Handset Start(string server = WebRequest.InsideAddress)
    {
        Current?.Dispose();
        var phone = Current = new(server);
        Bridge.Host = phone.Call;
        Frame.Widgets += phone.Tick;
        Frame.Resetting += phone.Dispose;
        return phone;
    }

    public void Dispose()
    {
        Frame.Widgets -= Tick;
        Frame.Resetting -= Dispose;
        Facts.Crashes.Dispose();
        Reports.Events.Dispose();
        if (Current == this)
            (Current, Bridge.Host) = (null, null);
    }

    /// <summary>Lays a sheet over everything. One that is open still is declined first, so that nobody waits for it.</summary>
    internal T Show<T>(string view, Action<bool> answered) where T : Sheet
    {
        Sheet?.Decline();
        screen = Views.Create("PhoneScreen");
        Scenes.Lasting.Add(screen);
        var sheet = Views.Create(view, screen.GetComponentInChildren<Canvas>().Transform).GetComponent<T>();
        Sheet = sheet;
        Pointers.Selected = null;
        sheet.Begin(screen, isYes =>
        {
            Sheet = null;
            answered?.Invoke(isYes);
        });
        return sheet;
    }

    /// <summary>Shows the question whose texts are called "Phone_TOPIC_Title", "_Text", "_Yes" and, unless there is no choice, "_No".</summary>
    internal void Ask(string topic, string icon, Action<bool> answered = null) => Show<QuestionSheet>("PhoneQuestion", answered).Fill(topic, icon);

    /// <summary>A text in the player's language; null when there is none of that name.</summary>
    internal static string Word(string key) => ViewValues.TextOf(key) is { Length: > 0 } text ? text : null;

    object Call(string type, string method, object[] arguments)
        => services.TryGetValue(type, out var service) ? service.Call(method, arguments) : throw new MissingMethodException(type, method);

    /// <summary>Before the game's frame hooks: touches and the back key are the sheet's, not for what lies under it.</summary>
    void Tick()
    {
        if (screen.Exists())
            Input.SwallowTouches();
        if (Sheet is null || !Input.KeyDown(Key.Escape))
            return;
        Input.Swallow(Key.Escape);
        Sheet.Decline();
    }
}
