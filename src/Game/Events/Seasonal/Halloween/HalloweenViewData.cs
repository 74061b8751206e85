public sealed class HalloweenViewData
{
    public const int ByPlayer = 2;
    public const int AfterLevels = 100, AfterLastReward = 300;

    /// <summary><see cref="ByPlayer"/>, or what a pop-up says.</summary>
    public int state;
    public int showType;
}
