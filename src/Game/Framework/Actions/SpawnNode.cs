/*
 * Steps its nodes side by side and finishes when all of them are done, at once if there are none.
 */
namespace QTK;

/// <summary>All nodes at once.</summary>
public class SpawnNode : NodeAction
{
    readonly List<NodeAction> mNodes = [];

    public SpawnNode(params NodeAction[] nodes) => Add(nodes);

    public void Add(params NodeAction[] nodes) => mNodes.AddRange(nodes);

    protected override void OnReset() => mNodes.ForEach(static node => node.Reset());

    protected override void OnExecute(float dt)
    {
        bool all = true;
        // The &= doesn't short-circuit, so an unfinished node doesn't keep later ones from their
        // step. Finished nodes just return true.
        foreach (var node in mNodes)
            all &= node.Execute(dt);
        Finished = all;
    }

    protected override void OnDispose()
    {
        mNodes.ForEach(static node => node.Dispose());
        mNodes.Clear();
    }
}
