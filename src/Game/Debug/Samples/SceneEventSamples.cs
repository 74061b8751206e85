/// <summary>What the town events' screens show when they are looked at alone.</summary>
public static class SceneEventSamples
{
    const int Terrace = 101;

    static SceneEventModel Model => Player.sceneEventModel;

    [ViewSample("SceneEventView")]
    public static object Offered()
    {
        Player.townTaskModel.SetTaskDay(6, 0);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 3 });
        // Day and prosperity level are set beforehand, so that the model already finds them when
        // it records the free event.
        Model.RecordFreeSceneEvent();
        return new SceneEventViewLogicData { restaurantID = Terrace };
    }

    [ViewSample("BuffTipsView")]
    public static object Bonus() => new BuffTipsViewData { buff_map = 15 };

    [ViewSample("SceneEventStartView")]
    public static object Started()
    {
        // Takes the first event listed for the terrace, so the tables must hold at least one under
        // 101.
        Model.InitSceneEvent(Model.SenceEventVODic[Terrace][0], 400, 0, 1, 1, 1);
        return null;
    }

    [ViewSample("SceneSubEventView2")]
    public static object Busy()
    {
        Started();
        // Adds six sub-events, 3 to 8 inclusive. The type serves as SubEventId too, which keeps
        // the ids distinct. Started has to run first, so that there is an event for them to belong
        // to.
        for (int type = 3; type <= 8; type++)
            Model.AddSubEvent(new() { SubEventId = type, SubEventVo = Model.GetRandomSubEvent(type), AreaId = Terrace });
        return null;
    }
}
