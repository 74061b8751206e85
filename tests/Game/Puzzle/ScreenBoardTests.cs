/*
 * Drives the play screen of a level with several boards through its events instead of through
 * swipes. The constructor opens level 10 for each test, and Send then plays the part of the game
 * logic. The tests read angles, colours and labels back from the fan map and the counters. Where a
 * movement is checked, time has to run before the result is read.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>What the play screen shows of levels with several boards.</summary>
public sealed class ScreenBoardTests : ScreenWorld
{
    static readonly Color toCome = Color.Parse("#B9B9B9"), solved = Color.Parse("#32B4E6"), current = Color.Parse("#FFEB04");

    static FanMap Map => Labels.FanMap;

    public ScreenBoardTests() => Play(10);

    [Fact]
    public void A_fan_is_toured_and_then_played_the_other_way()
    {
        // The same rotate event means the tour while this is false and play once it is true: the
        // fan first comes to 180 degrees and then goes back to 90.
        Record.welcomeFinish = false;
        Send(Level.ShowFanMap, 4);
        Assert.Equal(Map.Transform.Position, StaticGameUIViewData.Instance.LetterFlyPosition);
        // Whole degrees are compared, since the angles are floating point numbers.
        Assert.Equal([135, 225, 315, 45], Map.FanList.Take(4).Select(blade => (int)MathF.Round(blade.Transform.LocalEulerAngles.Z) % 360));
        Assert.Equal(4, Map.FanList.Count(blade => blade.GameObject.ActiveSelf && blade.FillAmount == 0.25f));
        Send(Level.ShowFanTile, 0);
        Send(Level.UIFanRotate, 1);
        Frame.Run(1.1);
        Assert.Equal(180, Angle, 0.1f);
        Record.welcomeFinish = true;
        Send(Level.UIFanRotate, 1);
        Frame.Run(1.1);
        Assert.Equal(90, Angle, 0.1f);
    }

    [Fact]
    public void A_fan_that_was_left_shows_what_is_solved()
    {
        Send(Level.ShowFanMap, 4);
        // Blades before the target count as solved and those after it as still to come. The angle
        // is right at once, with no time run.
        Send(Level.SetTargetFan, 2);
        Assert.Equal(90, Angle, 0.1f);
        Assert.Equal([solved, solved, current, toCome], Colors);
        Assert.Equal([true, true, true, false], Map.FanOutlines.Take(4).Select(rim => rim.GameObject.ActiveSelf));
        Send(Level.FinishOneFanTile);
        Send(Level.ShowOneFanTile, 3);
        Assert.Equal([solved, solved, solved, current], Colors);
    }

    [Fact]
    public void On_the_way_to_the_next_board_the_wheel_spins_and_its_letters_trade_places()
    {
        float home = Labels.levelLb.Transform.LocalPosition.X;
        Send(Level.SwitchPanel_UIAnimatin);
        // Sorted, the places must again be 0 to n - 1: none is lost and none taken twice.
        Assert.Equal(Enumerable.Range(0, Screen.LetterObjects.Count), Screen.LetterObjects.Select(letter => letter.m_posIndex).Order());
        Frame.Run(1.2);
        Assert.Equal(("10-1", "1/1"), (Labels.LevelNumLab.Value, Labels.LevelFinishText.Value));
        Assert.InRange(Labels.levelLb.Transform.LocalPosition.X, home - 30, home);
    }

    /// <summary>Boards are played from the last to the first.</summary>
    [Fact]
    public void What_there_is_to_find_adds_up_from_board_to_board()
    {
        var (level, row) = (GameViewLogicData.Instance.StageData, Board.m_stage);
        // The new board shares the rules of board 10, so each asks for 3 pieces. Board 11 alone
        // shows 0/3, and moving on to board 10 adds its 3 to make 0/6.
        level.m_planeDataList[11] = level.m_NowPlaneData = new(new() { stage = 11, GamePlayList = row.GamePlayList }, 1);
        Send(Level.UpdateUICollectItem);
        Assert.Equal("0/3", Counters.BasketText.Value);
        level.m_NowPlaneData = level.m_planeDataList[10];
        Send(Level.UpdateUICollectItem);
        Assert.Equal("0/6", Counters.BasketText.Value);
    }

    static IEnumerable<Color> Colors => Map.FanList.Take(4).Select(blade => blade.Color);
    /// <summary>
    /// Turns a negative angle into its positive twin, so -90 is read as 270.
    /// </summary>
    static float Angle => (Map.BgImage.Transform.LocalEulerAngles.Z + 360) % 360;

    static void Send(Level what, object data = null) => EventManager.Instance.DispatchEvent(what, data);
}
