/// <summary>A blend to an action that says which other clips it stops.</summary>
public sealed class QZLegecyCrossFadeEventNew : CrossFadeAction
{
    public string Animation = "";
    public int PlayMode;

    protected override int FirstDoorLook => 0;

    public override void Trigger(float startTimer, GameObject actor) => CrossFade((PlayMode)PlayMode);
}
