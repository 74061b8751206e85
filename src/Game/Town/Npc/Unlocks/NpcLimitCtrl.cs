/// <summary>
/// Reads the guests' limits: "version|task,normal,special;task,normal,special#version|…", both in rising order. What is malformed is skipped.
/// </summary>
public sealed class NpcLimitCtrl
{
    public readonly List<SystemVersionData> VersionList = [];
    public readonly List<NpcLimitData> LimitList = [];

    public NpcLimitCtrl(string limitStr)
    {
        foreach (string section in limitStr.Split('#'))
            if (section.Split('|') is [var version, var limits])
                VersionList.Add(new(version, limits));
    }

    /// <returns>Null when the text has none.</returns>
    public NpcLimitData GetLimitData(string version, int lastTaskId)
    {
        LimitList.Clear();
        foreach (string entry in Holding(VersionList, section => ComparisonString(version, section.Version))?.LimitStr.Split(';') ?? [])
            if (entry.Split(',').Length == 3 && IdList.Read(entry, ',') is [var task, var normal, var special])
                LimitList.Add(new(task, special, normal));
        return Holding(LimitList, limit => lastTaskId >= limit.TaskId);
    }

    /// <summary>Whether the first version is not below the second, as far as both go.</summary>
    public static bool ComparisonString(string version1, string version2)
        => IdList.Read(version1, '.').Zip(IdList.Read(version2, '.'), static (a, b) => a.CompareTo(b)).FirstOrDefault(static order => order != 0) >= 0;

    /// <summary>The step that is reached while the next one isn't; without one, the last.</summary>
    static T Holding<T>(List<T> steps, Predicate<T> isReached) where T : class
    {
        for (int i = 0; i < steps.Count - 1; i++)
            if (isReached(steps[i]) && !isReached(steps[i + 1]))
                return steps[i];
        return steps.LastOrDefault();
    }
}
