namespace QTK;

/// <summary>An action that shows how far it is.</summary>
public class ProcessNode : NodeAction
{
    public virtual float Progress { get; set; }
    public virtual string Tips { get; set; } = "";
}
