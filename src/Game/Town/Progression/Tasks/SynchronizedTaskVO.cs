/// <summary>The table of tasks to which the player's progress was last fitted.</summary>
public sealed class SynchronizedTaskVO
{
    public string Version = "";
    /// <summary>The tasks that the player had when the fitting began.</summary>
    public List<int> TaskId = [];
    /// <summary>False while it is under way.</summary>
    public bool Finish = true;
}
