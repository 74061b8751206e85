using QTK;

/// <summary>Small events in the town. There is no town yet.</summary>
[StandIn]
public class SceneEventModel : BaseModel
{
    /// <summary>The restaurant at which something is going on; 0 for none.</summary>
    public int CurSceneEventRestID => 0;

    public void AddSubEvent(CookieSenceSubEvent subEvent) { }
    public bool GetEventFinishState() => false;
    public List<ISceneEventVO> GetSceneEventList(int restaurantID) => [];

    public int sceneEventViewFrom;
    public int ExitShopEventRestaurantID_NEW() => -1;
    public List<EventTaskVO> GetSceneEventListNew(int restaurantID) => [];

    public UserSceneEventVO userSceneEventVO;
    public long GetSceneEventPassTime() => 0;
    [StandIn] public int ExitShopEventRestaurantID() => -1;
    [StandIn] public void ShowEventView(int restaurantID) { }
}
