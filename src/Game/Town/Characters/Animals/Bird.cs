/// <summary>Pecks about for a while, or until somebody comes or taps it; then it circles over the town and lands on its ground again.</summary>
public sealed class Bird : Animal
{
    /// <summary>
    /// Values start at 1 and the names double as clip names: IdleClips lists them by value, so
    /// idle_food (2) plays index 1. Renaming a member changes the clip that Play is asked for.
    /// </summary>
    public enum IdelType { idle_stand = 1, idle_food, idle_zhanchi, idle_run, idle_xiuxian }

    const float radius = 0.2f, bigRadius = 1;
    const int OverTheRoofs = 20;
    static readonly string[] IdleClips = Enum.GetNames<IdelType>();
    static readonly float[] InlandSeconds = [3, 4, 5, 6, 6, 6, 6], CoastSeconds = [4, 5, 6, 7, 8];
    static readonly Vector2 HopWay = new(-0.94f, -0.342f);

    public SortingGroup Body;

    readonly CurvePath path = new();
    IdelType curIdleType = IdelType.idle_stand;
    bool idleSort = true;
    bool clockwise;
    Rect area;
    /// <summary>
    /// Bend time of this flight without its jitter, so that the half second added or taken at each
    /// bend doesn't pile up.
    /// </summary>
    float secondsForBend;
    int visits;

    public override void Init(PolygonArea[] colliders, int number)
    {
        var corners = colliders.SelectMany(static ground => ground.Outline).ToList();
        // visits grows with each call, so a bird that comes back under the same number starts one
        // corner further on. The grounds need at least one corner between them, as the count is
        // the divisor.
        Begin(corners[(number + visits++) % corners.Count], AnimState.idle_default);
        Face(new(Toss() ? 1 : -1, 0));
    }

    public override void OnClick()
    {
        if (curAnimState is not (AnimState.fly_begin or AnimState.fly_Blend))
            ChangeAnimState(AnimState.fly_begin);
    }

    protected override void StateEnter()
    {
        bool isFlying = curAnimState == AnimState.fly_Blend;
        // Crab.OnAreaEnter knows a bird overhead by flyName and doesn't dodge it, so the name must
        // follow the state.
        GameObject.Name = isFlying ? flyName : $"bird_{curIAnimalData.id}";
        Body.SortingOrder = isFlying ? OverTheRoofs : 0;
        if (isFlying)
            ChooseRound();
        if (curAnimState == AnimState.idle_Blend)
            (idleSort, idleTime) = (!idleSort, Between(6, 10));
        Play(curAnimState switch
        {
            AnimState.idle_Blend => IdleClips[(int)curIdleType - 1],
            AnimState.fly_begin => "take_off",
            AnimState.fly_Blend => "flap",
            AnimState.fly_over => "land",
            _ => IdleClips[0],
        });
    }

    void ChooseRound()
    {
        float[] seconds = IsInland ? InlandSeconds : CoastSeconds;
        // One draw sets size and time together: inland, 0 gives 21 by 16 with 3 seconds a bend, 6
        // gives 33 by 25 with 6 seconds.
        int i = Rng.Shared.Next(seconds.Length);
        area = IsInland ? new(new Vector2(-1, 0), new(21 + 2 * i, 16 + 1.5f * i)) : new(new Vector2(2, 6), new(20 + 4 * i, 15 + 2 * i));
        clockwise = Toss();
        path.AgainFindPath(curPoint, area, clockwise, false);
        path.duration = secondsForBend = seconds[i];
    }

    protected override void StateUpdate(float dt)
    {
        if (curAnimState == AnimState.fly_Blend)
            Fly(dt);
        if (curAnimState != AnimState.idle_Blend)
            return;
        idleTime -= dt;
        if (curIdleType == IdelType.idle_run)
        {
            Face(HopWay);
            MoveTo(curPoint + HopWay * 0.15f * dt);
        }
        if (CheckAround3DThing(bigRadius))
            OnClick();
    }

    void Fly(float dt)
    {
        var next = path.Advance(dt);
        Face(next - curPoint);
        MoveTo(next);
        if (path.IsAtEnd)
        {
            path.duration = secondsForBend + Between(-0.5f, 0.5f);
            path.AgainFindPath(curPoint, area, clockwise, true);
        }
        // A new bend has just set ticker to 0, so it can't land in that same frame. Even over free
        // ground only 3 draws in 40 bring it down, and only while it heads for a left quarter.
        if (CheckIsGround())
            ChangeAnimState(AnimState.fly_over);
    }

    /// <summary>Not in the first moments of a flight, when it is still over the ground that it has left.</summary>
    bool CheckIsGround() => path.curRectID <= 2 && path.ticker > 0.8f && Areas.At(curPoint, 1 << GroundLayer(Type), colliders_2d) > 0
        && Rng.Shared.Next(40) <= 2 && !CheckAround2DThing(radius) && !CheckAround3DThing(bigRadius);

    protected override void ClipEnded()
    {
        if (curAnimState == AnimState.fly_Blend)
            Play(Rng.Shared.Next(10) < 2 ? "glide" : "flap");
        else if (curAnimState == AnimState.idle_Blend && idleTime >= 0)
        {
            // Steps through the five kinds in a ring: adding 0 goes forwards (2 to 3, 5 to 1),
            // adding 3 goes backwards (2 to 1, 1 to 5). StateEnter flips the direction for each
            // idle spell.
            curIdleType = (IdelType)(((int)curIdleType + (idleSort ? 0 : 3)) % 5 + 1);
            Play(IdleClips[(int)curIdleType - 1]);
        }
        else
            ChangeAnimState(curAnimState == AnimState.fly_over ? AnimState.idle_default : curAnimState + 1);
    }
}
