namespace QTK;

/// <summary>Whoever counts what players do. Nobody does yet.</summary>
public class AnalyticManager
{
    public virtual void SetAccount(string userId) { }
}
