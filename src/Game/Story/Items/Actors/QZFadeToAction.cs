/// <summary>Comes into sight or out of it.</summary>
public sealed class QZFadeToAction : RegisteredActorAction
{
    public float beginAlpha;
    public float endAlpha = 1;
    public float endTime;

    public override void Trigger(float startTimer, GameObject actor) => Actor?.SetOpa(beginAlpha);
    /// <summary>
    /// time / duration is the share that has passed: going from 0 to 1 in 2 seconds, half a second
    /// gives 0.25.
    /// </summary>
    public override void UpdateTime(float time, float deltaTime, GameObject actor) => Actor?.SetOpa(float.Lerp(beginAlpha, endAlpha, time / duration));
    /// <summary>
    /// Sets the final value exactly, wherever the last update stopped.
    /// </summary>
    public override void End(float startTimer, GameObject actor) => Actor?.SetOpa(endAlpha);
}
