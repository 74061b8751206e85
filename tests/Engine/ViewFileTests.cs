/*
 * Checks the game's real view files: the checker must find no fault in them, they can be loaded as
 * assets, and the gallery works by method calls and by touch. The gallery tests open the view on a
 * stage, run a few frames and look at the picture or the page's children.
 */
namespace Tests;

public class ViewFileTests : World
{
    public ViewFileTests() => Content.Texts();

    [Fact]
    public void All_views_name_only_what_exists_and_leave_no_field_empty()
    {
        ViewChecker.Rules.Add(ViewRules.FullScenesFillTheStage);
        var faults = ViewChecker.CheckAll();
        // The rules are shared, so they are emptied before the assertion, which could leave the
        // method.
        ViewChecker.Rules.Clear();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Views_are_assets_and_can_be_read_ahead()
    {
        GameObject template = null;
        Assets.LoadAsync<GameObject>("galleryview", read => template = read);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // The finished template is handed over while the game ticks, so waiting without ticks
            // could last until the timeout.
            Frame.Tick();
            return template is not null;
        }, 5000));
        // Both ways lead to one template, whatever the case of the name's letters.
        Assert.Same(template, Views.Template("GalleryView"));
        Assert.Equal("GalleryView(Clone)", EngineObject.Instantiate(template).Name);
    }

    [Fact]
    public void The_gallery_turns_its_pages()
    {
        var view = GalleryStage.Open("GalleryView").GetComponent<GalleryView>();
        var seen = new HashSet<string>();
        foreach (var _ in view.pages)
        {
            Frame.Run(0.1);
            seen.Add(Convert.ToHexString(System.Security.Cryptography.SHA1.HashData(Stage.Capture().ToPng())));
            view.OnClickTurn(1);
        }
        // Equal pictures fall together in the set, so the counts match only if each page looks
        // different.
        Assert.Equal(view.pages.Count, seen.Count);
    }

    [Fact]
    public void The_gallery_can_be_used_by_hand()
    {
        var gallery = GalleryStage.Open("GalleryView").Transform;
        Frame.Run(0.1);
        var page = gallery.GetComponent<GalleryView>().Page;
        var first = page.GetChild(0);
        var next = gallery.GetComponentInParent<Canvas>().Camera.WorldToScreen(gallery.Find("Next").Position);
        // Keeps the touch at least five pixels inside the right edge, in case the button's centre
        // lies beyond it.
        Input.Press(new(MathF.Min(next.X, Screen.Width - 5), next.Y));
        Input.Release(new(MathF.Min(next.X, Screen.Width - 5), next.Y));
        Frame.Run(0.2);
        Assert.False(first.Exists());
        Assert.Equal(1, page.ChildCount);
    }
}
