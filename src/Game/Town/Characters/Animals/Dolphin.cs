/// <summary>Swims to and fro along the coast, and jumps now and then or when it is tapped.</summary>
public sealed class Dolphin : Animal
{
    const float SplashAfter = 1.8f, Slope = 19;
    /// <summary>The two ends of the lane near the shore, and of the one out at sea.</summary>
    static readonly (Vector2 From, Vector2 To) NearLane = (new(0, 8.5f), new(30, -2)), FarLane = (new(-1, 6.5f), new(13, -1));

    public GameObject Splash;
    /// <summary>What is seen while it swims; it lies along the lane.</summary>
    public Transform Fin;

    readonly CurvePath path = new();
    (Vector2 From, Vector2 To) lane;
    bool isDown;
    float restTime;
    float flyBeginTime;
    int flyBeginCount;

    public override void Init(PolygonArea[] colliders, int number)
    {
        if (IsInland)
            return;
        path.duration = isDown ? 130 : 100;
        isDown = number < 2;
        lane = isDown ? NearLane : FarLane;
        SetOff();
        // Some way apart, and in sight of the beach.
        Begin(path.Advance(path.duration * (0.22f + 0.12f * number)), AnimState.fly_Blend);
        restTime = Between(0.5f, 2);
    }

    void SetOff()
    {
        path.Set(lane.From, (lane.From + lane.To) / 2, lane.To);
        Face(lane.To - lane.From);
        Fin.LocalEulerAngles = new(0, 0, lane.To.X > lane.From.X ? Slope : -Slope);
    }

    public override void OnClick() => ChangeAnimState(AnimState.fly_begin);

    protected override void StateEnter()
    {
        if (curAnimState == AnimState.fly_begin)
        {
            (flyBeginCount, flyBeginTime) = (0, 0);
            Splash.SetSelfActive(false);
        }
        Play(curAnimState switch { AnimState.fly_begin => "jump", AnimState.fly_over => "surface", _ => "swim" });
    }

    protected override void StateUpdate(float dt)
    {
        if (curAnimState == AnimState.fly_begin)
        {
            Splash.SetSelfActive((flyBeginTime += dt) >= SplashAfter);
            return;
        }
        if ((restTime -= dt) > 0)
            return;
        MoveTo(path.Advance(curAnimState == AnimState.fly_over ? dt / 1.5f : dt));
        if (path.IsAtEnd)
        {
            (lane, restTime) = ((lane.To, lane.From), Between(2, 4));
            SetOff();
        }
        if (++flyBeginCount % 10 == 0 && Rng.Shared.Next(80) == 30)
            ChangeAnimState(AnimState.fly_begin);
    }

    protected override void ClipEnded() => ChangeAnimState(curAnimState == AnimState.fly_begin ? AnimState.fly_over : AnimState.fly_Blend);
}
