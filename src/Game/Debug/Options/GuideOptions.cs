/*
 * Debug menu entries that play a guide by its ID, make a finished one count as unfinished, and
 * open the window for writing guides. GuideID and RemoveGuideId are separate, so playing one guide
 * doesn't change which one is forgotten.
 */
using QTK;

[OptionCategory("-指引-", "Guides")]
public sealed class GuideOptions : DeveloperOptions
{
    [Option("开启ID", "Guide to play")] public int GuideID { get; set; }
    [Option("开启指引", "Play it")] public void OpenGuide() => GuideManager.Instance.OpenGuideByID(GuideID);

    [Option("重置指引", "Forget that it was finished")]
    public void ResetGuideData()
    {
        // Finished guides are recorded by file name, so the ID must first lead to the guide's
        // data; an ID without data changes nothing.
        if (GuideManager.Instance.GetGuideDataById(RemoveGuideId) is { } guide)
            GuideManager.Instance.mGuideModel.RemoveFinishGuide(guide.FileName);
    }

    [Option("重置ID", "Guide to forget")] public int RemoveGuideId { get; set; }

    /// <summary>
    /// A window that is already there is reused; one is created under the canvas only if the search
    /// finds none.
    /// </summary>
    [Option("指引窗口", "Window for writing guides")]
    public void OpenGuideDebug()
        => (GameObject.FindComponent<GuideDebug>() ?? Views.Create("GuideDebug", ViewManager.Instance.canvas.Transform).GetComponent<GuideDebug>())
            .EnableDebug(true);
}
