/// <summary>The guests' orders.</summary>
[StandIn]
public sealed class InformationManager : QTK.Singleton<InformationManager>
{
    /// <summary>
    /// Private, so other classes can't construct one with new.
    /// </summary>
    InformationManager() { }

    public void Init() { }
}
