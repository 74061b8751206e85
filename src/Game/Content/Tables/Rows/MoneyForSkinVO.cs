/// <summary>Looks that are offered together.</summary>
public sealed class MoneyForSkinVO
{
    public int id;
    public string reward = "";
    [RowOf("Task")] public int task;
}
