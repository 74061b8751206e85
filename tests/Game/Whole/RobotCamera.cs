using QTK;

namespace Tests;

/// <summary>
/// With CAMERA=folder it pictures the screens that a robot meets, on sheets for a person to go through: each once a day, and home each time.
/// Boards are left out, and a story is one picture: <c>./look 'read NAME'</c> shows all of it.
/// </summary>
sealed class RobotCamera
{
    const float SettleSeconds = 1.2f;
    /// <summary>Some screens never come to rest.</summary>
    const int LongestWait = 6;

    /// <summary>They are open all the time, or only carry others.</summary>
    static readonly string[] layers =
        ["CharacterView", "EffectView", "BubbleView", "AnimationView", "StoryView", "DialogView", "CurtainView", "TownView", "TopUIView", "GuideView"];

    readonly ContactSheet sheet = Environment.GetEnvironmentVariable("CAMERA") is { Length: > 0 } folder ? new(folder) : null;
    readonly HashSet<string> pictured = [];
    string last;

    static string Screens => string.Join(" + ", Hand.Screens.Except(layers));

    /// <summary>What is to be seen, without what moves.</summary>
    static string Sight => QZStoryManager.Instance.isStorying ? $"story of task {QZStoryManager.Instance.curTaskID} {Screens}"
        : Regular.IsAtHome ? $"home, level {GuideManager.Level}"
        : GuideManager.Instance.IsPlayGuide() ? $"guide {GuideManager.Instance.GuideID} {Screens}" : Screens;

    public void BeginDay() => pictured.Clear();

    /// <summary>Between the robot's turns.</summary>
    public void Look(string day)
    {
        if (sheet is null || Regular.IsInLevel)
            return;
        for (int i = 0; i < LongestWait && Sight != last; i++)
        {
            last = Sight;
            Frame.Run(SettleSeconds);
        }
        if (last.Length > 0 && !Regular.IsInLevel && pictured.Add(last))
            sheet.Add($"{day}, level {GuideManager.Level}: {last}");
    }

    public void Finish() => sheet?.Save();
}
