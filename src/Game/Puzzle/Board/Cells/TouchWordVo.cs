/// <summary>A word that was swiped on the wheel.</summary>
public sealed class TouchWordVo(List<int> touchList, string word, Image preview)
{
    /// <summary>The wheel letters' indices in the order of the stroke.</summary>
    public readonly List<int> TouchList = touchList;
    public readonly string Word = word;
    public readonly Image Preview = preview;
}
