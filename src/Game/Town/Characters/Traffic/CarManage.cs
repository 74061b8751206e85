/*
 * Counts timer events and, on every sixtieth, sends up to two cars along ways that don't exclude
 * each other. Init must come before the first launch, since it makes the loader that fills the
 * pool; SetTownView starts the listening and RemoveEventListener ends it. The pool holds models,
 * not cars: Send makes a copy for each trip, which destroys itself on arrival.
 */
using System.Globalization;
using QTK;

/// <summary>Sends two cars down the street every minute.</summary>
public sealed class CarManage : Singleton<CarManage>
{
    const int SecondsBetween = 60;
    static readonly (string Model, int Count)[] Fleet = [("quorle_car_bus", 4), ("quorle_car_white", 3), ("quorle_car_green", 2), ("quorle_car_yellow", 1)];

    /// <summary>The cars that have not had their turn.</summary>
    readonly List<GameObject> carObjectPool = [];
    ResLoader _resLoader;
    GameObject carLayer;
    /// <summary>
    /// One short of the limit, so the first timer event already sends cars.
    /// </summary>
    int DurationTime = SecondsBetween - 1;

    CarManage() { }

    public void Init() => _resLoader = new();

    public void SetTownView(TownViewLogic town)
    {
        _getCarLayer();
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, _startAddCarToLayer);
        EventManager.Instance.AddEventListener(UserEventType.START_STORY, StartStoryEvent);
        EventManager.Instance.AddEventListener(UserEventType.END_STORY, EndStoryEvent);
    }

    public void RemoveEventListener()
    {
        EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, _startAddCarToLayer);
        EventManager.Instance.RemoveEventListener(UserEventType.START_STORY, StartStoryEvent);
        EventManager.Instance.RemoveEventListener(UserEventType.END_STORY, EndStoryEvent);
    }

    /// <summary>It comes and goes with the map; one without a road has none.</summary>
    GameObject _getCarLayer() => carLayer.Exists() ? carLayer : carLayer = GameObject.FindWithTag("carLayer");

    void StartStoryEvent(int tag, object data) => _getCarLayer()?.SetSelfActive(false);
    void EndStoryEvent(int tag, object data) => _getCarLayer()?.SetSelfActive(true);

    void _startAddCarToLayer(int tag, object data)
    {
        if (++DurationTime < SecondsBetween)
            return;
        DurationTime = 0;
        _addACarToLayer();
    }

    public void _addACarToLayer()
    {
        if (_getCarLayer() == null)
            return;
        // Narrowed below by FindAll, which makes a new list and leaves the shared one whole.
        var ways = StoryDataManager.Instance.carWayInfoMap.list;
        for (int i = 0; i < 2; i++)
        {
            var (way, model) = (Pick(ways), Pick(_getCarPool()));
            // Takes out one entry only; a model with count 4 stays in the pool three more times.
            carObjectPool.Remove(model);
            if (way == null)
                continue;
            // Drops the way just taken and each way whose own RejectWay names it, so the second
            // car can't get in the first one's path.
            ways = ways.FindAll(other => other.WayName != way.WayName && !other.RejectWay.Split(';').Contains(way.WayName));
            if (model != null)
                Send(model, way);
        }
    }

    /// <summary>The last one comes only when it is the only one, which keeps the yellow car rare.</summary>
    static T Pick<T>(List<T> list) where T : class => list.Count == 0 ? null : list[Rng.Shared.Next(list.Count - 1)];

    List<GameObject> _getCarPool()
    {
        // Refilled only when empty, so all ten entries have their turn before any comes back. The
        // caller removes from this very list.
        if (carObjectPool.Count > 0)
            return carObjectPool;
        foreach (var (name, count) in Fleet)
        {
            // A missing model is logged and skipped, and the others still drive. If none loads,
            // the pool stays empty and the next launch tries again.
            if (_resLoader.LoadSync<GameObject>(name) is { } model)
                carObjectPool.AddRange(Enumerable.Repeat(model, count));
            else
                Log.E("加载汽车模型出错！没有找到此汽车模型资源:" + name + " (no such car)");
        }
        return carObjectPool;
    }

    void Send(GameObject model, ICarWayInfoVo way)
    {
        // Both ends are checked before the car is made, so a bad row leaves no car standing about.
        if (GetVecPointByStr(way.BornPoint) is not { } from || GetVecPointByStr(way.ToPoint) is not { } to)
        {
            Log.E($"[Cars] way {way.id} needs two points of three numbers");
            return;
        }
        var car = EngineObject.Instantiate(model, carLayer.Transform);
        car.Transform.LocalPosition = from;
        Tools.changeLayer(car.Transform, TownSlotManager.TownViewLayer);
        car.GetComponent<Puppet>().SetAnimation(0, way.AniName, true);
        car.Transform.LocalMoveTo(to, way.MoveTime).OnComplete(() => car.DestroySelfGracefully());
    }

    /// <summary>
    /// "1;2;3" gives a point, while "1;2" and "1;x;3" give null; parts after the third are ignored.
    /// The invariant culture keeps the decimal point valid whatever the device's language.
    /// </summary>
    static Vector3? GetVecPointByStr(string text)
        => Array.ConvertAll(text.Split(';'), static part => float.TryParse(part, CultureInfo.InvariantCulture, out float number) ? number : (float?)null)
            is [{ } x, { } y, { } z, ..] ? new(x, y, z) : null;
}
