/*
 * Moves the town's camera for a story in one of two modes. While _isFollowMode is false, curves
 * set place and zoom through MoveCamera and SetCameraScale_Story, provided _fennowCamera is there.
 * Both follow methods end by setting the flag, after which curves are ignored and OnFrame keeps up
 * with _followTarget_always. SetFollowTarget looks up _fennowCamera itself, whereas
 * SetFollowTarget_always needs it set already.
 */
using QTK;

/// <summary>The story's hand on the town's camera: it moves, zooms, shakes and follows.</summary>
public sealed class StoryCamera : Component
{
    [Optional] public TownCamera _fennowCamera;
    [Optional] public Transform _followTarget;
    [Optional] public CharacterBase _followTarget_always;
    /// <summary>While it is set, curves move nothing.</summary>
    public bool _isFollowMode;
    /// <summary>
    /// The zoom last set by a curve; it also answers for StoryScale when there is no town camera.
    /// </summary>
    public float cameraSize = 1;

    public Camera m_camera => GetComponent<Camera>();
    /// <summary>The present zoom as stories count it: 1 is the town's usual view.</summary>
    public float StoryScale => _fennowCamera.Exists() ? _fennowCamera.GetCameraScale() * 1.2f : cameraSize;

    public void SetCameraScale_Story(float scale)
    {
        if (!ObeysCurves())
            return;
        cameraSize = scale;
        _fennowCamera.SetCameraScale_Story(scale);
    }

    public void SetCameraScale(float scale)
    {
        if (!_isFollowMode)
            GetComponent<TownCamera>()?.SetCameraScale(scale);
    }

    public void MoveCamera(Vector2 endPos)
    {
        if (ObeysCurves())
            _fennowCamera.MoveCamera_always(new Vector3(endPos, 0));
    }

    /// <param name="multi">The zoom at the end.</param>
    public void MoveCamera(Vector2 endPos, float multi, float time, Ease ease, AnimationCurve curve, Action endCall, bool setCamerSize)
    {
        // A town camera takes over the whole move. Without one the camera keeps its depth, the
        // zoom has an ease of its own, and endCall waits for the move: a cameraSize of 1.5 with
        // multi 2 ends at 3.
        if (GetComponent<TownCamera>() is { } town)
        {
            town.MoveCamera(endPos, multi, time, ease, curve, endCall, setCamerSize);
            return;
        }
        Transform.MoveTo(new(endPos, Transform.Position.Z), time).SetEase(ease).OnComplete(endCall);
        Log.I($"=====camera size:{cameraSize} _initCameraSize:{multi}");
        m_camera.SizeTo(cameraSize * multi, time).SetEase(Ease.InOutQuart);
    }

    public void ShakeCamera(float time, Action endCall) => Transform.ShakePosition(time, new(0.05f)).SetEase(Ease.Linear).OnComplete(endCall);

    /// <summary>Moves over to something once.</summary>
    public void SetFollowTarget(Transform target, float time, Action endCall)
    {
        (_isFollowMode, _followTarget, _fennowCamera) = (false, target, GetComponent<TownCamera>());
        // The present scale is passed on, so the zoom stays. With no target or no town camera the
        // arrival is immediate, so endCall still comes.
        if (target.Exists() && _fennowCamera.Exists())
            _fennowCamera.MoveCamera(new Vector2(target.Position.X, target.Position.Y), _fennowCamera.GetCameraScale(), time, Arrive);
        else
            Arrive();

        void Arrive()
        {
            // The flag is set after the callback, so a value the callback gives it is overwritten.
            endCall?.Invoke();
            _isFollowMode = true;
        }
    }

    /// <summary>Stays with somebody whenever he walks.</summary>
    /// <param name="endCall">Called only when there is nobody to follow.</param>
    public void SetFollowTarget_always(CharacterBase target, Action endCall)
    {
        (_isFollowMode, _followTarget_always) = (false, target);
        if (!target.Exists() || !_fennowCamera.Exists())
            endCall?.Invoke();
        // Set even with nobody to follow, so curves stop moving the camera in that case too.
        _isFollowMode = true;
    }

    protected override void OnFrame()
    {
        // A target that stands still leaves the camera where it is.
        if (_isFollowMode && _followTarget_always.Exists() && _fennowCamera.Exists() && _followTarget_always.GetAniState() == ChaAniState.WALK)
            _fennowCamera.MoveCamera_always(_followTarget_always.Transform.Position);
    }

    bool ObeysCurves()
    {
        // A missing camera is logged just when it is the reason for the refusal; follow mode
        // refuses silently.
        if (!_isFollowMode && !_fennowCamera.Exists())
            Log.E("==_fennowCamera null;");
        return !_isFollowMode && _fennowCamera.Exists();
    }
}
