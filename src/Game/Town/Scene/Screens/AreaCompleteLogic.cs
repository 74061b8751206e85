using QTK;

/// <summary>A postcard of a part of the town that is finished. It can't be put away in its first moments.</summary>
[PrefabPath("AreaCompleteView")]
public sealed class AreaCompleteLogic : DialogLogic
{
    const float LookSeconds = 2;
    /// <summary>Half the height of what a photograph shows, in world units.</summary>
    const float PhotoReach = 3;

    public Image main;
    /// <summary>The same picture, over which a light moves.</summary>
    public Image moveLightImg;
    public Image character;

    AreaCompleteData Data;
    bool isCanClick;

    public override void OnEnter()
    {
        Data = DataOrNew<AreaCompleteData>();
        this.CoverHud();
        if (Data.curIAreaComplete is { } area)
        {
            main.Sprite = moveLightImg.Sprite = area.mainImg.Length > 0 ? resLoader.LoadSync<Sprite>(area.mainImg) : Photograph(area);
            if (area.characterImg.Length > 0)
                character.Sprite = resLoader.LoadSync<Sprite>(area.characterImg);
        }
        AudioManager.Instance.PlayEffect("sound_area_complete");
        Report(1);
        this.After(LookSeconds, () => isCanClick = true);
    }

    public override void OnExit()
    {
        base.OnExit();
        Data.action?.Invoke();
        Report(0);
    }

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    /// <summary>Its own clip brings it in.</summary>
    public override void EnterAnimation(Action onComplete) => onComplete?.Invoke();

    public void OnClickClose()
    {
        if (isCanClick)
            CloseViewAin();
    }

    /// <summary>A row without a picture gets one of the area as the player has dressed it.</summary>
    Sprite Photograph(IAreaComplete area)
    {
        if (TownCamera.Current?.m_camera is not { } camera)
            return null;
        var (place, size) = (camera.Transform.Position, camera.OrthographicSize);
        var middle = MiddleOf(StaticDataManager.instance.TaskMap.GetItem(area.taskId)) ?? place.AsVector2();
        (camera.Transform.Position, camera.OrthographicSize) = (new(middle, place.Z), PhotoReach);
        foreach (var slot in TownSlotManager.Instance.townMapPartsDic.Values)
            slot.SetSelfActive(true);
        var floating = TownMapCtrl.Instance.GetBigMap()?.GetComponentsInChildren<SortingGroup>().FindAll(IsFloating) ?? [];
        floating.ForEach(static thing => thing.SetSelfActive(false));
        var pixels = main.RectTransform.Rect.Size * MathF.Max(1, Canvas.ScaleFactor);
        var photo = Stage.Capture(camera, (int)pixels.X, (int)pixels.Y);
        floating.ForEach(static thing => thing.SetSelfActive(true));
        (camera.Transform.Position, camera.OrthographicSize) = (place, size);
        PolygonTouchMrg.Instance.CalculteSlotIsRender();
        return Sprite.Whole(photo);
    }

    static bool IsFloating(SortingGroup thing) => thing.SortingLayer == TownLayers.Overlay;

    /// <summary>The middle of the slots that are built in the area where a task is done.</summary>
    static Vector2? MiddleOf(ITownTaskVO task)
    {
        var tables = StoryDataManager.Instance;
        var slot = task is null ? null : tables.GetSlotById(task.BuildID) ?? tables.GetSlotById(task.MoveToSlotID);
        Vector2[] points =
        [
            .. (tables.GetCurAreaAllValidSlotByAreaID(slot?.aiAreaID ?? 0) ?? [])
                .Where(static row => row.cosplayTag == 1 && !Player.cosplayDataModel.isSlotLock(row.id))
                .Select(static row => TownSlotManager.Instance.GetSlotFocusPos(row.id).AsVector2()).Where(static point => point != default),
        ];
        return points.Length == 0 ? null : (points.Aggregate(Vector2.Min) + points.Aggregate(Vector2.Max)) / 2;
    }

    void Report(int type) => InfoReport.ReportAreaComplete(type, Data.curIAreaComplete?.id ?? 0, Player.townTaskModel.curTaskID);
}
