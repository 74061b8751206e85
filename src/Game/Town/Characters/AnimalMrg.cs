/// <summary>Cats, birds and dolphins of the town. None are there yet.</summary>
[StandIn]
public sealed class AnimalMrg : QTK.Singleton<AnimalMrg>
{
    AnimalMrg() { }

    public void Update(float dt) { }

    public void Init() { }
    public void ResetData() { }
}
