/// <summary>Leads into the player's next level.</summary>
public sealed class QZEnterGameEvent : RegisteredEvent
{
    public int Level = 1;

    public static void EnterLevel() => UILOGO2Logic.Show(new(), static () => Player.gameDataModel.DoPlayStageLogic());

    public override void Trigger() => EnterLevel();
}
