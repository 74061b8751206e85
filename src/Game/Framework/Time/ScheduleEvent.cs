namespace QTK;

public sealed partial class TimeManager
{
    /// <summary>Something that is to happen once, a few times or for ever.</summary>
    internal sealed class ScheduleEvent(object target, Action<float> updateAction, float duration, int repeatTimes, float delay)
    {
        float delayCount;
        float durationCount;
        int repeatCount;
        bool isFirstFrame = true;

        internal bool IsDone { get; private set; }

        internal bool Calls(Action<float> action) => updateAction == action;

        internal void Update(float dt)
        {
            if (isFirstFrame)
            {
                isFirstFrame = false;
                return;
            }
            if (delay >= 0 && delayCount < delay)
            {
                delayCount += dt;
                if (delayCount >= delay)
                    Fire(delayCount);
                return;
            }
            durationCount += dt;
            if (durationCount < duration)
                return;
            Fire(durationCount);
            durationCount = 0;
        }

        /// <summary>A call that fails counts as well: it must not come again in every frame and keep the others from theirs.</summary>
        void Fire(float elapsed)
        {
            try
            {
                updateAction(elapsed);
            }
            catch (Exception fault)
            {
                Log.E(fault, target as EngineObject);
            }
            repeatCount++;
            IsDone = repeatTimes >= 0 && repeatCount >= repeatTimes;
        }
    }
}
