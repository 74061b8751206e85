using QTK;

namespace Tests;

/// <summary>A player at home on a day of March 2025: the wheel turns from the 10th to the 12th, the dice roll from the 17th to the 22nd.</summary>
public abstract class ChanceWorld : StoreWorld
{
    protected static void ComeOn(int day, params MainPopId[] greeters)
    {
        WallClock.Set(new DateTime(2025, 3, 1, 10, 0, 0, DateTimeKind.Local).AddDays(day - 1));
        // Nobody greets on the way home; then those do who are asked for, as on any other day.
        SeenSave.ForgetGreetings();
        string marks = Store.Get(MainPopModel.PopDataKey);
        SeenSave.IsGreeted = true;
        Restart();
        Frame.Run(2);
        var pops = MainPopManager.Instance;
        pops.ExitUpdatePopList();
        foreach (var view in ViewManager.viewLogicList.FindAll(view => view is IBaseViewCounter))
            view.CloseView(false);
        Frame.Run(1);
        pops.m_PopOrderList.RemoveAll(place => !greeters.Contains(place.popId));
        SeenSave.IsGreeted = false;
        Store.Set(MainPopModel.PopDataKey, marks);
        Models.mainPopModel.InitModel();
        Send(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData { isUpdata = true });
        Frame.Run(2);
    }

    protected static void WatchVideo() => Frame.Run(7);
}
