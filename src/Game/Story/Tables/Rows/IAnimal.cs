/// <summary>A kind of animal that lives about the town.</summary>
public sealed class IAnimal : IStoryBaseData
{
    public AnimalType animalType;
    public int createCount;
    public float scal;
}
