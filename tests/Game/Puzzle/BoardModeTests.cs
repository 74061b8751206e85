/*
 * Plays the sample levels whose letters shift or turn, and those made of three boards, mostly by
 * breaking them off at awkward moments. The constructor points the game at the sample files and
 * restarts it, so each test begins from them. Open starts a level and lets it settle; Reopen
 * restarts the game and takes up the level under way from its saved state. Tests that need pooled
 * cells send CLOSE_GAME instead, because that ends the level without restarting the game.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>Letters that move, and levels of several boards, on the small sample levels.</summary>
public sealed class BoardModeTests : ScreenWorld
{
    /// <summary>
    /// Level ids of the sample files. They must stay consecutive, as the robot test plays from
    /// Moving to Strip and expects five levels.
    /// </summary>
    const int Moving = 2, Turning = 3, Cube = 4, Fan = 5, Strip = 6;

    static GameViewLogic View => GuideManager.Instance.mGameViewLogic;
    /// <summary>
    /// Each locked cell has two children under Marks, so a waiting "ate" with two locks has four.
    /// </summary>
    static int Locks => View.nowPlane.Marks.ChildCount / 2;

    public BoardModeTests()
    {
        Store.Set("GameDataModel_Stage", "stage_modes");
        Store.Set("GameDataModel_GamePlay", "gameplay_modes");
        // The restart makes the game start again with the file names just stored.
        Restart();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_robot_wins_every_mode_with_strokes_or_with_the_lightning(bool usesStrokes)
    {
        ConditionCtrl.Use([]);
        var told = new List<string>();
        int stars = Count(EItemID.Star);
        Assert.Equal(5, LevelPass.Play(Moving, Strip, (level, faults) => told.AddRange(faults), usesStrokes));
        Restart();
        Assert.Empty(told);
        // Two levels of one board and three of three boards use 2 + 9 = 11 stages, so play that
        // starts at stage 2 ends at 13. Stars follow levels and not boards, hence 5.
        Assert.Equal((13, 7, stars + 5), (Record.stage, Record.level_id, Count(EItemID.Star)));
    }

    /// <summary>
    /// In the first row "a  te" has its first letter in place and the other two pushed two columns
    /// to the right; the trigger brings them back to "ate". In the second row "dare" hangs down
    /// from its d and swings up to lie flat. The first letter stays put in both, so a word has one
    /// lock fewer than it has letters.
    /// </summary>
    [Theory]
    [InlineData(Moving, "ate", "steal", ".....\n.\na  te\n.", "steal\n.\nate\n.")]
    [InlineData(Turning, "dare", "bread", ".....\n .\n d\n a\n r\n e", "bread\n .\n dare\n\n\n")]
    public void A_word_waits_out_of_place_until_its_trigger_is_found(int level, string word, string trigger, string waiting, string freed)
    {
        Open(level);
        Find(word);
        Assert.Equal((waiting, word.Length - 1), (BoardWorld.Seen(), Locks));
        Assert.True(View.nowPlane.FindWordLetters(word)[^1].m_isHalf);
        // Reopening while the word waits shows that its displaced letters and locks are rebuilt
        // from saved data, not just left over from the animation.
        Reopen();
        Assert.Equal((waiting, word.Length - 1), (BoardWorld.Seen(), Locks));
        Find(trigger);
        Frame.Run(3);
        Assert.Equal((freed, 0), (BoardWorld.Seen(), Locks));
        // Seen alone would not notice a cell that stops slightly off its place, so the exact
        // position is compared too.
        Assert.All(View.nowPlane.FindWordLetters(word),
            cell => Assert.Equal((View.nowPlane.GetGridPosition(cell.Index), false), (cell.Transform.LocalPosition, cell.m_isHalf)));
        Reopen();
        Assert.Equal((freed, 0), (BoardWorld.Seen(), Locks));
    }

    /// <summary>The cells go back to their pool in the middle of their way.</summary>
    [Theory]
    [InlineData(Moving, "ate", "steal", 0.1)]
    [InlineData(Moving, "ate", "steal", 2.2)]
    [InlineData(Turning, "dare", "bread", 2.2)]
    public void Letters_are_in_place_however_early_the_level_is_left(int level, string word, string trigger, double seconds)
    {
        Open(level);
        Find(word);
        Swipe(trigger);
        Frame.Run(seconds);
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        // The frame between closing and playing again lets the closing take effect before cells
        // are taken for the new opening.
        Frame.Tick();
        Progress.DoPlayStageLogic();
        Begin();
        Frame.Run(2);
        // Both words count although the level was left before the letters had settled, and no lock
        // remains.
        Assert.Equal((2, 0), (Board.GetFillWords().Count, Locks));
        Assert.All(View.nowPlane.GridObject.OfType<GeneralLetter>(),
            cell => Assert.Equal(View.nowPlane.GetGridPosition(View.nowPlane.SolutionOf(cell)), cell.Transform.LocalPosition));
    }

    [Theory]
    [InlineData(Cube)]
    [InlineData(Fan)]
    [InlineData(Strip)]
    public void Boards_are_played_one_after_another_and_taken_up_where_they_were_left(int level)
    {
        Open(level);
        int first = Record.stage, stars = Count(EItemID.Star);
        for (int number = 1; number <= 3; number++)
        {
            string word = View.nowPlane.GetUnDoneWordList()[0];
            Find(word);
            var before = (BoardWorld.Seen(), Board.ComboCount);
            AssertInPlay(first + number - 1, $"{level}-{number}", $"{number}/3");
            Reopen();
            AssertInPlay(first + number - 1, $"{level}-{number}", $"{number}/3");
            // Reopening keeps letters and combo, while the record stays at the first board's stage
            // and no star is given until all three boards are done.
            Assert.Equal((before, first, stars), ((BoardWorld.Seen(), Board.ComboCount), Record.stage, Count(EItemID.Star)));
            // Board refers to the next board once this one is solved, so the old one is kept for
            // comparison.
            var solved = Board;
            View.nowPlane.GetUnDoneWordList().ForEach(Swipe);
            // After the third board there may be no view left, which also ends the wait. The null
            // test has to come first, and && binds tighter than ||.
            GameWorld.WaitFor(() => View is null || Board != solved && GameWorld.IsPlaying);
            Frame.Run(0.5);
        }
        Assert.Equal((first + 3, level + 1, stars + 1), (Record.stage, Record.level_id, Count(EItemID.Star)));
    }

    /// <summary>Seconds from the opening of a level, or from the next board's letters. In between the wheel spins.</summary>
    [Theory]
    [InlineData(Moving, false, 0.7, true)]
    [InlineData(Cube, false, 0.7, true)]
    [InlineData(Cube, true, 0.02, false)]
    [InlineData(Cube, true, 0.5, false)]
    [InlineData(Cube, true, 1.05, true)]
    [InlineData(Fan, true, 0.5, false)]
    [InlineData(Strip, true, 0.9, false)]
    [InlineData(Strip, true, 1.2, true)]
    public void A_word_that_is_drawn_early_counts_if_its_letters_could_be_read(int level, bool isNextBoard, double seconds, bool counts)
    {
        // Only the next-board case needs this level opened and solved first; the other restarts
        // and opens it afresh without Begin, so that the seconds run from the opening itself.
        Open(level);
        if (isNextBoard)
        {
            var solved = Board;
            View.nowPlane.GetUnDoneWordList().ForEach(Swipe);
            GameWorld.WaitFor(() => Board != solved);
        }
        else
        {
            Restart();
            LevelStage.PlayLevel(0);
        }
        Frame.Run(seconds);
        string word = View.nowPlane.GetUnDoneWordList()[0];
        int combo = Board.ComboCount;
        // The stroke aims at the places of rest, whatever the wheel is doing. On the cube's next
        // board it misses after 0.5 seconds and counts after 1.05.
        Input.Press(Rest(word[0]));
        Frame.Tick();
        foreach (char letter in word[1..])
            Input.MoveTo(Rest(letter));
        Release();
        Begin();
        Frame.Run(0.5);
        // Nothing has been found on this board yet, so the joined fill words are either exactly
        // the drawn word or empty. The combo is compared with its value before the stroke, since
        // it may carry over from the solved board.
        Assert.Equal((counts ? word : "", counts ? combo + 1 : combo), (string.Concat(Board.GetFillWords()), Board.ComboCount));
    }

    /// <summary>The boards come from a pool, however they stood there.</summary>
    [Theory]
    [InlineData(Cube, Cube)]
    [InlineData(Fan, Moving)]
    [InlineData(Fan, Strip)]
    public void The_next_levels_cells_face_the_player(int level, int next)
    {
        Open(level);
        var pooled = View.nowPlane;
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        Frame.Tick();
        Assert.Equal(Quaternion.Identity, pooled.Transform.LocalRotation);
        // Turns the pooled board on purpose, so the next level has to set its rotation itself and
        // can't rely on how the board was put away.
        pooled.Transform.LocalEulerAngles = new(0, 90, 0);
        Open(next);
        Assert.All(View.nowPlane.GridObject.OfType<GeneralLetter>(), cell =>
        {
            // A quarter turn about Y would make this 0 instead of 1. Checking X and Z together
            // rules out a turn about any axis.
            Assert.Equal(1, Vector3.Transform(Vector3.UnitX, cell.Transform.Rotation).X, 0.001f);
            Assert.Equal(1, Vector3.Transform(Vector3.UnitZ, cell.Transform.Rotation).Z, 0.001f);
        });
    }

    /// <summary>A level left in the middle of everything leaves no trace on the cells and items that the next one takes.</summary>
    [Fact]
    public void Cells_and_items_wait_as_new()
    {
        Open(Cube);
        var cell = View.nowPlane.GridObject.OfType<GeneralLetter>().First();
        var item = ResCacheManager.Instance.GetRes<GameLetterElement>();
        item.Transform.SetParent(cell.Content.Transform, false);
        item.GameObject.SetActive(true);
        item.PlayMoveAnimation(Vector3.Zero);
        cell.GlareLetter();
        cell.PlayFillFx();
        cell.Transform.LocalEulerAngles = new(0, 0, 40);
        // Proves that the glare really gave the letter a material of its own; without this the
        // later check for the shared one could pass with nothing to undo.
        Assert.NotSame(cell.WenhaoImg.Material, cell.letterImg.Material);
        item.Recovery();
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        Frame.Tick();
        Assert.Null(item.GetComponent<Canvas>());
        Assert.Same(cell.WenhaoImg.Material, cell.letterImg.Material);
        // The argument true includes inactive children, so an effect that is merely hidden would
        // be found as well.
        Assert.Empty(cell.GameObject.GetComponentsInChildren<ParticlePlayHelper>(true));
        Assert.Equal((false, Quaternion.Identity), (cell.Glare_Effect.GameObject.ActiveSelf, cell.Transform.LocalRotation));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(3.65)]
    [InlineData(6)]
    public void Travelling_letters_reach_the_next_board_whenever_the_game_ends(double seconds)
    {
        Open(Strip);
        View.nowPlane.GetUnDoneWordList().ForEach(Swipe);
        Frame.Run(seconds);
        Reopen();
        // The first board's last word is saved before the letters set off, so "ta" stands on the
        // second board whether the game ended at 0.1, 3.65 or 6 seconds.
        Assert.Equal("....\n.\nta..", BoardWorld.Seen());
    }

    /// <summary>Where a letter lies when the wheel doesn't spin.</summary>
    static Vector2 Rest(char letter)
    {
        // The letter's local position is taken through the panel's transform and then through the
        // camera, because Input expects screen coordinates.
        var place = Wheel.LetterPanelBg.Transform.ToWorld(Screen.LetterObjects.Find(l => l.Name == letter.ToString()).m_Obj.Transform.LocalPosition);
        var at = Screen.GetLocalCamera().WorldToScreen(place);
        return new(at.X, at.Y);
    }

    static void AssertInPlay(int stage, string label, string counter)
    {
        Assert.Equal((stage, label, counter), (Board.m_stage.stage, Labels.LevelNumLab.Value, Labels.LevelFinishText.Value));
        var (at, middle) = (View.nowPlane.Transform.Position, View.CubeAnimation.Transform.Position);
        // Depth is left out on purpose: the board in play has to be centred on the screen plane
        // only.
        Assert.InRange(new Vector2(at.X - middle.X, at.Y - middle.Y).Length(), 0, 0.02f);
        Assert.Equal(1, Vector3.Transform(Vector3.UnitX, View.nowPlane.Transform.Rotation).X, 0.001f);
    }

    static void Open(int level)
    {
        LevelStage.PlayLevel(level);
        Begin();
        Frame.Run(0.5);
    }

    static void Reopen()
    {
        Restart();
        // Level 0 stands for the level that the record is at, so this continues rather than
        // choosing one.
        Open(0);
    }

    static void Find(string word)
    {
        Swipe(word);
        Frame.Run(1);
    }
}
