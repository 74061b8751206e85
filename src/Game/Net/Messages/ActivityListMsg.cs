using QTK;

/// <summary>Asks which events are on: all of them, or one.</summary>
public sealed class ActivityListMsg : MsgBase
{
    public string activityId { get; set; } = "";

    public override bool IsUploadCache => true;
    public override string getRequestURI() => "/api/activity";

    public override void SetCustomParams()
    {
        if (activityId.IsNullOrEmpty())
            mForms.Remove(NetMsgKey.MSGKEY_ID);
        else
            SetForms(NetMsgKey.MSGKEY_ID, activityId);
    }
}
