/// <summary>Changes somebody's clothes.</summary>
public sealed class SetCharacterSkinCmd : DirectorCmd<SetCharacterSkinData>
{
    protected override void Run()
    {
        Finish();
        ActorOf(data.chaId)?.SetSkin(data.skinId);
        Done();
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish() => Records.SetChaSkinId(data.chaId, data.skinId);
}
