/// <summary>Lets an author try a command on a slot.</summary>
public sealed class FennowSlotTestCmd : DirectorCmd<FennowSlotTestData>
{
    protected override void Run() => Run(data.isWait, done => Director.TestPlaySlotCmd(data, done));
}
