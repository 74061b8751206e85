using QTK;

/// <summary>Something that a guide points at.</summary>
public class GuideObjectData
{
    public GuideObjectType Type;
    public string Name = "0";
    /// <summary>After a highlight it gets its place among its siblings back.</summary>
    public bool isSaveIndex;
    /// <summary>After a highlight it is switched off and on.</summary>
    public bool isRefresh;

    public bool IsSlot => Type is GuideObjectType.GameObject or GuideObjectType.BuildedSlot;
    public int SlotId => Type == GuideObjectType.BuildedSlot ? GuideManager.Instance.GuideSlotId : Name.ToInt();
}
