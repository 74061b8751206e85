using System.Net;
using System.Net.NetworkInformation;
using System.Text;

namespace Engine;

/// <summary>
/// One question to a server. It is asked beside the game; the answer is there from the start of a tick on, and a routine can wait for it.
/// Cookies are only what the caller sets and reads.
/// </summary>
public sealed class WebRequest : IPending
{
    /// <summary>Where the server that runs inside this program is found.</summary>
    public const string InsideAddress = "inside://server";

    /// <summary>Answers what is sent to <see cref="InsideAddress"/>, beside the game. Null when no server runs here.</summary>
    public static Func<WebCall, WebReply> Inside;

    readonly byte[] body;
    readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);
    readonly CancellationTokenSource stop = new();
    readonly Dictionary<string, string> replyHeaders = new(StringComparer.OrdinalIgnoreCase);
    Action<WebRequest> whenDone;
    long received;
    long expected;

    static WebRequest() => Frame.Resetting += static () => Inside = null;

    /// <param name="body">With a body it is a POST, without one a GET.</param>
    public WebRequest(string url, byte[] body = null) => (Url, this.body) = (url, body);

    public string Url { get; }

    /// <summary>Whether this machine is on any network at all.</summary>
    public static bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether nobody on the way can read or change what goes to an address: https, or http on this computer.</summary>
    public static bool IsProtected(string address)
        => Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == "https" || uri.Scheme == "http" && uri.IsLoopback);

    /// <summary>Seconds for the whole exchange; 0 waits as long as it takes.</summary>
    public float Timeout;

    public bool IsDone { get; private set; }
    /// <summary>What kept the answer from coming: no network, too slow. Null when a server has answered, whatever it said.</summary>
    public string NetworkError { get; private set; }
    /// <summary>The server's status code, 0 without an answer.</summary>
    public int Status { get; private set; }
    public bool IsSuccess => IsDone && NetworkError is null && Status is >= 200 and < 300;
    /// <summary>Either kind of failure in words; null after a success.</summary>
    public string Error => !IsDone || IsSuccess ? null : NetworkError ?? $"HTTP {Status}";
    public byte[] Data { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Data);
    public long ReceivedBytes => Interlocked.Read(ref received);
    /// <summary>0 to 1; stays 0 while the server has not said how much there is.</summary>
    public float Progress
        => IsSuccess ? 1 : Interlocked.Read(ref expected) is > 0 and var all ? Math.Min(1, (float)ReceivedBytes / all) : 0;

    public void SetHeader(string name, string value) => headers[name] = value;

    /// <summary>A header of the answer; one that came several times is joined by commas. Null when there is none.</summary>
    public string ReplyHeader(string name) => IsDone ? replyHeaders.GetValueOrDefault(name) : null;

    public WebRequest Send(Action<WebRequest> done = null)
    {
        whenDone = done;
        if (Timeout > 0)
            stop.CancelAfter(TimeSpan.FromSeconds(Timeout));
        if (Url?.StartsWith(InsideAddress + "/", StringComparison.Ordinal) is true)
            _ = AskInside(Inside);
        else
            Task.Run(Exchange);
        return this;
    }

    /// <summary>Gives up. The request ends like one that failed, but tells nobody.</summary>
    public void Abort()
    {
        if (IsDone)
            return;
        whenDone = null;
        Finish(0, [], "Aborted");
        stop.Cancel();
    }

    async Task AskInside(Func<WebCall, WebReply> server)
    {
        try
        {
            string[] parts = Url[InsideAddress.Length..].Split('?', 2);
            var call = new WebCall(body is null ? "GET" : "POST", parts[0], parts.Length > 1 ? parts[1] : "", headers.GetValueOrDefault("Cookie"), body ?? []);
            var reply = await BackgroundWork.Run(() => server is null ? throw new IOException("No server runs inside the game") : server(call))
                .WaitAsync(stop.Token).ConfigureAwait(false);
            foreach (var (name, value) in reply.Headers)
                replyHeaders[name] = value;
            Interlocked.Exchange(ref received, reply.Body.Length);
            MainThread.Post(() => Finish(reply.Status, reply.Body, null));
        }
        catch (Exception fault)
        {
            Fail(fault);
        }
    }

    async Task Exchange()
    {
        try
        {
            // A broken address fails like one that nobody answers.
            Uri.TryCreate(Url, UriKind.Absolute, out var address);
            using var question = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, address);
            if (body is not null)
                question.Content = new ByteArrayContent(body);
            foreach (var (name, value) in headers)
                if (!question.Headers.TryAddWithoutValidation(name, value))
                    question.Content?.Headers.TryAddWithoutValidation(name, value);
            using var answer = await Network.Client.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, stop.Token);
            Interlocked.Exchange(ref expected, answer.Content.Headers.ContentLength ?? 0);
            foreach (var (name, values) in answer.Headers.NonValidated.Concat(answer.Content.Headers.NonValidated))
                replyHeaders[name] = string.Join(",", values);
            byte[] data = await Download(answer.Content);
            int status = (int)answer.StatusCode;
            MainThread.Post(() => Finish(status, data, null));
        }
        catch (Exception fault)
        {
            Fail(fault);
        }
    }

    void Fail(Exception fault)
    {
        string error = fault is OperationCanceledException ? "Request timeout" : (fault.InnerException ?? fault).Message;
        MainThread.Post(() => Finish(0, [], error));
    }

    async Task<byte[]> Download(HttpContent content)
    {
        await using var from = await content.ReadAsStreamAsync(stop.Token);
        using var all = new MemoryStream();
        byte[] part = new byte[32 * 1024];
        while (await from.ReadAsync(part, stop.Token) is > 0 and var count)
        {
            all.Write(part, 0, count);
            Interlocked.Add(ref received, count);
        }
        return all.ToArray();
    }

    void Finish(int status, byte[] data, string networkError)
    {
        if (IsDone)
            return;
        (IsDone, Status, Data, NetworkError) = (true, status, data, networkError);
        whenDone?.Invoke(this);
    }

    /// <summary>Loaded only by a game that leaves this program.</summary>
    static class Network
    {
        internal static readonly HttpClient Client = new(new SocketsHttpHandler { UseCookies = false, AutomaticDecompression = DecompressionMethods.All })
        {
            Timeout = System.Threading.Timeout.InfiniteTimeSpan,
        };
    }
}
