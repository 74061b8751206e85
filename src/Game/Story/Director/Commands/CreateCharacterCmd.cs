/// <summary>Brings somebody into the town.</summary>
public sealed class CreateCharacterCmd : DirectorCmd<CreateCharacterData>
{
    protected override void Run()
    {
        Director.CreateCharacter<Character>(data.chaId, data.endPos, data.rotation);
        Finish();
        Done();
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish()
    {
        Records.SetChaShowing(data.chaId, true);
        Records.SetChaTransform(data.chaId, data.endPos.AsVector2(), data.rotation);
    }
}
