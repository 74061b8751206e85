/*
 * Plays one stage by sending pointer input to the wheel, and records the time and the allocated
 * bytes of the frames as it goes. Run supplies a window and Measure does the work: it plays the
 * stage once to warm up, empties both lists, then plays it again for the report. Derived measures
 * reuse this by overriding Run, Open and BeforeFrame, and must reach Measure with an opened
 * window, since the frames are drawn into it.
 */
using System.Diagnostics;
using Desktop;
using static SDL.SDL3;

namespace Bench;

/// <summary>A level played from its opening to its last word, combo and all, in the game's own window.</summary>
class Levels : IMeasure
{
    const int Stage = 12;
    const int FramesPerLetter = 5;
    const double Most95 = 8, Most99 = 16;

    const int MostBytes = 1024;

    readonly List<double> times = [];
    readonly List<double> bytes = [];
    GameWindow window;

    public virtual string Name => "A level that is played";

    /// <summary>
    /// Hides the engine's Screen within this class, which is why the size of the picture is read
    /// through Engine.Screen.
    /// </summary>
    static GameUIViewLogic Screen => GuideManager.Instance.mGameUIViewLogic;

    public virtual void Run(Report report)
    {
        using var own = new GameWindow();
        own.Open();
        SDL_GL_SetSwapInterval(0);
        Measure(own, report);
    }

    protected void Measure(GameWindow shown, Report report)
    {
        window = shown;
        // Once to have seen everything, as after the first levels of a day.
        Open(Stage);
        Play();
        times.Clear();
        bytes.Clear();
        Open(Stage);
        // What went on before it was simulated unseen: its first picture belongs to no level.
        Frames.Show(window);
        var worked = Environment.CpuUsage.TotalTime;
        Play();
        report.AddFrames($"a frame of {Engine.Screen.Width} × {Engine.Screen.Height}", [.. times], Environment.CpuUsage.TotalTime - worked, Most95, Most99);
        // The median leaves out the few costly frames in which a word is found; the average on the
        // next line keeps them in.
        report.Add("allocated in most frames", Report.Median([.. bytes]), "bytes", MostBytes);
        report.Add("in all of them, found words included", bytes.Average(), "bytes");
    }

    protected virtual void Open(int stage)
    {
        LevelStage.Prepare();
        LevelStage.Play(stage);
    }

    protected virtual void BeforeFrame() { }

    void Play()
    {
        Show(330);
        foreach (string word in Words())
        {
            Swipe(word);
            Show(90);
        }
    }

    /// <summary>A wrong word, a bonus word, and then all words of the board.</summary>
    static List<string> Words()
    {
        var board = GameViewLogicData.Instance.StageData.m_NowPlaneData;
        string wheel = board.m_stage.word;
        // The order matters: the board's words come last, so that the level is still open when the
        // other two are tried. Only the first entry of the pool, which semicolons separate, is
        // used.
        return [new([.. wheel.Reverse()]), board.m_stage.extraPool.Split(';')[0], .. board.WordList.Keys];
    }

    /// <summary>
    /// The press draws no frame itself, so a word of three letters takes 2 × 5 frames of moving and
    /// one for the release, 11 in all. The word needs at least one letter, or there is no last
    /// point to release at.
    /// </summary>
    void Swipe(string word)
    {
        var letters = Screen.LetterObjects.ToList();
        Vector2? last = null;
        foreach (char letter in word)
        {
            var next = letters.Find(l => l.Name == letter.ToString());
            // A letter that occurs twice in the word must use two places on the wheel, so a used
            // one leaves the list.
            letters.Remove(next);
            var at = Screen.GetLocalCamera().WorldToScreen(next.m_Obj.Transform.Position);
            var to = new Vector2(at.X, at.Y);
            if (last is not { } from)
                Input.Press(to);
            else
                for (int i = 1; i <= FramesPerLetter; i++)
                {
                    Input.MoveTo(Vector2.Lerp(from, to, i / (float)FramesPerLetter));
                    Show(1);
                }
            last = to;
        }
        Input.Release(last.Value);
        Show(1);
    }

    void Show(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            // Read before BeforeFrame, so that what a derived measure does there counts as part of
            // the frame.
            long before = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            BeforeFrame();
            Frames.Show(window);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }
    }
}
