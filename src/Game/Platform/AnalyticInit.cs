/// <summary>What players do, told in numbers to whoever counts. Nobody does unless a service was set.</summary>
public static class AnalyticInit
{
    /// <summary>Takes an event's name and its values as JSON.</summary>
    public static Action<string, string> Events;
    /// <summary>Takes a trait of the player and its value.</summary>
    public static Action<string, string> Traits;

    static AnalyticInit() => Frame.Resetting += static () => (Events, Traits) = (null, null);

    public static void OnEvent(string eventName, string data) => Events?.Invoke(eventName, data);
    public static void OnUserSet(string userKey, string value) => Traits?.Invoke(userKey, value);
}
