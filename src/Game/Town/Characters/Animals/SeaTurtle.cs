/// <summary>One of a pair that look opposite ways. Only one is shown; where it can't go on, its twin takes its place.</summary>
public sealed class SeaTurtle : Crab
{
    /// <summary>
    /// The order matters, as AgainFindPath favours the directions that come first.
    /// </summary>
    static readonly float[] TurtleFan = [-5, 0, 5, 10, 15, 20, 25, 30];

    SeaTurtle SeaTurtleElse;

    protected override float[] Fan => TurtleFan;
    protected override float RayOriginOffset => 0.28f;

    public override void Init(PolygonArea[] colliders, int number)
    {
        // Drawn once for both, so that the size doesn't jump by chance when the twins change
        // places.
        float scalRandom = Between(1, 1.2f);
        InitScalPostion(colliders[0], number, scalRandom);
        LookAhead();
        // The twin is made once and used again at later calls. Without a row or an animal for it,
        // this one goes on alone.
        if ((SeaTurtleElse ??= MakeTwin()) is not { } twin)
            return;
        twin.ResetData();
        twin.LookAhead();
        // InitScalPostion isn't run for the twin here, so it gets the ground and its scale by
        // hand.
        twin.areaCollider = areaCollider;
        twin.Transform.LocalScale = new(twin.curIAnimalData.scal * scalRandom);
    }

    void LookAhead() => Face(new(moveDir = curIAnimalData.id == 1 ? 1 : -1, 0));

    SeaTurtle MakeTwin()
    {
        int id = curIAnimalData.id == 1 ? 2 : 1;
        if (StoryDataManager.Instance.animalList.list.Find(row => row.animalType == Type && row.id == id) is not { } row
            || AnimalMrg.Instance.CretateAnimal(new() { id = id, animalType = Type, createCount = 1, scal = row.scal }) is not SeaTurtle twin)
            return null;
        (twin.isCanInit, twin.SeaTurtleElse) = (false, this);
        twin.GameObject.Name += "_else";
        return twin;
    }

    protected override string NextIdleClip() => "idle";
    protected override void NegativeDirectionFind(bool autoFindPath) => ResetDir();

    void ResetDir()
    {
        // The twin starts from this one's curPoint, so it is placed before ResetData is called
        // here.
        SeaTurtleElse?.Begin(curPoint, AnimState.fly_Blend);
        ResetData();
    }

    /// <summary>It hides in its shell while somebody is near.</summary>
    protected override void ToCheckAround3DThing()
    {
        // Neither a tap nor the end of a clip leads out of fly_over, so it stays withdrawn until a
        // check finds nobody within 0.6.
        if (CheckAround3DThing(0.6f))
            ChangeAnimState(AnimState.fly_over);
        else if (curAnimState == AnimState.fly_over)
            ChangeAnimState(AnimState.idle_Blend);
    }
}
