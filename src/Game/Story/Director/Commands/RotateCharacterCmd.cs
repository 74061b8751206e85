/// <summary>Turns somebody; its speed is the seconds that it takes.</summary>
public sealed class RotateCharacterCmd : DirectorCmd<RotateCharacterData>
{
    protected override void Run()
    {
        if (Director.GetCharacter(data.chaId) is not { } character)
        {
            Done();
            return;
        }
        Run(data.isWait, done => character.AngleTo_Ease(data.rotation, data.speed, (Ease)data.Ease, () =>
        {
            StorePlace(data.chaId, character);
            done();
        }));
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish() => Records.SetChaAngle(data.chaId, data.rotation);
}
