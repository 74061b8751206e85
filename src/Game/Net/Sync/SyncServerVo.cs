using QTK;

/// <summary>A rebuild from the server's archive, kept so that one that was cut short is offered again.</summary>
public sealed class SyncServerVo : BaseVO
{
    public long SyncArchiveID;
    public bool Finish = true;
}
