/// <summary>Which of several ways of doing things this player gets.</summary>
public sealed class ABTestManager : QTK.Singleton<ABTestManager>
{
    ABTestManager() { }

    public int GetActivityTag() => 3;
}
