/*
 * Times frames of the success screen, of the way home and of the home view, all in the game's own
 * window. Run opens the window and the loading screen, plays one level and return whose times are
 * dropped, then plays another and passes each list of frame times to AddTimes. Win needs a level
 * to be on its way and ends with the success view open, which GoHome then needs, so the two must
 * take turns.
 */
using System.Diagnostics;
using Desktop;
using QTK;
using static SDL.SDL3;

namespace Bench;

/// <summary>What comes after a level, in the game's own window: the results with all that flies, and home.</summary>
sealed class Results : IMeasure
{
    const double Most95 = 8, Most99 = 16;

    GameWindow window;

    public string Name => "Results and home";

    public void Run(Report report)
    {
        using (window = new GameWindow())
        {
            window.Open();
            // Without waiting for the display's refresh, a frame's time is its own work.
            SDL_GL_SetSwapInterval(0);
            VornelRestaurantMain.Open();
            var loading = GameObject.FindComponent<LoadingMainViewLogic>();
            ShowUntil(() => loading.loginBtn.ActiveSelf);
            ObjectManager.GetInstance().userDataModel.InitUserData();
            loading.EnterLogic();
            // Once to have seen everything, as after the first levels of a day.
            Win();
            GoHome();
            Show(120);
            GameObject.FindComponent<MainUIViewLogic>().DoPlayGame();
            AddTimes(report, "results", Win());
            AddTimes(report, "the way home", GoHome());
            AddTimes(report, "home", Show(600));
        }
    }

    List<double> Win()
    {
        // The pattern is also false while the view or its state machine is still null, so waiting
        // can begin before the level exists.
        ShowUntil(() => GuideManager.Instance.mGameViewLogic is { m_stateMachine: { } states } && states.GetCurStateType() == StateType.DrawingWords);
        foreach (string word in GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList())
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ADDWORDTOGAME, new TouchWordVo([], word, null));
        // Frames up to the success view's appearance are not in the returned times; only the 240
        // after it are.
        ShowUntil(() => GameObject.FindComponent<SuccessViewLogic>() is not null);
        return Show(240);
    }

    List<double> GoHome()
    {
        GameObject.FindComponent<SuccessViewLogic>().OnClickHome();
        return Show(240);
    }

    void ShowUntil(Func<bool> condition)
    {
        while (!condition())
            Show(1);
    }

    List<double> Show(int frames)
    {
        var times = new List<double>(frames);
        for (int i = 0; i < frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Frames.Show(window);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }

    /// <summary>
    /// Sorts the caller's list in place and needs at least one time. With 240 frames it reads
    /// indexes 228 and 237, with 600 frames 570 and 594.
    /// </summary>
    static void AddTimes(Report report, string what, List<double> times)
    {
        times.Sort();
        report.Add($"{what}: 95 of a hundred frames take up to", times[(int)(times.Count * 0.95)], "ms", Most95);
        report.Add($"{what}: 99 of a hundred", times[(int)(times.Count * 0.99)], "ms", Most99);
    }
}
