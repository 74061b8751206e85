/// <summary>Sparks, dust or hearts somewhere in the town.</summary>
public sealed class QZPlayEffectEvent : RegisteredEvent
{
    public Vector3 effectPos;
    public Vector3 effectAngle;
    public string effectName = "";

    public override void Trigger()
    {
        if (!Manager.isSkip)
            Manager.ShowEffect(effectName, effectPos, effectAngle);
    }
}
