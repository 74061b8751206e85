/// <summary>Fetches the archive after the server has refused an upload.</summary>
public sealed class GetDataMsg : MsgBase
{
    public override bool IsUploadCache => true;
    public override string getRequestURI() => "/api/user";
}
