using QTK;

/// <summary>
/// Walks over the town's map: a drag pans and glides on, a pinch or the wheel zooms, and both give a little at their limits and spring back.
/// Its scale is 1 at the design's size; more shows more of the town.
/// </summary>
public sealed class TownCamera : Component
{
    const float BOUNCE_TIME = 0.2f;
    const float ReboundSeconds = 0.4f;
    /// <summary>How far a pinch may go beyond its limits, and a drag beyond its rectangle.</summary>
    const float _inertiaScaleOff = 0.05f;
    const float beyond = 0.2f;
    /// <summary>For the limits: the height of the view in camera sizes, and a margin that is added to its width.</summary>
    const float sizeScale = 2.3f;
    const float SideMargin = 1.4f;
    const float StoryZoom = 1.2f;
    const float WheelStep = 0.01f;
    /// <summary>A notch of the wheel goes on for so many frames.</summary>
    const int FramesPerNotch = 7;
    /// <summary>Things of the town are sorted by their z, which grows towards the back; the camera stands before all of them.</summary>
    const float Distance = -100;
    const float AtOnce = 0.01f;
    /// <summary>A press on a town that glides faster than this, in world units a frame, only stops it.</summary>
    const float CatchSpeed = 0.04f;

    /// <summary>Seconds in which gliding dies out.</summary>
    public float m_smoothTime = 3.5f;

    Rect m_mapRect;
    /// <summary>Where the middle of the view may be.</summary>
    Rect _moveRect;
    float _maxCameraScale = 1.25f;
    float _minCameraScale = 0.625f;
    float _initCameraSize;
    Vector2 _cameraSize;
    Scroll _scrollState;
    Vector2 _centerPos;
    Vector2 _touchBeganPos;
    float _touchBeganDis = 1;
    float _touchBeganScale = 1;
    Vector2 _inertiaSpeed;
    float _inertiaTime;
    float wheelFrames;
    float footRoom;
    /// <summary>Who keeps fingers and the wheel from moving it.</summary>
    readonly Holds touchHolders = new();
    bool _isTouchVisible;
    /// <summary>Whether the fingers came down while it listened.</summary>
    bool isHeld;
    /// <summary>Callbacks of the present move.</summary>
    Action arrived;

    enum Scroll { WAIT, SCROLLING_DRAG, SCROLL_TO_BORDER, SCROLLING_INERTIA }

    static TownCamera current;

    static TownCamera() => Frame.Resetting += static () => current = null;

    /// <summary>Null before the town has a camera.</summary>
    public static TownCamera Current => current.Exists() ? current : null;

    public Camera m_camera { get; private set; }
    /// <summary>Its size at the first zoom: things that keep their size on the screen are drawn for that.</summary>
    public float orthographicSizeBase { get; private set; }

    internal bool IsGliding => _scrollState == Scroll.SCROLLING_INERTIA && _inertiaSpeed.Length() > CatchSpeed;

    Vector2 Place
    {
        get => Transform.Position.AsVector2();
        set
        {
            if (!float.IsNaN(value.X + value.Y))
                Transform.Position = new(Vector2.Clamp(value, _moveRect.Min - new Vector2(beyond), _moveRect.Max + new Vector2(beyond)), Distance);
        }
    }

    /// <summary>A camera over the town, in an object of its own.</summary>
    public static TownCamera Create()
    {
        var camera = new GameObject("town_camera").AddComponent<Camera>();
        (camera.CullingMask, camera.Depth, camera.Clear, camera.Background) = (TownLayers.Shown, -2, ClearMode.Color, Color.Parse("#8DC962"));
        return camera.GameObject.AddComponent<TownCamera>();
    }

    /// <summary>Brings what matters most at the moment into the middle: an event, the heroine, or the way into the map.</summary>
    public static void FocusToCharacter()
    {
        var map = TownMapCtrl.Instance;
        int mapID = map.GetCurTownMapID();
        var slots = TownSlotManager.Instance;
        if (EventPoint(mapID) is { } happening)
            slots.FocusToPosition(happening.Point, AtOnce, null, null, SlotFocus.KeepZoom, Ease.OutCirc);
        else if (mapID == 1 && Heroine() is { } heroine)
            slots.FocusToPosition(RestingPlace.Near(heroine.Transform.Position), AtOnce, null, null, SlotFocus.KeepZoom, Ease.OutCirc);
        else if (map.GetTownMapAreaListByMapID(mapID) is [{ enterMapPosSlotID: > 0 } entry, ..])
            slots.FocusToSlotById(entry.enterMapPosSlotID, null, true, false);
    }

    /// <summary>Whether fingers and the wheel move it, unless somebody else holds it.</summary>
    public void SetTouchVisible(bool isVisible)
    {
        touchHolders.Set(this, !isVisible);
        ListenToTouches();
    }

    /// <summary>Neither fingers nor the wheel move it until the same one lets go.</summary>
    internal void HoldTouches(object holder)
    {
        touchHolders.Hold(holder);
        ListenToTouches();
    }

    internal void ReleaseTouches(object holder)
    {
        touchHolders.Release(holder);
        ListenToTouches();
    }

    void ListenToTouches()
    {
        bool isVisible = !touchHolders.IsHeld;
        if (_isTouchVisible == isVisible)
            return;
        (_isTouchVisible, isHeld) = (isVisible, false);
        var touches = TouchManager.Instance;
        if (isVisible)
        {
            touches.touchBeganListener += OnTouchBegan;
            touches.touchMoveListener += OnTouchMoved;
            touches.touchEndedListener += OnTouchEnded;
            touches.touchCancelListener += OnTouchEnded;
            return;
        }
        touches.touchBeganListener -= OnTouchBegan;
        touches.touchMoveListener -= OnTouchMoved;
        touches.touchEndedListener -= OnTouchEnded;
        touches.touchCancelListener -= OnTouchEnded;
        (_scrollState, wheelFrames) = (Scroll.WAIT, 0);
    }

    /// <param name="rect">What may be seen, in world units.</param>
    /// <param name="scal">The least magnification: 0.8 allows a scale of 1.25.</param>
    public void SetMoveRect(Rect rect, float scal)
    {
        (m_mapRect, _maxCameraScale, _scrollState) = (rect, scal > 0 ? 1 / scal : _maxCameraScale, Scroll.WAIT);
        _updateCameraMoveRect();
    }

    /// <summary>Lets the view go so much further down, for as long as a panel covers its foot.</summary>
    public void SetFootRoom(float units)
    {
        Tween.KillAll(m_camera);
        if (units >= footRoom)
            Apply(units);
        else
            Tween.Between(footRoom, units, ReboundSeconds, Apply).SetTarget(m_camera);

        void Apply(float room)
        {
            footRoom = room;
            _updateCameraMoveRect();
        }
    }

    public Rect GetMoveRect() => _moveRect;
    public float GetCameraScale() => m_camera.OrthographicSize / _initCameraSize;

    /// <param name="scale">The magnification: 2 is twice as close as the design.</param>
    public void SetCameraScale(float scale) => ZoomWithinLimits(1 / scale);

    /// <summary>As far out as it goes.</summary>
    public void SetCameraScale() => ZoomWithinLimits(_maxCameraScale);

    /// <summary>Stories know no limits; their 1 is the zoom with which the town begins.</summary>
    public void SetCameraScale_Story(float scale) => _setCameraScale(scale / StoryZoom);

    public void SetCameraPos(Vector2 endPos) => Place = endPos;

    /// <summary>Whether a point is in the middle, as far as the map allows.</summary>
    public bool StandsOver(Vector3 point) => Vector2.Distance(Place, Inside(point.AsVector2())) < beyond;

    /// <summary>Follows something, giving at the borders as under a finger.</summary>
    public void MoveCamera_always(Vector3 position) => Drag(position.AsVector2());

    /// <summary>The caller is called exactly once: on arrival, or when a finger or another move takes over.</summary>
    public void MoveCamera(Vector2 endPos, float multi, float time, Ease ease, AnimationCurve curve, Action endCall, bool setCamerSize)
    {
        Halt();
        var move = Tween.Between(Place, endPos, time, SetCameraPos).SetTarget(this).SetEase(ease);
        if (curve is not null)
            move.SetEase(curve);
        if (setCamerSize)
            Tween.Between(GetCameraScale(), multi, time, ZoomWithinLimits).SetTarget(this).SetEase(ease);
        // Those who waited for a move that was cut short are called with this one.
        arrived += endCall;
        move.OnComplete(Arrive);
    }

    /// <inheritdoc cref="MoveCamera(Vector2, float, float, Ease, AnimationCurve, Action, bool)"/>
    public void MoveCamera(Vector2 endPos, float multi, float time, Action endCall)
    {
        if (time > AtOnce)
        {
            MoveCamera(endPos, multi, time, Ease.InOutQuart, null, endCall, true);
            return;
        }
        Halt();
        ZoomWithinLimits(multi);
        Place = endPos;
        arrived += endCall;
        Arrive();
    }

    protected override void OnCreate()
    {
        current = this;
        m_camera = GetComponent<Camera>();
        m_camera.SortAxis = Vector3.UnitZ;
        m_camera.OrthographicSize = _initCameraSize = Canvas.DesignSize.Y / 200;
        Transform.PositionZ(Distance);
        if (SDKManager.Instance.isBasicMode())
            _maxCameraScale = 1 / StoryZoom;
        m_mapRect = new(Place - new Vector2(_initCameraSize * sizeScale), new(2 * _initCameraSize * sizeScale));
        _updateCameraMoveRect();
        ListenToTouches();
    }

    protected override void OnEnable()
    {
        Screen.Resized += Refit;
        if (m_mapRect != default)
            _updateCameraMoveRect();
    }

    protected override void OnFrame()
    {
        ListenToTouches();
        if (Input.Wheel.Y != 0 && ListensToWheel())
            wheelFrames = (MathF.Sign(wheelFrames) == -MathF.Sign(Input.Wheel.Y) ? 0 : wheelFrames) + Input.Wheel.Y * FramesPerNotch;
        if (wheelFrames == 0)
            return;
        // A wheel that is spun is followed more quickly.
        float frames = MathF.Sign(wheelFrames) * MathF.Min(MathF.Abs(wheelFrames), MathF.Max(1, MathF.Abs(wheelFrames) / FramesPerNotch));
        wheelFrames -= frames;
        ZoomWithinLimits(GetCameraScale() - frames * WheelStep);
    }

    protected override void OnLateFrame()
    {
        // A finger that has come to rest throws nothing.
        if (isHeld && Input.TouchCount > 0 && Input.Touches[0].Phase == TouchPhase.Stationary)
            _inertiaSpeed /= 2;
        if (_scrollState != Scroll.SCROLLING_INERTIA)
            return;
        _inertiaTime = MathF.Min(_inertiaTime + Clock.Delta, m_smoothTime);
        if (_inertiaTime >= m_smoothTime)
            _scrollState = Scroll.WAIT;
        _inertiaSpeed *= 1 - _inertiaTime / m_smoothTime;
        var before = Place;
        Place = Inside(before + _inertiaSpeed);
        _inertiaSpeed = Place - before;
    }

    protected override void OnDisable()
    {
        Screen.Resized -= Refit;
        (_scrollState, wheelFrames, isHeld) = (Scroll.WAIT, 0, false);
    }

    static ITownMapPathPoint EventPoint(int mapID)
    {
        var events = Player.sceneEventModel;
        int restaurant = events.CurSceneEventRestID;
        if (restaurant <= 0 || !NpcManager.Instance.IsCurrentMapArea(restaurant))
            restaurant = TownMapCtrl.Instance.GetAiAreaIDArrayByMapID(mapID)?.LastOrDefault(id => events.GetSceneEventList(id).Count > 0
                // The coast has guests before it has events.
                || mapID == TownModel.Coast && NpcStaff.CanBeServed(id)) ?? 0;
        return restaurant > 0 ? TownWayPointManager.Instance.GetPointByDiningroodIdAndPointType(restaurant, MapPointType.EventPoint, null, -1, false) : null;
    }

    static CharacterBase Heroine()
    {
        const int InApron = 2, InCoat = 8;
        if (QZStoryManager.Instance.Character is not { } people)
            return null;
        return Array.Find([people.GetCharacterById(InApron), people.GetCharacterById(InCoat)], static her => her.Exists() && her.GameObject.ActiveSelf)
            ?? people.GetNpcCharacterById(InApron);
    }

    /// <summary>Rubber band: how far the view moves when it is pulled this far beyond a limit.</summary>
    static float Give(float pull) => MathF.Sign(pull) * (MathF.Sqrt(MathF.Abs(pull) + 1) - 1);

    /// <summary>Over a list or a dialog the wheel belongs to that.</summary>
    bool ListensToWheel()
    {
        if (!_isTouchVisible || GuideManager.Instance.IsPlayGuide() || !TouchManager.Instance.IsActiveAndEnabled || !Pointers.Enabled)
            return false;
        List<Hit> hits = [];
        Pointers.Raycast(Input.PointerPosition, hits);
        return !hits.Exists(static hit => hit.Object.RectTransform is not null && hit.Object.GetComponentInParent<Canvas>() is not null);
    }

    void OnTouchBegan(List<int> fingers, Touch touch)
    {
        if (!IsActiveAndEnabled)
            return;
        Halt();
        (isHeld, _inertiaSpeed) = (true, default);
        Grip(fingers);
        Arrive();
    }

    void OnTouchMoved(List<int> fingers, Touch touch)
    {
        if (!isHeld)
            return;
        var centre = TouchManager.GetCenter(fingers);
        // What was taken hold of stays under the hand, at every zoom.
        Drag(_touchBeganPos - (m_camera.ScreenToWorld(new(centre, 0)) - m_camera.ScreenToWorld(new(_centerPos, 0))).AsVector2());
        if (fingers.Count < 2 || _touchBeganDis <= 0)
            return;
        float wanted = _touchBeganScale * _touchBeganDis / MathF.Max(1, TouchManager.GetCenterTotalLen(fingers, centre));
        float allowed = Math.Clamp(wanted, _minCameraScale, MathF.Max(_minCameraScale, _maxCameraScale));
        _setCameraScale(allowed + Math.Clamp(Give(wanted - allowed), -_inertiaScaleOff, _inertiaScaleOff));
    }

    void OnTouchEnded(List<int> fingers, Touch touch)
    {
        if (!isHeld)
            return;
        Grip(fingers);
        if (isHeld = fingers.Count > 0)
            return;
        _inertiaTime = 0;
        _scrollState = _scrollState != Scroll.WAIT && Inside(Place) == Place ? Scroll.SCROLLING_INERTIA : Scroll.WAIT;
        if (Inside(Place) != Place)
            Tween.Between(Place, Inside(Place), ReboundSeconds, SetCameraPos).SetTarget(this);
        float scale = GetCameraScale();
        if (scale < _minCameraScale || scale > _maxCameraScale)
            Tween.Between(scale, scale < _minCameraScale ? _minCameraScale : _maxCameraScale, BOUNCE_TIME, _setCameraScale).SetTarget(this);
    }

    void Grip(List<int> fingers)
    {
        _centerPos = TouchManager.GetCenter(fingers);
        (_touchBeganDis, _touchBeganScale, _touchBeganPos) = (TouchManager.GetCenterTotalLen(fingers, _centerPos), GetCameraScale(), Place);
    }

    void Drag(Vector2 wanted)
    {
        var (before, inside) = (Place, Inside(wanted));
        Place = inside + new Vector2(Give(wanted.X - inside.X), Give(wanted.Y - inside.Y));
        _inertiaSpeed = Place - before;
        _scrollState = inside == wanted ? Scroll.SCROLLING_DRAG : Scroll.SCROLL_TO_BORDER;
    }

    void Halt()
    {
        Tween.KillAll(this);
        _scrollState = Scroll.WAIT;
    }

    void Arrive()
    {
        var waiting = arrived;
        arrived = null;
        waiting?.Invoke();
    }

    Vector2 Inside(Vector2 point) => Vector2.Clamp(point, _moveRect.Min, _moveRect.Max);
    void ZoomWithinLimits(float scale) => _setCameraScale(Math.Clamp(scale, _minCameraScale, MathF.Max(_minCameraScale, _maxCameraScale)));
    void Refit() => _setCameraScale(GetCameraScale());

    void _setCameraScale(float scale)
    {
        if (float.IsNaN(scale))
        {
            Log.W("场景相机_cameraScale是NaN，重新设置为 1/1.2f (the camera's scale is no number: set anew)");
            scale = 1 / StoryZoom;
        }
        m_camera.OrthographicSize = scale * _initCameraSize;
        if (orthographicSizeBase == 0)
            orthographicSizeBase = m_camera.OrthographicSize;
        _updateCameraMoveRect();
        PolygonTouchMrg.Instance.CalculteSlotIsRender();
        EventManager.Instance.DispatchEvent(UserEventType.SCREEN_SCAL_EVENT, this);
    }

    /// <summary>A view that has grown at the border is pushed back in; one that is larger than the map stays over its middle.</summary>
    void _updateCameraMoveRect()
    {
        float height = m_camera.OrthographicSize * sizeScale;
        _cameraSize = new(height * Screen.Width / Screen.Height + SideMargin, height);
        var room = Vector2.Max(m_mapRect.Size - _cameraSize, Vector2.Zero);
        var low = m_mapRect.Center - room / 2;
        // Home's buttons cover the foot, so there the view goes on until a drag just doesn't show the edge.
        float toEdge = low.Y - m_camera.OrthographicSize - m_mapRect.Min.Y - 1.1f * beyond;
        var foot = new Vector2(0, MathF.Max(footRoom * GetCameraScale(), toEdge));
        _moveRect = new(low - foot, room + foot);
        Place = isHeld ? Place : Inside(Place);
    }
}
