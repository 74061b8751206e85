using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>The whole game without a window, from its start. The test finds the words and presses the buttons.</summary>
public abstract class GameWorld : World
{
    const int LongestWait = 60 * 30;

    protected static ObjectManager Models => ObjectManager.GetInstance();
    protected static GameDataModel Progress => Models.gameDataModel;
    protected static SuccessBoxModel SuccessBox => Models.successBoxModel;
    protected static GameDataVO Record => Progress.gameDataVO;

    protected GameWorld()
    {
        Content.Ready();
        Start();
    }

    protected static T Find<T>() where T : class => GameObject.FindComponent<T>();
    protected static int Count(EItemID item) => Models.itemDataModel.GetItemNum((int)item);

    /// <summary>Ends the game at this very moment and starts it again.</summary>
    protected static void Restart()
    {
        Frame.Reset();
        Start();
    }

    /// <summary>Presses Play. Whoever is new has seen the story.</summary>
    internal static void Start() => Start(0);

    /// <summary>The same, after some seconds on the title screen.</summary>
    /// <param name="opened">Happens before the game speaks to the server.</param>
    internal static void Start(double seconds, Action opened = null)
    {
        OpenGame();
        opened?.Invoke();
        var loading = Find<LoadingMainViewLogic>();
        for (int i = 0; i < 100 * LongestWait && !loading.loginBtn.ActiveSelf; i++)
            Frame.Tick();
        if (seconds > 0)
            Frame.Run(seconds);
        Models.userDataModel.InitUserData();
        if (Models.userDataModel.userDataVo.isFinishEnterGame)
            loading.EnterGame();
        else
            loading.EnterLogic();
    }

    internal static void OpenGame()
    {
        Store.Open();
        if (ServerAddress.IsInside)
            Backend.InsideServer.Start(new() { File = DataFolder.File("server.db"), HashRounds = 1 });
        Phone.Handset.Start(ServerAddress.Current);
        SeenSave.Write();
        VornelRestaurantMain.Open();
    }

    internal static void WaitFor(Func<bool> condition, Action tick = null)
    {
        for (int i = 0; !condition(); i++)
        {
            Assert.True(i < LongestWait, "That has taken too long.");
            (tick ?? Frame.Tick)();
        }
    }

    internal static bool IsPlaying
        => GuideManager.Instance.mGameViewLogic is { m_stateMachine: { } states } && states.GetCurStateType() == StateType.DrawingWords;

    /// <summary>Finds the words that are still open, but for the last one.</summary>
    internal static string FindAllButOne(Action tick = null)
    {
        WaitFor(() => IsPlaying, tick);
        var words = GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList();
        foreach (string word in words.SkipLast(1))
        {
            Swipe(word);
            // Without a combo every level pays what it says.
            Swipe("xyz");
        }
        return words[^1];
    }

    internal static void Swipe(string word) => EventManager.Instance.DispatchEvent(Level.ADDWORDTOGAME, new TouchWordVo([], word, null));

    /// <summary>Wins the level and waits until its results can be left.</summary>
    protected static SuccessViewLogic Win()
    {
        Swipe(FindAllButOne());
        WaitFor(() => Find<SuccessViewLogic>() is { } open && (open.CommonButton.GameObject.ActiveInTree || open.BoxBoomFx.ActiveInTree));
        return Find<SuccessViewLogic>();
    }
}
