/// <summary>Lets somebody leave the conversation.</summary>
public sealed class RemovePotraitCmd : DirectorCmd<RemovePotraitData>
{
    protected override void Run()
    {
        Director.Dialog.RemovePotrait(data.chaId);
        Done();
    }
}
