/*
 * Conditions are checked at chosen levels: first a small table made from text and handed to
 * ConditionCtrl, then the game's own rows. The constructor loads the content before a test moves
 * the player with Reach.
 */
namespace Tests;

/// <summary>What opens when.</summary>
public sealed class ConditionTests : World
{
    public ConditionTests()
    {
        Content.Ready();
        LevelStage.Prepare();
    }

    static void Reach(int level) => ObjectManager.GetInstance().gameDataModel.GotoStageLogic(level, level);

    /// <summary>
    /// The first two rows differ in logic alone: at level 25 the same pair fails under 1 and holds
    /// under 0. An empty list does not hold.
    /// </summary>
    [Theory]
    [InlineData(1, "1,4,20;3,4,105", false)]
    [InlineData(0, "1,4,20;3,4,105", true)]
    [InlineData(0, "1,4,20;2,4,0", false)]
    [InlineData(1, "1,1,25", false)]
    [InlineData(1, "1,3,25;1,2,24;4,1,1", true)]
    [InlineData(2, "1,4,1", false)]
    [InlineData(0, "", false)]
    public void Tests_are_joined_at_level_25(int logic, string tests, bool holds)
    {
        Reach(25);
        var list = RewardText.Numbers(tests, ';', ',').ConvertAll(n => new ConditionContent { ConditionType = n[0], Operation = n[1], Param = n[2] });
        ConditionCtrl.Use([new() { Id = 7, LogicType = logic, contentList = list }]);
        // Id 8 is not in the table and gives false. Index 3 lies past the longest list here, which
        // has three tests, and gives -100.
        Assert.Equal((holds, false, -100), (ConditionCtrl.GetConditionById(7), ConditionCtrl.GetConditionById(8), ConditionCtrl.GetConditionParmByIndex(7, 3)));
    }

    [Fact]
    public void Every_feature_has_its_row_and_opens_at_its_level()
    {
        Assert.All((int[])[3, 4, 5, 6, 8, 9, 11, 12, 13, 14, 15, 16, 17, 21, 22, 35, 36, 37, 38, 39, 41, 42],
            id => Assert.NotEmpty(ConditionCtrl.GetConditionConentListById(id)));
        // Condition 12 turns between these two levels: closed at 13, open at 14.
        Reach(13);
        Assert.False(ConditionCtrl.GetConditionById(12));
        Reach(14);
        Assert.Equal((true, true, false), (ConditionCtrl.GetConditionById(12), ConditionCtrl.IsHideNext(14), ConditionCtrl.IsHideNext(15)));
    }
}
