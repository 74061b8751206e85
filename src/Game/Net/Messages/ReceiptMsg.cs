/// <summary>Sends changes once more whose receipt has not come, to hear whether the server has them.</summary>
public sealed class ReceiptMsg : MsgBase
{
    public override string getRequestURI() => "/api/messages";
    public override string GetData() => ServerRecords.ToWire(mPayload);
}
