/// <summary>Fetches the news for the notice board.</summary>
public sealed class GameNoticeMsg : MsgBase
{
    public override string getMethod() => "GET";
    public override string getRequestURI() => "/api/notice";
}
