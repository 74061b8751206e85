/*
 * Describes one kind of request, whose parts subclasses override. GetUrl gathers the query and
 * GetData wraps the body, while _OnResponse passes the reply first to OnResponse and then to the
 * registered listener. After Dispose the form and payload collections are gone, so GetUrl can't be
 * called again.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>A kind of request: its method, path, query and body.</summary>
public class MsgBase
{
    /// <summary>The waiting view is shown until the reply is there.</summary>
    public bool IsLoading;
    /// <summary>Changes since the last try to upload.</summary>
    public int cacheNum;
    public Action<MsgBase, WebRequest> callback;
    /// <summary>
    /// Lives as long as the request: GetUrl overwrites the common values each time, but a custom
    /// one stays until it is set again.
    /// </summary>
    public OrderedDictionary<string, string> mForms = [];
    public List<ServerVO> mPayload = [];

    /// <summary>The upload queue travels as this request's body.</summary>
    public virtual bool IsUploadCache => false;
    public virtual string Url => ServerAddress.Current;

    public virtual void OnResponse(WebRequest webRequest) { }
    public virtual string getMethod() => "POST";
    public virtual string getRequestURI() => "";
    public virtual string GetPayload() => Json.Write(mPayload);
    /// <summary>
    /// The payload goes in as a text that itself holds JSON, so a reader has to parse twice.
    /// </summary>
    public virtual string GetData() => Json.Write(new JObject { [NetMsgKey.MSGKEY_PAYLOAD] = GetPayload() });
    public virtual void SetCustomParams() { }

    public virtual string GetUrl()
    {
        string version = SDKManager.Instance.nativeManager.GetVersionCode();
        SetForms(NetMsgKey.MSGKEY_UTS_TIME, TimeManager.Instance.GetTimeStamp(true).ToString(CultureInfo.InvariantCulture));
        SetForms(NetMsgKey.MSGKEY_VERSION, version.IsNullOrEmpty() ? "1.0.0" : version);
        SetForms(NetMsgKey.MSGKEY_UTS_TIME_MS, TimeManager.Instance.GetTimeStamp(false).ToString(CultureInfo.InvariantCulture));
        // Runs after the common values, so a subclass can replace them.
        SetCustomParams();
        return $"{Url}{getRequestURI()}?{HttpHelper.joinParams(mForms)}";
    }

    public void SetForms(string key, string value) => mForms[key] = value;
    /// <summary>
    /// There is room for one listener: a new one replaces the old, and null leaves it.
    /// </summary>
    public void RegisteListener(Action<MsgBase, WebRequest> listener) => callback = listener ?? callback;
    public void UnRegisteListener(Action<MsgBase, WebRequest> listener) => callback = null;

    public void _OnResponse(WebRequest webRequest)
    {
        OnResponse(webRequest);
        callback?.Invoke(this, webRequest);
    }

    public void Dispose() => (callback, mForms, mPayload) = (null, null, null);
}
