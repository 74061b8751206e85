/// <summary>Stars or energy that leave the top bar to pay for something.</summary>
public sealed class StarFlyData
{
    public enum FlyType { Type_Star, Type_Power }

    public FlyType flyType;
    public int StarNum = 1;
    public float Scale = 1;
    /// <summary>Where all of them land, in the world.</summary>
    public Vector3 EndPos;
    /// <summary>Called at every landing; true for the last one.</summary>
    public Action<bool> OnCompleteCallback;
    public Action OnOneCompleteCallback;
    /// <summary>What flies. Without it nothing does.</summary>
    public GameObject effect_task_star_tuowei_1;
}
