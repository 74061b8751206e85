/*
 * Lifts guide targets by changing their layer and, except for slots, their parent. AddHighlight
 * records the former state of each thing in HighlightList before touching it; HideHighlight
 * restores from these records and empties the list.
 */
using QTK;

/// <summary>Lifts things above the shade, and puts them back where they were.</summary>
public sealed class HighlightViewLogic : Component
{
    const int InterfaceLayer = 5;

    /// <summary>Takes the board's cells.</summary>
    public Transform WordPlane;

    public readonly List<HighlightInfo> HighlightList = [];

    public bool Find(GameObject obj) => HighlightList.Exists(lifted => lifted.Object == obj);

    public void AddHighlight(GuideObjectData data)
    {
        GameObject.SetActive(true);
        // A thing already lifted is passed over: a second record would take its lifted state for
        // its origin.
        foreach (var thing in GuideManager.Instance.GetGuideGameObject(data) ?? [])
            if (!Find(thing))
                Lift(thing, data);
    }

    /// <summary>The last one first, so that each finds its siblings as it left them.</summary>
    public void HideHighlight()
    {
        for (int i = HighlightList.Count - 1; i >= 0; i--)
            if (HighlightList[i].Object.Exists())
                PutBack(HighlightList[i]);
        HighlightList.Clear();
    }

    void Lift(GameObject thing, GuideObjectData data)
    {
        var (place, group) = (thing.Transform, thing.GetComponent<SortingGroup>());
        // Must precede the changes below. An index of -1 means that the sibling order is not
        // restored.
        HighlightList.Add(new(data, thing, place.Parent, place.LocalPosition, thing.Layer, group?.SortingLayer, data.isSaveIndex ? place.SiblingIndex : -1,
            data.isRefresh && thing.ActiveSelf));
        // A slot changes only its layer and keeps its parent, so PutBack also stops after the
        // layer.
        thing.Layer(data.IsSlot ? GuideManager.ObjectLayer : InterfaceLayer, true);
        if (data.IsSlot)
            return;
        group?.SortingLayer = TownLayers.Overlay;
        bool isCell = data.Type != GuideObjectType.UI;
        // The first cell gives the plane the scale of its board, so that cells keep their size.
        // This reads the old parent, hence before SetParent.
        if (isCell && WordPlane.ChildCount == 0 && place.Parent?.Parent is { } board)
            WordPlane.LocalScale = board.LocalScale;
        place.SetParent(isCell ? WordPlane : Transform);
    }

    static void PutBack(HighlightInfo info)
    {
        var thing = info.Object.Layer(info.layer, true);
        if (info.Data.IsSlot)
            return;
        // Its view has closed meanwhile.
        if (!info.Parent.Exists())
        {
            Destroy(thing);
            return;
        }
        thing.Transform.SetParent(info.Parent);
        // The position was recorded relative to the old parent, so the parent has to be set first.
        thing.Transform.LocalPosition = info.originalPos;
        thing.GetComponent<SortingGroup>()?.SortingLayer = info.sortingLayer;
        if (info.siblingIndex >= 0)
            thing.Transform.SiblingIndex = info.siblingIndex;
        if (!info.selfActive)
            return;
        // Switched off and on to make it refresh; selfActive is set only for things that asked for
        // this and were active when lifted.
        thing.SetActive(false);
        thing.SetActive(true);
    }
}
