/// <summary>Takes somebody out of the town.</summary>
public sealed class RemoveCharacterCmd : DirectorCmd<RemoveCharacterData>
{
    protected override void Run()
    {
        Director.Character?.RemoveCharacter(data.chaId, "");
        Done();
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish() => Records.SetChaShowing(data.chaId, false);
}
