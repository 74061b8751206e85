using QTK;

namespace Tests;

/// <summary>Computers that share an account through one server, one at a time.</summary>
public abstract class SharedGameWorld : GameWorld
{
    internal const int Coins500 = 11, LowCard = 41;

    /// <summary>Those of the table, which every computer has.</summary>
    internal static List<IMailVO> Letters
        => Models.mailModel.getIMailVOList(true).FindAll(static mail => StaticDataManager.instance.MailVOList.list.Contains(mail));

    /// <summary>The first has reached level 60, and the second has just taken its game.</summary>
    protected void Share(int computers = 2)
    {
        ShareServer([.. ((string[])["first", "second", "third"]).Take(computers)]);
        Open("first");
        RebuildTests.Connect(create: true);
        Models.userDataModel.SetIsPlayFirstStory(false);
        Models.userDataModel.SetFinishEnterGame(true);
        (Models.userDataModel.UserName, Models.userDataModel.PetName) = ("Iris", "Rex");
        LevelOptions.JumpTo(60);
        Leave();
        Open("first");
        Leave();
        foreach (string other in ((string[])["third", "second"]).Skip(3 - computers))
        {
            Open(other);
            RebuildTests.Connect(create: false);
            TakeNewerGame();
            if (other != "second")
                Leave();
        }
    }

    void ShareServer(params string[] games)
    {
        string shared = Path.Combine(Home, "served", "server.db");
        Directory.CreateDirectory(Path.GetDirectoryName(shared));
        foreach (string game in games)
            File.CreateSymbolicLink(Path.Combine(Directory.CreateDirectory(Path.Combine(Home, game)).FullName, "server.db"), shared);
    }

    protected void Open(string game)
    {
        Begin(game);
        WaitForServer();
        Frame.Run(1);
    }

    /// <summary>Starts the game on one of the computers, whether or not the server can be reached.</summary>
    protected void Begin(string game, Action opened = null)
    {
        Frame.Reset();
        DataFolder.Path = Path.Combine(Home, game);
        Start(0, opened);
    }

    protected static void TakeNewerGame()
    {
        while (ServerManager.Instance.IsSyncServerData)
        {
            RebuildTests.Confirm();
            WaitFor(() => Find<ServerLoadingViewLogic>() is null);
            WaitForServer();
        }
        Frame.Run(2);
    }

    /// <summary>A game that was left in a rebuild goes on with that one first.</summary>
    static void WaitForServer() => WaitFor(static () => ServerManager.Instance.isLoginSuccess || ServerManager.Instance.IsSyncServerData);

    /// <summary>As the window does it.</summary>
    protected static void Leave()
    {
        Frame.Pause(true);
        LastUpload.Send();
        Store.Close();
    }

    protected static void LosePower() => Store.Close();

    /// <param name="isSent">Otherwise the server can no longer be reached when it is paid.</param>
    internal static void Buy(int product, bool isSent = true)
    {
        Models.shopDataModel.PurchaseProduct(Models.shopDataModel.GetShopVOById(product));
        ServerManager.Instance.CanUploadData &= isSent;
        PhoneSheets.Confirm();
    }

    /// <summary>With all of its boards.</summary>
    internal static void WinLevel()
    {
        MainPopManager.Instance.ExitUpdatePopList();
        while (Find<IBaseViewCounter>() is BaseViewLogic open)
        {
            open.CloseView(false);
            Frame.Tick();
        }
        Find<MainUIViewLogic>().DoPlayGame();
        while (Find<SuccessViewLogic>() is null)
        {
            Swipe(FindAllButOne());
            WaitFor(static () => Find<SuccessViewLogic>() is not null
                || IsPlaying && GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList().Count > 0);
        }
    }

    protected static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : usual;
}
