using System.Numerics;
using QTK;

namespace Tests;

/// <summary>The game at its main screen, over the real maps.</summary>
public abstract class TownWorld : GameWorld
{
    protected const int Table = 1003, Tables = 1004, Stove = 1005, Kennel = 1009, Pier = 2001, CoastTables = 2021;

    protected static TownSlotManager Slots => TownSlotManager.Instance;
    protected static TownMapCtrl Map => TownMapCtrl.Instance;
    protected static TownModel Town => Models.townModel;
    protected static CosplayDataModel Costumes => Models.cosplayDataModel;
    protected static TownCamera Eye => TownCamera.Current;

    protected TownWorld()
    {
        Models.userDataModel.SetIsPlayFirstStory(false);
        Models.userDataModel.SetFinishEnterGame(true);
        Store.Set(TownModel.FIRST_ENTER_R2_MAP, "1");
        ComeHome();
    }

    protected static void ComeHome()
    {
        Restart();
        WaitFor(() => Find<MainUIViewLogic>() is not null && Find<TownViewLogic>() is not null);
        Frame.Run(2.5);
    }

    /// <summary>The names of all that stands on a slot, but its bubble.</summary>
    protected static string On(int slotId)
    {
        var anchor = Slots.GetSlotTransformBySlotID(slotId);
        return string.Join(' ', Enumerable.Range(0, anchor.ChildCount).Select(i => anchor.GetChild(i).Name)
            .Where(static name => name != TownSlotManager.COSPLAY_BTN_NAME));
    }

    protected static bool HasBubble(int slotId) => Slots.GetSlotMonoDataBySlotID(slotId).cosplayPosImageTran.Exists();

    protected static void Dress(int slotId, int costume)
    {
        Slots.CreateCmdAndSaveStatuSaveCosplay(slotId, costume, -1, true);
        Slots.PlaySlotCacheLastCmd(slotId);
    }

    /// <summary>Stores a slot as a build that has so many seconds to go.</summary>
    protected static void StoreBuild(int slotId, int seconds)
    {
        Slots.CreateSlotSimpleCmd(slotId, 0, SlotAtionCmd.Slot_DelayBuild);
        Town.GetSlotVOById(slotId).CompleteTimestamp = WallClock.UnixSeconds + seconds;
        Town.SetSlotVoStatus(slotId, SlotBuildStatus.SBS_BUILDING);
    }

    protected static void GoTo(int town)
    {
        Town.OpenTownMapByTownID(town, null, SwitchMapSource.OnClick);
        WaitFor(() => Find<UICloudFlipEffectViewLogic>() is null);
        Frame.Run(0.3);
    }

    /// <summary>From now on guests come to the coast, and the game begins there if it was left there.</summary>
    protected static void OpenCoastHall(bool hasTables = true)
    {
        const int Waiter = 9;
        Map.OpenMapPart(MapPartName.R2_Hall);
        Models.npcEmployModel.SetNpcSlotUnlock(Waiter, false, -1);
        if (hasTables)
            Dress(CoastTables, 1);
    }

    /// <summary>Brings a point of the world into the middle and says where on the screen it is.</summary>
    protected static Vector2 LookAt(Vector3 point)
    {
        Eye.SetCameraPos(point.AsVector2());
        Frame.Run(0.6);
        return Eye.m_camera.WorldToScreen(point).AsVector2();
    }

    protected static void Tap(Vector2 at)
    {
        Input.Press(at);
        Input.Release(at);
        Frame.Run(0.05);
    }

    protected static List<object> Heard(object what)
    {
        var heard = new List<object>();
        EventManager.Instance.AddEventListener(what, (_, data) => heard.Add(data));
        return heard;
    }

    protected static void Send(object what, object data = null) => EventManager.Instance.DispatchEvent(what, data);
}
