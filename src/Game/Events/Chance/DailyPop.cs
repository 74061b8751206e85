using QTK;

/// <summary>A game of chance that greets the player once a day.</summary>
public abstract class DailyPop(MainPopId id) : MainPop(id)
{
    /// <summary>For tests and scripts that are about something else: nothing greets them.</summary>
    [SurvivesReset] public static bool IsMuted;

    public sealed override bool IsDue(MainPopCheckData request, MainPopType reason) => !IsMuted && IsWaiting(request);

    protected abstract bool IsWaiting(MainPopCheckData request);
}
