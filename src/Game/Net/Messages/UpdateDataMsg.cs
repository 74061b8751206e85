/// <summary>The upload. Its payload is the queue of changes that the server has not acknowledged yet.</summary>
public sealed class UpdateDataMsg : MsgBase
{
    public override bool IsUploadCache => true;
    public override string getRequestURI() => "/api/messages";

    /// <summary>The queue as it travels; null when it is empty.</summary>
    public override string GetData() => mPayload.Count == 0 ? null : ServerRecords.ToWire(mPayload);

    /// <summary>The queue as it is stored.</summary>
    public string GetPayloadData() => ServerRecords.ToStored(mPayload);
}
