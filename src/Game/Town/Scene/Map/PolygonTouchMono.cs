using QTK;

/// <summary>Something in the town that can be pressed. Unless it says otherwise, it keeps its size on the screen while the camera zooms.</summary>
public class PolygonTouchMono : EventTarget
{
    const float PopScale = 1.1f;
    const float PopSeconds = 0.1f;

    public int slotID;
    [NotCopied] public Camera uiCamera;

    protected readonly ResLoader m_resLoader = new();
    protected bool isSelected;
    protected bool isAnimation;
    /// <summary>How many costumes its slot has, with the basic look.</summary>
    protected int cosplayCount;

    bool isInit = true;

    /// <summary>The shape that the present press has hit.</summary>
    public Area currentClickColl { get; private set; }
    /// <summary>Its scale at the zoom with which the town began.</summary>
    public Vector3 selfBasicScal { get; private set; }

    public void InitCamera(Camera _uiCamera) => uiCamera = _uiCamera;
    public void SetCurCollider2D(Area collider2D) => currentClickColl = collider2D;

    public bool GetUICamera()
    {
        if (!uiCamera.Exists())
            uiCamera = PolygonTouchMrg.Instance.uiCamea ?? GameObject.Find("UICamera")?.GetComponent<Camera>();
        return uiCamera.Exists();
    }

    public virtual void initData()
    {
        if (isInit)
            (selfBasicScal, isInit) = (Transform.LocalScale, false);
        AddEventListener(UserEventType.SCREEN_SCAL_EVENT, ScreenScalEvent);
        ScreenScalEvent(0, null);
    }

    public virtual void OnTouchDown() { }

    /// <summary>In every frame of the press.</summary>
    public virtual void UpdateView() { }

    public virtual void OnTouchMove() { }
    public virtual void OnTouchUp() { }

    /// <summary>The press is over, with or without <see cref="OnTouchUp"/>.</summary>
    public virtual void OnTouchCancel() { }

    public virtual void ScreenScalEvent(int tag, object data)
    {
        if (TownCamera.Current is { orthographicSizeBase: > 0 } camera)
            Transform.LocalScale = selfBasicScal * camera.m_camera.OrthographicSize / camera.orthographicSizeBase;
    }

    protected override void OnStart()
    {
        initData();
        cosplayCount = StoryDataManager.Instance.GetCosplayListBySlotId(slotID)?.Count ?? 0;
    }

    protected override void OnDestroy()
    {
        m_resLoader.Dispose();
        base.OnDestroy();
    }

    /// <summary>Swells a little under the finger, and comes back.</summary>
    protected void Pop(Action atLargest, Action done)
    {
        Transform.KillTweens(true);
        isAnimation = true;
        AudioManager.Instance.PlayEffect("sound_button_click");
        var scale = Transform.LocalScale;
        new Sequence().Append(Transform.ScaleTo(scale * PopScale, PopSeconds)).AppendCallback(() => atLargest?.Invoke())
            .Append(Transform.ScaleTo(scale, PopSeconds)).SetTarget(Transform).OnComplete(() =>
            {
                isAnimation = false;
                ScreenScalEvent(0, null);
                done();
            });
    }
}
