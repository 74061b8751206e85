/// <summary>A customer and the order: kinds of ice cream, portions wanted and portions served, side by side.</summary>
public sealed class DiningCarNpcData
{
    public int nameId;
    public List<int> needList = [];
    public List<int> needNumList = [];
    public List<int> haveNumList = [];

    internal bool IsComplete => Enumerable.Range(0, needList.Count).All(item => Missing(item) == 0);

    internal bool IsSound => needList is { Count: > 0 } && needNumList?.Count == needList.Count && haveNumList?.Count == needList.Count
        && needList.TrueForAll(kind => Enum.IsDefined((IceCreamElement)kind));

    internal int Missing(int item) => Math.Max(0, needNumList[item] - haveNumList[item]);
}
