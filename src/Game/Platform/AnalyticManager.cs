namespace QTK;

/// <summary>Whoever counts what players do. Nobody does yet.</summary>
[StandIn]
public class AnalyticManager
{
    public virtual void SetAccount(string userId) { }
    public virtual string GetOneLinkConversionData() => "";
    public virtual string GetDeeplink() => "";
}
