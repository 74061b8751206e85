namespace QTK;

/// <summary>Passes errors on to the developers. The game's own log has to do for now.</summary>
[StandIn]
public sealed class CrashReporter : Singleton<CrashReporter>
{
    CrashReporter() { }

    public void InitCrashReport() { }
}
