using Backend;
using Desktop;
using static SDL.SDL3;

namespace Bench;

/// <summary>The game with all that a player's has around it: window, saved game, server and phone.</summary>
sealed class WholeGame : IDisposable
{
    readonly InsideServer server = InsideServer.Start(new() { File = DataFolder.File("server.db") });
    readonly Phone.Handset phone = Phone.Handset.Start();
    readonly LoadingMainViewLogic loading;

    public GameWindow Window { get; }

    /// <summary>Loads up to the Play button.</summary>
    /// <param name="isNew">Otherwise the player has seen the intro and both towns.</param>
    /// <param name="withCard">As for the window.</param>
    public WholeGame(bool isNew = false, bool? withCard = null)
    {
        Window = new(withCard);
        Store.Open();
        Window.Open();
        SDL_GL_SetSwapInterval(0);
        SeenSave.Write();
        VornelRestaurantMain.Open();
        loading = GameObject.FindComponent<LoadingMainViewLogic>();
        ShowUntil(static () => GameConst.isFinishInit);
        if (!isNew)
            SkipFirstVisits();
        ShowUntil(() => loading.loginBtn.ActiveSelf);
    }

    public void PressPlay() => loading.EnterGame();

    public void ComeHome()
    {
        PressPlay();
        ShowUntil(static () => GameObject.FindComponent<MainUIViewLogic>() is not null);
        Frame.Run(3);
    }

    public void ShowUntil(Func<bool> condition)
    {
        while (!condition())
            Frames.Show(Window);
    }

    public void Dispose()
    {
        Store.Close();
        Window.Dispose();
        phone.Dispose();
        server.Dispose();
    }

    static void SkipFirstVisits()
    {
        var user = ObjectManager.GetInstance().userDataModel;
        user.InitUserData();
        user.SetIsPlayFirstStory(false);
        user.SetFinishEnterGame(true);
        Store.Set(TownModel.FIRST_ENTER_R2_MAP, "1");
    }
}
