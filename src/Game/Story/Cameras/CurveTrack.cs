/// <summary>Leads the camera along its curves.</summary>
public sealed class CurveTrack : QZCurveTrack
{
    /// <summary>
    /// Normal running also reaches CinemaActorClipCurve, since it derives from CinemaClipCurve; a
    /// jump through SetTime samples that subclass alone.
    /// </summary>
    public override void UpdateTrack(float runningTime, float deltaTime) => Sample<CinemaClipCurve>(runningTime);
    public override void SetTime(float time) => Sample<CinemaActorClipCurve>(time);
    public override void Stop() { }

    void Sample<T>(float time) where T : CinemaClipCurve
    {
        elapsedTime = time;
        foreach (var item in itemCache)
            (item as T)?.SampleTime(time);
    }
}
