/// <summary>Walks an actor along points of the <see cref="TownPlane"/> and turns it. It takes new orders only while it waits.</summary>
public sealed class Character2DController : Component
{
    /// <summary>Squared: a point this near has been reached.</summary>
    const float Near = 0.0001f;
    /// <summary>Makes up for some of the depth of a way up or down the screen.</summary>
    const float Uphill = 0.7f;

    readonly Queue<Vector3> _pathCache = [];
    float _moveSpeed = 0.03f;
    float _rotateSpeed = 8;
    float _endAngle;
    Character2DState _state;
    Action _endCallback;
    Action _endTweenCallback;
    /// <summary>Degrees about the plane's own axis. The actor's object never turns: its figure shows another side.</summary>
    float turn;

    /// <summary>A brain drives the actor, and chooses the clip when a walk ends.</summary>
    public bool IsAI { get; set; }

    public Character2DState GetChaState() => _state;
    public void SetSpeed(float speed) => _moveSpeed = speed;
    public void SetRoratespeed(float speed) => _rotateSpeed = speed;
    public Vector3 GetPosition() => Transform.LocalPosition;
    public void SetPosition(float x, float y) => Transform.LocalPosition = TownPlane.At(x, y);
    public float GetAngle() => TownPlane.FacingOf(turn);

    public void SetAngle(float angle)
    {
        if (_state == Character2DState.ROTATING_MOVEING)
            ChangeState(Character2DState.WAIT);
        turn += angle - GetAngle();
    }

    public void MoveTo(Vector3 endPos, Action endCallback) => MoveTo([endPos], endCallback);

    public void MoveTo(List<Vector3> path, Action endCallback)
    {
        if (_state != Character2DState.WAIT)
            return;
        foreach (var point in path)
            _pathCache.Enqueue(TownPlane.At(point.X, point.Y));
        _endCallback = endCallback;
        ChooseNextSegment();
    }

    public void AngleTo(float angle, Action endCallback)
    {
        if (_state == Character2DState.WAIT)
            AngleTo_Speed(angle, _rotateSpeed, endCallback, Character2DState.ROTATING);
    }

    public void AngleTo_Speed(float angle, float speed, Action endCallback, Character2DState state)
    {
        if (_state is not (Character2DState.WAIT or Character2DState.ROTATING_MOVEING))
            return;
        (_endCallback, _rotateSpeed, _endAngle) = (endCallback, speed, angle);
        ChangeState(state);
    }

    public void AngleTo_Ease(float angle, float time, Ease ease, Action endCallback)
    {
        if (_state != Character2DState.WAIT)
            return;
        _endTweenCallback = endCallback;
        Tween.To(() => turn, value => turn = value, turn + WayTo(angle), time).SetEase(ease).SetTarget(this).OnComplete(() => _endTweenCallback?.Invoke());
    }

    public void StopMove()
    {
        _endCallback = null;
        _pathCache.Clear();
        ChangeState(Character2DState.WAIT);
    }

    public void ResetController() => (_endCallback, _endTweenCallback) = (null, null);

    /// <summary>Faces up the screen, as a new actor does.</summary>
    public void ResetTurn()
    {
        this.KillTweens();
        turn = 0;
    }

    protected override void OnFixedStep()
    {
        if (_state is Character2DState.MOVING or Character2DState.TURNING)
            Walk();
        if (_state == Character2DState.TURNING && TurnTowards(FacingOfNextPoint()))
            ChangeState(Character2DState.MOVING);
        if (_state is Character2DState.ROTATING or Character2DState.ROTATING_MOVEING && TurnTowards(_endAngle))
            Finish();
    }

    void Walk()
    {
        if (!_pathCache.TryPeek(out var goal))
        {
            Finish();
            return;
        }
        var way = goal - GetPosition();
        if (way.LengthSquared() < _moveSpeed * _moveSpeed)
        {
            Transform.LocalPosition = _pathCache.Dequeue();
            ChooseNextSegment();
            return;
        }
        var direction = Vector3.Normalize(way);
        Transform.LocalPosition += direction * _moveSpeed * (1 + Uphill * MathF.Abs(direction.Y));
    }

    void ChooseNextSegment()
    {
        while (_pathCache.TryPeek(out var next) && Vector3.DistanceSquared(next, GetPosition()) <= Near)
            _pathCache.Dequeue();
        if (_pathCache.Count == 0)
            Finish();
        else
            ChangeState(Character2DState.TURNING);
    }

    float FacingOfNextPoint() => TownPlane.FacingTowards((_pathCache.Peek() - GetPosition()).AsVector2());

    /// <returns>Whether it faces that way now.</returns>
    bool TurnTowards(float angle)
    {
        float way = WayTo(angle);
        bool arrives = MathF.Abs(way) < _rotateSpeed;
        turn = (turn + (arrives ? way : MathF.CopySign(_rotateSpeed, way))) % 360;
        return arrives;
    }

    /// <summary>The shorter way round; half a turn keeps its sign.</summary>
    float WayTo(float angle)
    {
        float way = (angle - GetAngle()) % 360;
        return way > 180 ? way - 360 : way < -180 ? way + 360 : way;
    }

    void Finish()
    {
        ChangeState(Character2DState.WAIT);
        var call = _endCallback;
        _endCallback = null;
        call?.Invoke();
    }

    void ChangeState(Character2DState state)
    {
        if (state == _state)
            return;
        var actor = GetComponent<Character>();
        // A last stretch may be so short that it ends before the turn does; nobody walks on the spot after it.
        bool stops = state == Character2DState.WAIT && !IsAI && _state is (Character2DState.MOVING or Character2DState.TURNING);
        if (state is Character2DState.MOVING or Character2DState.TURNING)
            actor.PlayWalk(_moveSpeed);
        else if (state == Character2DState.ROTATING || stops)
            actor.PlayWait();
        _state = state;
    }
}
