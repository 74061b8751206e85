/// <summary>Everything that screens are made of, page by page, to be looked at and tried by hand.</summary>
public sealed class GalleryView : Component
{
    /// <summary>The views that are its pages, in order.</summary>
    public List<string> pages;
    public Transform Page;

    GameObject shown;
    int at;

    protected override void OnStart() => Show(0);

    protected override void OnFrame()
    {
        if (Input.KeyDown(Key.Right))
            OnClickTurn(1);
        if (Input.KeyDown(Key.Left))
            OnClickTurn(-1);
    }

    public void OnClickTurn(int by) => Show((at + by + pages.Count) % pages.Count);

    public void Show(int page)
    {
        if (shown.Exists())
            EngineObject.Destroy(shown);
        at = page;
        shown = Views.Create(pages[page], Page);
    }
}
