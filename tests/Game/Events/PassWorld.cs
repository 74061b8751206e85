using QTK;

namespace Tests;

/// <summary>A player at home, far enough for the pass and the rankings, on a day of the test's choice.</summary>
public abstract class PassWorld() : TaskWorld(true)
{
    protected static List<IMailVO> Letters => Models.mailModel.userMailVO.iMailVOList_Activity;

    /// <summary>Ends the game, and starts it again at that time.</summary>
    protected static void ComeBack(DateTime time)
    {
        Frame.Run(1.5);
        Frame.Reset();
        WallClock.Set(time);
        Start();
        Frame.Run(3);
    }

    /// <summary>Sends away whatever else pops up.</summary>
    protected static T Await<T>() where T : BaseViewLogic
    {
        WaitFor(() => Find<T>() is not null, CloseOthers);
        Frame.Run(1.5);
        return Find<T>();

        static void CloseOthers()
        {
            Frame.Run(0.1);
            if (Find<IBaseViewCounter>() is BaseViewLogic other and not T && Find<T>() is null)
                other.CloseView(false);
        }
    }

    protected static void Settle()
    {
        MainPopManager.Instance.ExitUpdatePopList();
        while (Find<IBaseViewCounter>() is BaseViewLogic open)
        {
            open.CloseView(false);
            Frame.Tick();
        }
        Frame.Run(1);
    }

    protected static void WinAndGoHome()
    {
        MainLevel.Enter(Settle);
        Win();
        Frame.Run(1);
        Find<SuccessViewLogic>().OnClickHome();
        if (Phone.Handset.Current.Sheet is not null)
            PhoneSheets.Decline();
        WaitFor(() => MainPopManager.Instance.currentSceneType == CurrentSceneType.MAIN);
    }

    protected static void Press(string name)
    {
        Tap(GameObject.Find(name).Transform);
        Frame.Run(1.5);
    }
}
