/*
 * Each part keeps only its board; the stage, record, word list and the rest are looked up again at
 * every use, so they follow the current stage and level rather than a copy taken earlier.
 */
using QTK;

/// <summary>One duty of a board. What it schedules ends with the board.</summary>
public abstract class BoardPart(Plane plane)
{
    protected readonly Plane board = plane;

    protected static StageLogicData Stage => GameViewLogicData.Instance.StageData;
    protected static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    protected static GameDataModel Progress => Player.gameDataModel;
    protected static GameDataVO Record => Stage.Record;
    protected static EventManager Events => EventManager.Instance;

    protected PlaneLogicData Logic => board.GetPlaneLogicData();
    protected GameCsvData Row => Logic.StageConfig;
    protected Dictionary<string, List<int>> Words => Logic.WordList;
}
