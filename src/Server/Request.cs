using System.Globalization;
using System.Text;
using Newtonsoft.Json;

namespace Backend;

/// <summary>A call with its query read and its body deciphered.</summary>
sealed class Request
{
    const long LatestSecond = 32503680000;

    /// <summary>A name that comes twice is refused: the reader would look through all members for the first.</summary>
    static readonly JsonLoadSettings strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    readonly WebCall call;
    readonly Dictionary<string, string> query = [];

    internal Request(WebCall call, DateTimeOffset now, bool followsGameClock)
    {
        this.call = call;
        foreach (string pair in call.Query.TrimStart('?').Split('&'))
            if (pair.Split('=', 2) is [var name, var value])
                query[Uri.UnescapeDataString(name)] = Uri.UnescapeDataString(value);
        Now = followsGameClock && long.TryParse(Query("ts"), NumberStyles.None, CultureInfo.InvariantCulture, out long second) && second < LatestSecond
            ? DateTimeOffset.FromUnixTimeSeconds(second)
            : now;
    }

    internal DateTimeOffset Now { get; }
    /// <summary>Null when the call has no body.</summary>
    internal JToken Body { get; private set; }
    /// <summary>A session that the reply hands out.</summary>
    internal string NewSession { get; set; }
    internal string Caller => call.Caller;

    internal string Session
    {
        get
        {
            const string Name = "token=";
            string cookie = (call.Cookie ?? "").Split(';', StringSplitOptions.TrimEntries)
                .FirstOrDefault(part => part.StartsWith(Name, StringComparison.Ordinal))
                ?? throw new Refusal(Code.NoSession, "not logged in");
            return Secrets.IsToken(cookie[Name.Length..]) ? cookie[Name.Length..] : throw new Refusal(Code.BadSession, "no token of ours");
        }
    }

    internal string Query(string name) => query.GetValueOrDefault(name, "");

    internal void ReadBody()
    {
        if (call.Body.Length == 0)
            return;
        byte[] plain = Cipher.Decrypt(call.Body, Encoding.UTF8.GetBytes(Cipher.Key)) ?? throw new Refusal(Code.BadRequest, "the body is not ours");
        try
        {
            // Unlike the serializer, this reader notices a list that ends too early.
            var reader = new JsonTextReader(new StringReader(Encoding.UTF8.GetString(plain))) { DateParseHandling = DateParseHandling.None };
            Body = JToken.ReadFrom(reader, strict);
            if (reader.Read())
                throw new Refusal(Code.BadRequest, "the body goes on after its end");
        }
        catch (JsonException)
        {
            throw new Refusal(Code.BadRequest, "the body is no JSON");
        }
    }

    /// <summary>A member of the body; null when it has none of this name.</summary>
    internal JToken Member(string name) => (Body as JObject ?? throw new Refusal(Code.BadRequest, "the body must be an object"))[name];

    internal string Text(string name) => Member(name) is { Type: JTokenType.String } text ? (string)text : null;
    internal long? Number(string name) => Member(name) is JValue { Value: long number } ? number : null;
}
