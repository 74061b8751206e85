/// <summary>
/// Names the guide to mark as finished, by FileName, not id.
/// </summary>
public sealed class SaveGuideData
{
    public string GuideName = "";
}
