/// <summary>Waits while the iris closes and opens.</summary>
public sealed class ScreenTransitionCmd : DirectorCmd<ScreenTransitionData>
{
    public override void Init(object data)
    {
        base.Init(data);
        // Comes after the base call, because it replaces the key in the desc of the record just
        // read.
        LocalizedLang.SetScreenTranLocalization(this.data);
    }

    /// <summary>
    /// The curtain's callback is the only thing that finishes this command.
    /// </summary>
    protected override void Run() => Director.Curtain.PlayCurtain(data.firstTime, data.waitTime, data.secondTime, data.desc, data.endPos, data.scope, Done);
}
