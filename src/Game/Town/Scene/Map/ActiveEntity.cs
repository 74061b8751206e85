/// <summary>Something that stands in the town only while an event has dressed it up. <see cref="TownMap_Active"/> above it switches it.</summary>
public sealed class ActiveEntity : Component
{
    public CosplayChooseType curType;

    public GameObject activeGo => GameObject;
}
