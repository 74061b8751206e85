/*
 * Checks that a picture's sheet stays in memory while an object, even an inactive one, could show
 * it, and leaves once that object is destroyed, after idle time or on demand. The tests put a
 * story sprite on the stage through Show() and then look for its sheet's name in Sheets.InMemory.
 */
namespace Tests;

public sealed class SheetTests : World
{
    /// <summary>
    /// Three seconds past the idle limit, so a sheet that nothing holds is gone by then.
    /// </summary>
    const int Later = Sheets.IdleSeconds + 3;

    public SheetTests() => Content.Texts();

    static string[] InMemory => [.. Sheets.InMemory.Select(sheet => sheet.Name)];

    static string Picture => Assets.Entries.First(entry => entry is { Kind: "sprite", Atlas: "story" }).Name;

    static GameObject Show()
    {
        var view = Views.Create("ImagePrefab", QTK.ViewManager.Instance.normal.Transform);
        view.GetComponent<Image>().Sprite = Assets.Load<Sprite>(Picture);
        return view;
    }

    [Fact]
    public void A_sheet_stays_while_something_could_show_it_and_comes_back_the_same()
    {
        string sheet = Assets.EntryOf<Sprite>(Picture).Path;
        GalleryStage.Clear();
        var view = Show();
        byte[] before = Stage.Capture().ToPng();
        view.SetActive(false);
        Frame.Run(Later);
        Assert.Contains(sheet, InMemory);

        EngineObject.Destroy(view);
        Frame.Run(Later);
        Assert.DoesNotContain(sheet, InMemory);
        Show();
        // Equal PNG bytes show that the sheet read again draws the same picture.
        Assert.Equal(before, Stage.Capture().ToPng());
    }

    [Fact]
    public void Room_can_be_made_at_once_of_what_nothing_shows()
    {
        string sheet = Assets.EntryOf<Sprite>(Picture).Path;
        GalleryStage.Clear();
        var view = Show();
        // Draws the picture once while it is visible; the captured image itself isn't needed.
        Stage.Capture().Release();
        view.SetActive(false);
        Sheets.FreeUnused();
        Assert.Contains(sheet, InMemory);

        EngineObject.DestroyNow(view);
        Sheets.FreeUnused();
        Assert.DoesNotContain(sheet, InMemory);
    }

    [Fact]
    public void A_view_knows_the_sheets_of_what_it_includes()
        => Assert.Superset(Views.SheetsOf("StoryTrain"), Views.SheetsOf("LoginAnimation"));
}
