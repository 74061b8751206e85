/// <summary>Leads into the player's next level while the script goes on.</summary>
public sealed class EnterGameCmd : DirectorCmd<EnterGameData>
{
    protected override void Run()
    {
        QZEnterGameEvent.EnterLevel();
        Done();
    }
}
