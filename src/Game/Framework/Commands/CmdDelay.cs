/*
 * Adds up Clock.Delta on each update and finishes once the sum reaches the parsed seconds; missing
 * data counts as 0.
 */
namespace QTK;

/// <summary>Waits some seconds.</summary>
public class CmdDelay : Command
{
    float mTime;
    float mEndTime;

    public override void Init(object data) => mEndTime = data?.ToString().ToFloat(0) ?? 0;

    public override void Upate()
    {
        mTime += Clock.Delta;
        if (mEndTime <= mTime)
            Finish();
    }
}
