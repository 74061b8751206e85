/// <summary>Scuttles over its stretch of the beach in straight lines, and turns away from its edge, from things, animals and people.</summary>
public class Crab : Animal, IAreaEnter, IAreaExit
{
    const int ThingLayer = 8;
    static readonly float[] CrabFan = [-5, -10, -15, -20, -25, -30, -35, -40, -45];

    protected PolygonArea areaCollider;
    /// <summary>
    /// Crab.Init draws a faster one; SeaTurtle.Init doesn't, and keeps this value.
    /// </summary>
    protected float speed = 0.1f;
    /// <summary>1 along the directions of its fan, -1 against them.</summary>
    protected int moveDir = 1;

    readonly List<float> rotationUseList = [];
    Vector2 targetDir;
    float rotation;
    float checkTime_3d;
    /// <summary>
    /// Searches without a result since the last success. It lets a search turn round once and then
    /// give up, which ends the recursion through NegativeDirectionFind.
    /// </summary>
    int againFindCount;
    /// <summary>
    /// Set by each search that succeeds. While it holds, somebody who stays near doesn't cause a
    /// new search at every check.
    /// </summary>
    bool isFindPath_into3d;

    /// <summary>The directions that it can take, in degrees.</summary>
    protected virtual float[] Fan => CrabFan;
    protected virtual float RayOriginOffset => 0.2f;

    public override void Init(PolygonArea[] colliders, int number)
    {
        (moveDir, speed) = (Toss() ? 1 : -1, Between(0.2f, 0.3f));
        InitScalPostion(colliders[0], number, Between(0.7f, 1.1f));
    }

    /// <summary>On every other corner of its ground, a step inside.</summary>
    protected void InitScalPostion(PolygonArea ground, int number, float scalRandom)
    {
        areaCollider = ground;
        Transform.LocalScale = new(curIAnimalData.scal * scalRandom);
        // With 8 corners, numbers 0 to 3 take corners 0, 2, 4 and 6, and number 4 is back at 0.
        // The step inside is 15% of the way to the centre.
        Begin(Vector2.Lerp(ground.Outline[number * 2 % ground.Outline.Count], ground.Bounds.Center, 0.15f), AnimState.idle_default);
    }

    public override void FerUpdate(float dt)
    {
        base.FerUpdate(dt);
        if (!startPlayAnim || (checkTime_3d += dt) <= 0.2f)
            return;
        // The look-round runs about five times a second, not on each frame. It comes before the
        // test for straying because it can change both state and direction.
        checkTime_3d = 0;
        ToCheckAround3DThing();
        // Dodging something at the edge can lead it away from its ground.
        if (startPlayAnim && curAnimState == AnimState.fly_Blend && areaCollider.Exists() && !areaCollider.Contains(curPoint)
            && float.IsInfinity(areaCollider.Meet(curPoint, targetDir)))
            AgainFindPath(true);
    }

    public override void OnClick()
    {
        if (curAnimState is AnimState.fly_Blend or AnimState.idle_Blend)
            ChangeAnimState(curAnimState == AnimState.fly_Blend ? AnimState.idle_Blend : AnimState.fly_Blend);
    }

    protected override void StateEnter()
    {
        // Entering fly_Blend also picks a direction, and if there is none, AgainFindPath goes on
        // to idle_Blend from within this call.
        Play(curAnimState switch { AnimState.fly_Blend => "walk", AnimState.fly_over => "withdraw", _ => "idle" });
        if (curAnimState == AnimState.idle_Blend)
            idleTime = Between(6, 10);
        else if (curAnimState == AnimState.fly_Blend)
            AgainFindPath(true);
    }

    protected override void StateUpdate(float dt)
    {
        idleTime -= dt;
        if (curAnimState == AnimState.fly_Blend)
            MoveTo(curPoint + targetDir * speed * dt);
    }

    protected override void ClipEnded()
    {
        if (curAnimState == AnimState.idle_default)
            ChangeAnimState(AnimState.idle_Blend);
        else if (curAnimState == AnimState.idle_Blend && idleTime < 0)
            ChangeAnimState(AnimState.fly_Blend);
        else if (curAnimState == AnimState.idle_Blend)
            Play(NextIdleClip());
    }

    protected virtual string NextIdleClip() => Toss() ? "idle" : "wave";

    /// <param name="autoFindPath">Towards its ground; otherwise past whatever is in the way.</param>
    protected void AgainFindPath(bool autoFindPath)
    {
        // If the whole fan is blocked, the first call counts 1 and turns round; the second counts
        // 2, finds nothing either, sets the count back to 0 and rests.
        againFindCount++;
        rotationUseList.Clear();
        foreach (float angle in Fan)
            if (IsFree(angle, autoFindPath))
                rotationUseList.Add(angle);
        if (rotationUseList.Count > 0)
        {
            // Drawn twice, which favours the first directions of the fan.
            rotation = rotationUseList[Rng.Shared.Next(Rng.Shared.Next(rotationUseList.Count))];
            (targetDir, againFindCount, isFindPath_into3d) = (Direction(rotation), 0, true);
        }
        else if (againFindCount <= 1)
            NegativeDirectionFind(autoFindPath);
        else
        {
            Log.I($"Animal....寻找次数太多 不再寻找....{GameObject} (no free place was found: stays here)");
            againFindCount = 0;
            ChangeAnimState(AnimState.idle_Blend);
        }
    }

    Vector2 Direction(float angle) => new Vector2(MathF.Cos(float.DegreesToRadians(angle)), MathF.Sin(float.DegreesToRadians(angle))) * moveDir;

    bool IsFree(float angle, bool towardsGround)
    {
        var direction = Direction(angle);
        // Towards the ground, its outline must be met within 10 units; a miss is infinite and so
        // fails. Otherwise half a unit ahead must be clear, and the angle must differ from the
        // last by 10 or more: after -20, -15 and -25 are out, -10 and -30 are in.
        var origin = curPoint + direction * RayOriginOffset;
        return towardsGround
            ? areaCollider.Exists() && areaCollider.Meet(origin, direction) <= 10
            : MathF.Abs(angle - rotation) >= 10 && Areas.AlongLine(origin, direction, 0.5f, 1 << ThingLayer | 1 << BodyLayer, colliders_2d) == 0;
    }

    protected virtual void NegativeDirectionFind(bool autoFindPath)
    {
        // Direction reads moveDir, so it must be turned before the new search.
        moveDir = -moveDir;
        AgainFindPath(autoFindPath);
    }

    public void OnAreaEnter(Area other)
    {
        bool isAnimal = other.GameObject.Layer == BodyLayer && other.Name != flyName;
        if (!startPlayAnim || !IsShown || !isAnimal && other.GameObject.Layer != ThingLayer)
            return;
        // Entering fly_Blend picks a way towards the ground without looking for obstacles. The
        // search below must come after it, to replace that with a way past the animal.
        if (isAnimal && curAnimState == AnimState.idle_Blend)
            ChangeAnimState(AnimState.fly_Blend);
        AgainFindPath(false);
    }

    public void OnAreaExit(Area other)
    {
        if (!startPlayAnim || !IsShown || other != areaCollider)
            return;
        // Draws of 4 to 9 rest, so it stops at the edge 6 times in 10 and otherwise heads back.
        if (Rng.Shared.Next(10) > 3)
            ChangeAnimState(AnimState.idle_Blend);
        else
            AgainFindPath(true);
    }

    protected virtual void ToCheckAround3DThing()
    {
        if (!CheckAround3DThing(1.3f))
        {
            isFindPath_into3d = false;
            return;
        }
        // Setting off first gives the test below a fresh targetDir.
        if (curAnimState == AnimState.idle_Blend)
            ChangeAnimState(AnimState.fly_Blend);
        // Below 0 means that it walks towards whoever is near: at 0 with somebody at 1, the
        // difference is -1, and against a direction of 1 the product is -1. colliders_3d[0] is
        // read only after CheckAround3DThing has found somebody.
        if (Vector2.Dot(curPoint - colliders_3d[0].Transform.Position.AsVector2(), targetDir) < 0)
            (isFindPath_into3d, moveDir) = (false, -moveDir);
        if (!isFindPath_into3d)
            AgainFindPath(true);
    }
}
