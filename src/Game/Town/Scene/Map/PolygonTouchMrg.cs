using QTK;

/// <summary>Finds out what in the town a press means and leads it through the press. It also switches off the slots that are out of sight.</summary>
public sealed class PolygonTouchMrg : Singleton<PolygonTouchMrg>
{
    /// <summary>Design units in a frame from which a finger counts as moving, and in all from which it drags the town instead of tapping it.</summary>
    const float errorValue = 8;
    const float DragDistance = 24;
    /// <summary>The square of the way after which the camera may see other slots.</summary>
    const float CullStep = 0.015f;
    /// <summary>World units around the view in which slots stay: their bubbles reach beyond them.</summary>
    const float CullMargin = 1.5f;
    /// <summary>Design units around a piece in which a press on bare ground still means it: some are thin.</summary>
    const float Reach = 10;

    static readonly Vector2[] Around = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    /// <summary>Each anchor with the pictures of all that stands on it.</summary>
    readonly Dictionary<SlotMonoData, List<SpriteRenderer>> polygonTouchDic = [];
    readonly Area[] collider2DResults = new Area[16];
    readonly Solid[] solids = new Solid[8];
    Transform gameLayer;
    Vector3 curTownCameraPos;
    /// <summary>Who keeps taps away from what stands in the town.</summary>
    readonly Holds clickHolders = new();
    PolygonTouchMono slotTouchMono;
    NpcAiBase TouchCharacter;
    Vector2 pressedAt;
    bool isDragged;
    /// <summary>The press has stopped the town, which a drag had left gliding, and means nothing else.</summary>
    bool isCatch;

    PolygonTouchMrg() => EventManager.Instance.AddEventListener(UserEventType.POLYGONTOUCH_IGNORE_CLICK, IgnoreClick);

    /// <summary>The camera that draws the interface.</summary>
    public Camera uiCamea { get; private set; }
    /// <summary>The slots that are in sight.</summary>
    public List<int> renderSlotIDList { get; } = [];
    /// <summary>The countdown that was made last.</summary>
    public CosplayBuildInfo cosplayBuildInfo { get; private set; }

    internal bool IsIgnoringClicks => clickHolders.IsHeld;
    /// <summary>A part of the interface lies between the finger and the town.</summary>
    internal static bool IsCovered => Pointers.IsOverInterface() && !GuideManager.Instance.IsSlotOffered;

    static Camera townCamera => TownCamera.Current is { IsActiveAndEnabled: true } camera ? camera.m_camera : null;
    static TownSlotManager Slots => TownSlotManager.Instance;

    public void Init(GameObject _gameLayer, Camera _uiCamera) => (gameLayer, uiCamea) = (_gameLayer?.Transform ?? gameLayer, _uiCamera);
    public void SetCosplayBuildInfo(CosplayBuildInfo buildInfo) => cosplayBuildInfo = buildInfo;

    /// <summary>Takes in the slots of the map that is shown.</summary>
    public void InitPolygonTouch()
    {
        polygonTouchDic.Clear();
        renderSlotIDList.Clear();
        foreach (var slot in Slots.townMapPartsDic.Values.Where(static slot => slot.Exists()))
            AddTargetPolygon(slot.slotPosTran);
        CalculteSlotIsRender();
    }

    public void AddTargetPolygonBySlotMonoList(GameObject target)
    {
        foreach (var slot in target.GetComponent<SlotMonoList>()?.SlotMonoDataList ?? [])
            AddTargetPolygon(slot.slotPosTran);
        CalculteSlotIsRender();
    }

    public void AddTargetPolygon(Transform target)
    {
        if (target?.Parent is not null && target.GetComponent<SlotMonoData>() is { } anchor)
            polygonTouchDic.TryAdd(anchor, []);
    }

    /// <summary>A slot has a new look.</summary>
    public void SetSlotObj(Transform slotPos, GameObject go)
    {
        go.GetComponent<SlotTouchMono>()?.InitCamera(uiCamea);
        if (slotPos.GetComponent<SlotMonoData>() is not { } anchor || !polygonTouchDic.TryGetValue(anchor, out var pictures))
            return;
        pictures.Clear();
        Cull(anchor, pictures);
    }

    public void Update(float deltaTime)
    {
        if (!gameLayer.Exists() || !gameLayer.GameObject.ActiveSelf || townCamera is not { } camera)
            return;
        if (Vector3.DistanceSquared(camera.Transform.Position, curTownCameraPos) >= CullStep)
            CalculteSlotIsRender();
        if (IsIgnoringClicks || Input.PointerCanceled)
            EndPress(false);
        else if (Input.PointerDown)
            Press(camera);
        else if (Input.PointerUp)
        {
            isDragged |= HasTravelled();
            EndPress(!isDragged && !isCatch);
        }
        else if (Input.PointerHeld)
            Hold();
    }

    public void CalculteSlotIsRender()
    {
        if (townCamera is not { } camera)
            return;
        curTownCameraPos = camera.Transform.Position;
        foreach (var (anchor, pictures) in polygonTouchDic)
            if (anchor.Exists())
                Cull(anchor, pictures);
    }

    void IgnoreClick(int tag, object data)
    {
        if (data is HoldChange change)
            clickHolders.Set(change.Holder, change.IsHeld);
        else if (data is bool ignores)
            clickHolders.Set(this, ignores);
    }

    void Press(Camera camera)
    {
        EndPress(false);
        if (IsCovered || Pointers.IsEcho())
            return;
        // A tap that slips moves the town a little, too. The next one counts all the same.
        (pressedAt, isCatch, isDragged) = (Input.PointerPosition, isDragged && TownCamera.Current.IsGliding, false);
        slotTouchMono = TargetAt(camera, pressedAt);
        slotTouchMono?.OnTouchDown();
        var (from, direction) = camera.ScreenRay(pressedAt);
        foreach (var solid in solids.AsSpan(0, Solids.AlongRay(from, direction, TownLayers.Shown, solids)))
            TouchCharacter ??= solid.GetComponent<NpcAiBase>();
        TouchCharacter?.OnTouchDown();
    }

    void Hold()
    {
        isDragged |= HasTravelled() || Input.TouchCount > 1;
        if (!slotTouchMono.Exists())
            return;
        var step = Vector2.Abs(Input.PointerDelta) * Display.TouchToDesign;
        if (isDragged || isCatch || step.X > errorValue || step.Y > errorValue)
            slotTouchMono.OnTouchMove();
        slotTouchMono.UpdateView();
    }

    void EndPress(bool isTap)
    {
        var (thing, person) = (slotTouchMono, TouchCharacter);
        (slotTouchMono, TouchCharacter) = (null, null);
        if (isTap && thing.Exists())
            thing.OnTouchUp();
        if (thing.Exists())
            thing.OnTouchCancel();
        if (isTap && person.Exists())
            person.OnTouchUp();
    }

    bool HasTravelled() => Vector2.Distance(Input.PointerPosition, pressedAt) * Display.TouchToDesign > DragDistance;

    /// <summary>What floats over the town comes before what stands in it, and that before the closed rooms behind it.</summary>
    internal PolygonTouchMono TargetAt(Camera camera, Vector2 pixel)
    {
        var point = camera.ScreenToWorld(new(pixel, 0)).AsVector2();
        var hits = collider2DResults.AsSpan(0, Areas.At(point, TownLayers.Tapped, collider2DResults));
        return Slots._slotMode switch
        {
            SlotManagerMode.SMM_COSPLAY_CHOSE => null,
            SlotManagerMode.SMM_COSPLAY => First<SlotCosplayBtnTouch>(hits),
            _ => First<SlotBuildBtnTouch>(hits) ?? First<SlotCosplayBtnTouch>(hits) ?? InTown(hits, GetSlotTouchMono(camera, pixel)),
        };
    }

    static PolygonTouchMono InTown(Span<Area> hits, SlotTouchMono look)
    {
        var thing = First<SimplePolygonTouchMono>(hits);
        return thing is null || thing is SimplePolygonTouchMono { areaID: not MapPartName.None } && look is { IsDressed: true } ? look : thing;
    }

    static PolygonTouchMono First<T>(Span<Area> hits) where T : PolygonTouchMono
    {
        foreach (var hit in hits)
            if ((hit.GetComponentInChildren<T>() ?? hit.GetComponentInParent<T>()) is { } found)
            {
                Log.I(" click SimplePolygonTouchMono.。。。{0}", found.Transform);
                found.SetCurCollider2D(hit);
                return found;
            }
        return null;
    }

    /// <summary>The look that is seen there.</summary>
    SlotTouchMono GetSlotTouchMono(Camera camera, Vector2 pixel)
    {
        var part = PartAt(camera, pixel);
        for (int i = 0; i < Around.Length && part is null; i++)
            part = PartAt(camera, pixel + Around[i] * Reach / Display.TouchToDesign);
        // A wreck hides what lies behind it, and has no looks.
        if (part?.GetComponentInParent<SlotTouchMono>() is not { Transform.Parent: { } anchor } look)
            return null;
        look.SetCurCollider2D(part.GetComponentInParent<Area>());
        Log.I("【 clickSlot 】。。。{0}。。。。collider.。。。{1}.....SlotID...{2}", anchor.Parent?.Parent?.Name, look.GameObject.Name, look.slotID);
        return GuideManager.Instance.AllowsSlot(anchor.GameObject) ? look : null;
    }

    /// <summary>Of all that stands on the slots, the picture in front.</summary>
    SpriteRenderer PartAt(Camera camera, Vector2 pixel)
    {
        var point = camera.ScreenToWorld(new(pixel, 0)).AsVector2();
        SpriteRenderer front = null;
        foreach (var pictures in polygonTouchDic.Values)
            foreach (var picture in pictures)
                if (picture.Exists() && picture.IsActiveAndEnabled && (front is null || !camera.DrawsBehind(picture, front))
                    && picture.Covers(point) && picture.GetComponentInParent<SortingGroup>() is null)
                    front = picture;
        return front;
    }

    void Cull(SlotMonoData anchor, List<SpriteRenderer> pictures)
    {
        if (pictures.Count == 0 || pictures.Exists(static picture => !picture.Exists()))
        {
            pictures.Clear();
            anchor.GameObject.GetComponentsInChildren(pictures, true);
        }
        bool isSeen = IsInSight(pictures);
        anchor.SetSelfActive(isSeen);
        if (isSeen == renderSlotIDList.Contains(anchor.slotID))
            return;
        if (isSeen)
            renderSlotIDList.Add(anchor.slotID);
        else
            renderSlotIDList.Remove(anchor.slotID);
        if (Slots._slotMode == SlotManagerMode.SMM_COSPLAY)
            Slots.SetSlotCosplayBtnVisible(anchor.slotID, isSeen, false);
    }

    static bool IsInSight(List<SpriteRenderer> pictures)
    {
        if (townCamera is not { } camera || pictures.Count == 0)
            return true;
        foreach (var picture in pictures)
        {
            var box = picture.WorldBounds;
            if (camera.Sees(new(box.Min - new Vector2(CullMargin), box.Size + new Vector2(2 * CullMargin))))
                return true;
        }
        return false;
    }
}
