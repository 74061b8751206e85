/// <summary>Walks somebody along some points.</summary>
public sealed class MoveChaCmd : DirectorCmd<MoveChaData>
{
    protected override void Run()
    {
        // The script's points were added behind the one that the record begins with.
        if (data.nodes.Count > 0)
            data.nodes.RemoveAt(0);
        if (data.nodes.Count == 0 || Director.GetCharacter(data.chaId) is not { } walker)
        {
            Done();
            return;
        }
        walker.MoveTo([.. data.nodes], data.speed, () =>
        {
            StorePlace(data.chaId, walker);
            Done();
        });
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish()
    {
        if (data.nodes is [.., var before, var last])
            Records.SetChaTransform(data.chaId, last.AsVector2(), QZLegecyMoveAction.Heading(before, last));
        else if (data.nodes is [var only])
            Records.SetChaPosition(data.chaId, new(only.X, only.Y));
    }
}
