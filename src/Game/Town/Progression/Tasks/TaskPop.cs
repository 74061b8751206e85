using QTK;

/// <summary>The results of a level ask for the tasks; they never pop up by themselves.</summary>
public sealed class TaskPop() : MainPop(MainPopId.TASK)
{
    public override void Open(MainPopCheckData request) => TaskViewLogic.Show(new() { isPlayGiftBarParticle = true }, null);
}
