/// <summary>Names in addresses and records.</summary>
public static class NetMsgKey
{
    public const string MSGKEY_UTS_TIME = "ts";
    public const string MSGKEY_VERSION = "version";
    /// <summary>
    /// ServerReplies.Check reads this one back out of the request's address as the moment of
    /// sending, from which an exchange's cost is reckoned.
    /// </summary>
    public const string MSGKEY_UTS_TIME_MS = "_ms";
    public const string MSGKEY_COMMIT = "commit";
    public const string MSGKEY_TOKEN = "token";
    public const string MSGKEY_ID = "id";
    public const string MSGKEY_TYPE = "type";
    public const string MSGKEY_PAYLOAD = "payload";
}
