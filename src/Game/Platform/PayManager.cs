namespace QTK;

/// <summary>The way to a shop's till. There is none yet.</summary>
[StandIn]
public class PayManager
{
    /// <summary>Wants to hear of purchases.</summary>
    public virtual void SetPayListener() { }
}
