/*
 * Plays the game's side of the web protocol: bodies go out encrypted with XXTEA, and answers come
 * back as base64 text holding a code and data. Ask keeps the cookie of the latest login for the
 * calls after it. Get is Ask for calls that must succeed.
 */
using System.Text;
using Backend;
using Newtonsoft.Json.Linq;
using QTK;

namespace Tests;

/// <summary>A device that speaks to a server by hand.</summary>
sealed class Visitor(Func<WebCall, WebReply> server)
{
    internal readonly string Device = Secrets.NewToken();

    internal string Cookie = "", Query = "version=1.0.0", Caller = "";

    internal (int Code, JToken Data) Ask(string path, string body = null, string method = "POST") => Ask(path, XXTEA.Encrypt(body ?? "", XXTEA.KEY), method);

    internal (int Code, JToken Data) Ask(string path, byte[] body, string method = "POST")
    {
        var reply = server(new(method, "/api/" + path, Query, Cookie, body, Caller));
        // A refusal by status, such as 413, comes back without data; the game's own codes, such as
        // 601, travel inside a 200 reply.
        if (reply.Status != 200)
            return (reply.Status, null);
        Cookie = reply.Headers.GetValueOrDefault("Set-Cookie", Cookie);
        var plain = Json.Parse(XXTEA.DecryptBase64StringToString(Encoding.ASCII.GetString(reply.Body), XXTEA.KEY));
        return ((int)plain["code"], plain["data"]);
    }

    internal JToken Get(string path, string body = null)
    {
        var (code, data) = Ask(path, body);
        Assert.True(code == 200, $"{code} {data}");
        return data;
    }

    internal JToken Login(string more = "") => Get("user/login", LoginBody(more));
    /// <summary>
    /// With nothing more to add the text ends in a comma before the brace, which the server's
    /// parser has to accept.
    /// </summary>
    internal string LoginBody(string more = "") => $"{{avatar:1,name:'Ann',device:'{Device}',{more}}}";

    /// <returns>The members by which a login or a binding names the account.</returns>
    internal string Account(string name, bool create)
    {
        var account = Get("account", $"{{name:'{name}',phrase:'salt and pepper',create:{(create ? "true" : "false")}}}");
        return $"facebook:'{account["id"]}',token:'{account["token"]}'";
    }
}
