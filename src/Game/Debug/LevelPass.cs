/// <summary>Lets the robot play levels one after another, as fast as the machine can.</summary>
public static class LevelPass
{
    /// <summary>Seconds of the game's time after which a level counts as stuck.</summary>
    const float LongestLevel = 120;

    /// <summary>Begins on an open stage and plays up to the last level.</summary>
    /// <param name="told">Hears of every level that was won, and what is wrong with it.</param>
    /// <returns>The number of levels that were won.</returns>
    public static int Play(int first, int last, Action<int, List<string>> told, bool usesStrokes = true)
    {
        int count = 0;
        float left = LongestLevel;
        (RobotPassLevelController.StartLevelID, RobotPassLevelController.EndLevelID, RobotPassLevelController.IsAutoPassLevel) = (first, last, true);
        RobotPassLevelController.UsesStrokes = usesStrokes;
        RobotPassLevelController.Checked = (level, faults) =>
        {
            count++;
            left = LongestLevel;
            told(level, faults);
        };
        LevelStage.PlayLevel(first);
        for (; RobotPassLevelController.IsAutoPassLevel && left > 0; left -= Clock.Step)
            Frame.Tick();
        RobotPassLevelController.IsAutoPassLevel = false;
        return count;
    }
}
