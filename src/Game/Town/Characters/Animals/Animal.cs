/// <summary>An animal of the town. Its object is a point on the ground; its clips lift the body from there. All are drawn looking left.</summary>
public abstract class Animal : Component
{
    /// <summary>The layer of the animals' own areas.</summary>
    public const int BodyLayer = 18;
    protected const string flyName = "fly";
    const float tan_60 = 1.732f;
    static readonly Vector3 hideVector = new(-10, -10, -10);

    /// <summary>What is mirrored when it goes right.</summary>
    public Transform Model;

    [NotCopied] public bool isCanInit = true;

    protected readonly Solid[] colliders_3d = new Solid[3];
    protected readonly Area[] colliders_2d = new Area[5];
    protected IAnimal curIAnimalData;
    /// <summary>It lives in the town that is shown, and moves.</summary>
    protected bool startPlayAnim;
    protected float idleTime;

    Animation clips;
    AnimState? lastAnimState;
    float clipLeft;

    public static bool IsInland => TownMapCtrl.Instance.GetCurTownMapID() == 1;
    public AnimalType Type => curIAnimalData.animalType;
    public AnimState curAnimState { get; private set; }
    public Vector2 curPoint { get; private set; }
    public bool IsShown => Transform.Position != hideVector;

    /// <summary>The layer of the areas in which a species may be.</summary>
    public static int GroundLayer(AnimalType type) => BodyLayer + (int)type;

    /// <summary>A point of the town on the tilted plane, on which distances are true.</summary>
    public static Vector3 PosTo3DPlane(Vector3 point) => new(point.X, point.Y, (point.Y + 17.3f) * tan_60);

    protected static float Between(float least, float most) => least + (most - least) * Rng.Shared.NextSingle();
    protected static bool Toss() => Rng.Shared.Next(2) == 0;

    public void InitBasicData(IAnimal row)
    {
        (curIAnimalData, clips) = (row, GetComponent<Animation>());
        Tools.changeLayer(Transform, TownSlotManager.TownViewLayer);
        GameObject.Layer = BodyLayer;
        Transform.LocalScale = new(row.scal);
        ResetData();
    }

    /// <summary>Puts it into the town, each time that is entered.</summary>
    /// <param name="number">Which one of its species it is.</param>
    public abstract void Init(PolygonArea[] colliders, int number);

    public virtual void OnClick() { }

    public virtual void ResetData()
    {
        startPlayAnim = false;
        Transform.Position = hideVector;
    }

    /// <summary>Takes it away for a story, and brings it back if it lives here.</summary>
    public void SetPosition(bool isPlay)
    {
        if (isPlay && startPlayAnim)
            MoveTo(curPoint);
        else
            Transform.Position = hideVector;
    }

    public virtual void FerUpdate(float dt)
    {
        if (!startPlayAnim)
            return;
        if (curAnimState == lastAnimState)
            StateUpdate(dt);
        if (curAnimState == lastAnimState && (clipLeft -= dt) <= 0)
            ClipEnded();
        if (curAnimState == lastAnimState)
            return;
        lastAnimState = curAnimState;
        StateEnter();
    }

    protected abstract void StateEnter();
    protected abstract void StateUpdate(float dt);

    /// <summary>In every frame after the clip has played through, until another one is played.</summary>
    protected abstract void ClipEnded();

    protected void ChangeAnimState(AnimState state) => curAnimState = state;

    protected void Begin(Vector2 point, AnimState state)
    {
        (startPlayAnim, curAnimState, lastAnimState) = (true, state, null);
        MoveTo(point);
    }

    /// <summary>From the pose "rest", so that a clip names only what it moves.</summary>
    protected void Play(string clip)
    {
        clips.Stop();
        clips.Sample("rest", 0);
        clips.Play(clip);
        clips.Sample(clip, 0);
        clipLeft = (float)clips[clip].Length;
    }

    protected void MoveTo(Vector2 point)
    {
        curPoint = point;
        Transform.Position = new(point, point.Y * tan_60);
    }

    protected void Face(Vector2 direction)
    {
        if (direction.X != 0)
            Model.LocalScale = new(direction.X > 0 ? -1 : 1, 1, 1);
    }

    /// <summary>Whether somebody stands near. The ground is seen at a slant, so it reaches half as far up and down.</summary>
    protected bool CheckAround3DThing(float radius)
        => Solids.InBox(Transform.Position, new(radius, radius / 2, radius / 2 * tan_60), Quaternion.Identity, ~0, colliders_3d) > 0;

    /// <summary>Whether another animal is near.</summary>
    protected bool CheckAround2DThing(float radius)
    {
        foreach (var area in colliders_2d.AsSpan(0, Areas.InCircle(curPoint, radius, 1 << BodyLayer, colliders_2d)))
            if (area.GameObject != GameObject)
                return true;
        return false;
    }
}
