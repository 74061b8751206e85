using QTK;
using Robot = RobotPassLevelController;

namespace Tests;

/// <summary>Levels played to their end with real strokes, by a robot that looks whether it can see the board.</summary>
public sealed class BoardPassTests : GameWorld
{
    readonly List<string> told = [];

    /// <summary>Nothing opens on the way here, so no level leads home by itself.</summary>
    public BoardPassTests() => ConditionCtrl.Use([]);

    [Fact]
    public void A_new_player_gets_through_all_levels_to_the_end_with_every_star_and_chest()
    {
        int won = 0, last = GameDataModel.GetMaxLevelID(LANGUAGE_ENUM.en);
        (Robot.StartLevelID, Robot.EndLevelID, Robot.IsAutoPassLevel, Robot.UsesStrokes) = (1, last + 1, true, true);
        Robot.Checked = (_, faults) =>
        {
            won++;
            told.AddRange(faults);
        };
        while (Record.level_id <= last)
        {
            var board = (Record.stage, Record.gameIndex);
            WaitFor(() => (Record.stage, Record.gameIndex) != board);
        }
        WaitFor(() => Find<CommonCompleteViewLogic>() is not null);
        Complaints.None(told);
        var boxes = StaticDataManager.instance.StarBoxMap.list.TakeWhile(box => box.id < SuccessBox.CurSuccessViewBoxId);
        // A few stars lie on letters.
        int found = Enumerable.Range(1, CsvDataCached.FileNumber(GameDataModel.GetMaxStage()))
            .SelectMany(file => CsvDataCached.LoadCsvData<GamePlayCsvData>($"gameplay_{file}_en").Values).SelectMany(rule => rule.GetCollectItems())
            .Where(item => item.Type == (int)EItemID.Star).Sum(item => item.Count);
        Assert.Equal((last, last + found, last),
            (won, Count(EItemID.Star), boxes.Sum(box => box.Count) + SuccessBox.CurSuccessViewBoxProgress));
    }

    [Fact]
    public void American_levels_can_be_won_too()
    {
        LanguageModel.ChangeLanguage("us");
        Assert.Equal(2, LevelPass.Play(110, 111, (_, faults) => told.AddRange(faults)));
        Complaints.None(told);
    }
}
