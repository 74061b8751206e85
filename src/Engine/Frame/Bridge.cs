namespace Engine;

/// <summary>The way between a game and the services around it. Neither knows the other's classes: calls go out and messages come in by name.</summary>
public static class Bridge
{
    static readonly Dictionary<string, GameObject> receivers = [];

    /// <summary>Takes a class's name, a method's name and its arguments, and gives the result. Null when there is nothing around the game.</summary>
    public static Func<string, string, object[], object> Host;

    static Bridge() => Frame.Resetting += static () =>
    {
        Host = null;
        receivers.Clear();
    };

    /// <summary>Messages to the object's name reach it from now on, active or not.</summary>
    public static void AddReceiver(GameObject receiver) => receivers[receiver.Name] = receiver;

    /// <summary>Calls a method of the receiver's components at the start of the next tick, never inside the call that caused it.</summary>
    public static void SendMessage(string receiver, string method, string text)
    {
        if (!receivers.TryGetValue(receiver, out var target))
            return;
        MainThread.Post(() =>
        {
            if (target.Exists())
                target.SendMessage(method, text);
        });
    }
}
