using QTK;

namespace Tests;

/// <summary>A player at home who has come far enough for the seasons, and to whom nothing but they pop up.</summary>
public abstract class SeasonWorld : OfferWorld
{
    protected static CosplayChooseType Dressing => Models.townModel.Season;

    protected static bool Owns(int slot, int look) => !Models.cosplayDataModel.isCosplayLock(slot, look);
    protected static string LookOf(int slot) => TownSlotManager.Instance.GetLook(slot)?.Name ?? "";
    protected static bool HasIcon(string name) => GameObject.Find(name) is { ActiveInTree: true };

    /// <summary>The game is started anew on that day.</summary>
    protected static void ComeBack(int year, int month, int day)
    {
        WallClock.Set(new(year, month, day, 12, 0, 0));
        ComeBack();
    }

    protected static void ComeBack()
    {
        Restart();
        Pops.CanPop = false;
        Pops.m_PopOrderList.RemoveAll(place => place.popId is not (MainPopId.HALLOWEEN or MainPopId.CHRISTMAS));
        Frame.Run(2);
        Pops.popDic.Clear();
        Pops.Turns.Clear();
        while (ViewManager.viewLogicList.LastOrDefault(view => view is IBaseViewCounter) is { } popUp)
            popUp.CloseView(false);
        Frame.Run(1);
        Pops.CanPop = true;
    }

    /// <summary>Waits until a view is there and stands still.</summary>
    protected static T Shown<T>() where T : BaseViewLogic
    {
        WaitFor(() => Find<T>() is { isPlayAnimation: false });
        Frame.Run(0.4);
        return Find<T>();
    }

    protected static void EndPreview()
    {
        var back = Shown<BackBtnViewLogic>();
        Frame.Run(2);
        back.OnBackPressed();
    }
}
