/*
 * Turns a finished request into a ServerBackData and does what each reply calls for before its
 * handler runs. Check first takes the token and the server's clock from the headers, then has Read
 * decipher and parse the body. Each outcome goes to Report, and a refusal also goes to the
 * server's ErrorHandling. A refusal is still returned as a reply; null stands only for a missing
 * or unreadable one.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>What is done with every reply before its own handler sees it.</summary>
static class ServerReplies
{
    const int Ok = 200;

    /// <returns>Null when no reply has come, or none that can be read.</returns>
    internal static ServerBackData Check(ServerManager server, MsgBase msg, WebRequest request)
    {
        // This comes before the body is read, so a reply with status 200 renews the token and the
        // clock even when its body turns out to be unreadable.
        if (request.Status == Ok)
            TakeHeaders(server, request);
        // A failed parse leaves start at 0, which Report takes as unknown and answers with a cost
        // of 0.
        long.TryParse(HttpHelper.GetUrlValue(request.Url, NetMsgKey.MSGKEY_UTS_TIME_MS), CultureInfo.InvariantCulture, out long start);
        if (Read(request) is not { } reply)
        {
            string error = request.Error ?? "The reply can't be read";
            // Nothing is uploaded while the disk fails, and the store has logged that already.
            if (!Store.IsFailing)
                Log.E("[ServerManager] Server Error:" + error);
            Report(msg.getRequestURI(), start, request.Status, error);
            return null;
        }
        if (reply.IsSuccess)
        {
            Report(msg.getRequestURI(), start, reply.code, "");
            return reply;
        }
        // A refusal may come without data; the empty text keeps the ToString below from failing on
        // null.
        reply.data ??= "";
        Log.E("服务器通信失败，错误码：{0},错误信息：{1} (the server refuses: code, reason)", reply.code, reply.data);
        Report(msg.getRequestURI(), start, reply.code, reply.data.ToString());
        server.ErrorHandling(reply);
        return reply;
    }

    internal static string Decipher(WebRequest request) => XXTEA.DecryptBase64StringToString(request.Text, XXTEA.KEY) is { Length: > 0 } text ? text : null;

    internal static void Report(string path, long start, long code, string error)
    {
        long now = TimeManager.Instance.GetTimeStamp(false);
        string values = Json.Write(new JObject
        {
            ["g_request_server_name"] = path,
            ["g_request_server_time"] = now,
            ["g_request_server_cost"] = start == 0 ? 0 : (int)(now - start),
            ["g_request_server_code"] = code,
            ["g_request_server_error"] = error,
        });
        Log.I("<color=#FFF04F>[g_requestServer_end]:{0}</color>", values);
        AnalyticInit.OnEvent("g_requestServer_end", values);
    }

    static void TakeHeaders(ServerManager server, WebRequest request)
    {
        // The value goes back to the server in NetManager's Cookie header, where semicolons part
        // the pairs: "a=1,b=2" becomes "a=1;b=2".
        server.serverModel.Token = request.ReplyHeader("Set-Cookie")?.Replace(',', ';');
        if (request.ReplyHeader("Date") is not { Length: > 0 } date)
            return;
        // GMT is matched only as literal text and sets no offset, so AssumeUniversal is needed;
        // without it the time would count as local.
        if (DateTimeOffset.TryParseExact(date, "ddd, dd MMM yyyy HH':'mm':'ss 'GMT'", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal,
            out var now))
            server.SetServerTime(now.ToUnixTimeSeconds());
        else
            Log.E("获取服务器时间失败 (the server's time can't be read)");
    }

    /// <returns>Null when no reply has come, or none that can be read.</returns>
    internal static ServerBackData Read(WebRequest request)
    {
        if (!request.IsSuccess)
            return null;
        // An empty body under a successful request is a reply too, with code 0 and null data.
        if (request.Data.Length == 0)
            return new();
        try
        {
            // A missing code counts as 0, but one that is there must be an integer: "0" in quotes
            // or a JSON null makes the whole reply unreadable.
            return Decipher(request) is { } text && Json.Parse(text) is JObject reply && reply["code"] is null or { Type: JTokenType.Integer }
                ? new() { code = (int?)reply["code"] ?? 0, data = ServerRecords.ValueOf(reply["data"]) }
                : null;
        }
        catch (Exception fault) when (fault is JsonException or OverflowException)
        {
            // A code too big for an int, such as 3000000000, ends here just as broken JSON does.
            return null;
        }
    }
}
