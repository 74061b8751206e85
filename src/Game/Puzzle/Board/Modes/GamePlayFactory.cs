/// <summary>Knows which rules need code of their own on the board.</summary>
public static class GamePlayFactory
{
    /// <summary>Nothing for all others: those are the board's own. Moving and turning letters will be made here.</summary>
    public static BaseGamePlay CreateGamePlay(GamePlayCsvData gamePlayConfig, GameCsvData stageConfig, Plane plane) => null;
}
