/// <summary>An iris closes on a point of the town, shows a text and opens again, while the story goes on.</summary>
public sealed class QZTransitionActionEvent : RegisteredEvent
{
    public Vector3 TargetTransform;
    public float waitTime = 1;
    public string desc = "";
    public float secondTime = 1;
    public float firstTime = 1;
    /// <summary>The radius of the open iris.</summary>
    public float scope = 1500;

    public override void Trigger()
    {
        if (!Manager.isSkip)
            Manager.Curtain?.PlayCurtain(firstTime, waitTime, secondTime, desc, TargetTransform, scope, null);
    }
}
