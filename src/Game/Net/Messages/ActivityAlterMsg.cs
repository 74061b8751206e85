/// <summary>Closes one run of an event for this player.</summary>
public sealed class ActivityAlterMsg : MsgBase
{
    public string activityId { get; set; } = "";

    public override string getRequestURI() => "/api/activity/" + Uri.EscapeDataString(activityId);
    public override string GetData() => """{"closed":1}""";
}
