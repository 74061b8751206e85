/// <summary>The cars in the street.</summary>
[StandIn]
public sealed class CarManage : QTK.Singleton<CarManage>
{
    CarManage() { }

    public void Init() { }
    public void SetTownView(TownViewLogic town) { }

    public void RemoveEventListener() { }
}
