/// <summary>What is stored of a guest or a member of the staff.</summary>
public sealed class NpcVO : QTK.BaseVO
{
    public float GoldAward;
    public float ProsperityAward;
}
