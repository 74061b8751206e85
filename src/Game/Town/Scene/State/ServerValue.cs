using System.Diagnostics;
using QTK;

/// <summary>The server's values arrive as what they are, or as their JSON.</summary>
static class ServerValue
{
    /// <returns>Null when there is no value.</returns>
    public static T Read<T>(object data) where T : class
        => data as T ?? (data?.ToString() is { Length: > 0 } json ? Json.Read<T>(json) : null);

    /// <summary>What the server was last known to hold under a key.</summary>
    public static T Cached<T>(string key) where T : class => Read<T>(ServerManager.Instance.GetServerDataByKey(key));

    public static void Send(string key, object value) => ServerManager.Instance.UpdateDataToServer(key, value, true);

    /// <summary>Logs how long it took to take a value in.</summary>
    public readonly struct Timing(string label, string english) : IDisposable
    {
        readonly Stopwatch watch = Stopwatch.StartNew();

        public void Dispose() => Log.I($"{label}<color=#00FFFF>{watch.ElapsedMilliseconds}</color> (ms to take in {english})");
    }
}
