/// <summary>How many guests may be about from a task on.</summary>
public sealed record NpcLimitData(int TaskId, int SpecialLimit, int NormalLimit);
