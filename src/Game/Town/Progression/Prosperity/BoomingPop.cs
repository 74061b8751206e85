using QTK;

/// <summary>Prosperity introduces itself. It only comes when asked for, and only once.</summary>
public sealed class BoomingPop() : MainPop(MainPopId.BOOMING)
{
    public override void Open(MainPopCheckData request) => Show<BoomingNode_baiotiLogic>();
}
