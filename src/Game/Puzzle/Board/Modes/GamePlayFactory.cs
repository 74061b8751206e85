/// <summary>Knows which rules need code of their own on the board.</summary>
public static class GamePlayFactory
{
    /// <summary>Null for all others: those are the board's own.</summary>
    public static BaseGamePlay CreateGamePlay(GamePlayCsvData gamePlayConfig, GameCsvData stageConfig, Plane plane)
        => (GamePlayType)gamePlayConfig.gameplay_type is GamePlayType.GPT_MOVE or GamePlayType.GPT_ROTATE
            ? new RotateAndMoveGamePlay(gamePlayConfig, stageConfig, plane)
            : null;
}
