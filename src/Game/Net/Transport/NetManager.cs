using System.Collections;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Sends one request at a time, in the order in which they were handed in. Every one ends in its callback, answered or not.</summary>
public sealed class NetManager : MonoSingleton<NetManager>
{
    public int Timeout = 15;

    readonly Queue<MsgBase> mRequestCache = [];
    MsgBase inFlight;
    WebRequest webRequest;

    public bool IsNet => SDKManager.Instance.nativeManager.GetNetWorkStatus() != 0;
    public bool IsSending => inFlight is not null;

    public void Send(MsgBase msg, Action<MsgBase, WebRequest> callback)
    {
        if (msg is null)
            return;
        mRequestCache.Enqueue(msg);
        msg.RegisteListener(callback);
        SendNext();
    }

    /// <summary>It has been handed in and has not left yet.</summary>
    public bool IsWaiting(MsgBase msg) => mRequestCache.Contains(msg);

    public bool IsUnderWay(MsgBase msg) => inFlight == msg || IsWaiting(msg);

    protected override void OnDestroy()
    {
        webRequest?.Abort();
        base.OnDestroy();
    }

    void SendNext()
    {
        if (!IsSending && mRequestCache.TryDequeue(out inFlight))
            StartRoutine(Exchange(inFlight));
    }

    IEnumerator Exchange(MsgBase msg)
    {
        if (msg.IsLoading)
            NetLoadingViewLogic.Show();
        webRequest = Prepare(msg, out bool carriesChanges);
        // The server must never hold a change that this device could forget.
        var saving = carriesChanges ? Store.Flush() : null;
        yield return saving;
        if (saving is { IsSaved: false })
            webRequest.Abort();
        else
            yield return webRequest.Send();
        try
        {
            msg._OnResponse(webRequest);
        }
        catch (Exception fault)
        {
            Log.E(fault);
        }
        if (msg.IsLoading)
            EventManager.Instance.DispatchEvent(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        (inFlight, webRequest) = (null, null);
        SendNext();
    }

    /// <summary>Bodies are never logged: they hold what opens the player's game.</summary>
    WebRequest Prepare(MsgBase msg, out bool carriesChanges)
    {
        var server = ServerManager.Instance;
        bool isPost = msg.getMethod() == "POST";
        string body = !isPost ? null : msg.IsUploadCache ? server.Queue.TakeBody() : msg.GetData();
        carriesChanges = msg.IsUploadCache && body is not null;
        var request = new WebRequest(msg.GetUrl(), isPost ? XXTEA.Encrypt(body ?? "", XXTEA.KEY) : null) { Timeout = Timeout };
        Log.I("[SeverManager].SendUrl:" + request.Url);
        request.SetHeader("Content-Type", "application/byte-stream");
        request.SetHeader("Cookie", server.serverModel.Token);
        AnalyticInit.OnEvent("g_requestServer_star", Json.Write(new JObject
        {
            ["g_request_server_time"] = TimeManager.Instance.GetTimeStamp(false),
            ["g_request_server_name"] = msg.getRequestURI(),
        }));
        return request;
    }
}
