/// <summary>For whoever would rather be an object than a callback.</summary>
public class NetMsgListener
{
    public virtual void OnResponse(MsgBase msg, WebRequest webRequest) { }
}
