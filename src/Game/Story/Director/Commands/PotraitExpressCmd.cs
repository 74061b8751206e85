/// <summary>Changes the mood of somebody's portrait.</summary>
public sealed class PotraitExpressCmd : DirectorCmd<PotraitExpressData>
{
    protected override void Run()
    {
        Director.Dialog.ChangePotraitExpress(data.chaId, Tables.GetPotraitById(data.expressId));
        Done();
    }
}
