/// <summary>Lets somebody join the conversation; place 0 is the left side.</summary>
public sealed class AddPotraitCmd : DirectorCmd<AddPotraitData>
{
    protected override void Run()
    {
        Director.Dialog.CreatePortrait(data.chaId, data.posId == 0 ? PortraitLocation.LEFT : PortraitLocation.RIGHT, null);
        Done();
    }
}
