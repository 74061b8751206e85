/// <summary>Pagers and grids to be turned by hand.</summary>
public sealed class GalleryPagers : Component
{
    /// <summary>
    /// The three lists start empty and must be filled from outside before OnStart, which hands them
    /// over once.
    /// </summary>
    public List<string> dishes = [];
    public List<string> offers = [];
    public List<string> larder = [];

    public FlipPageListView Dishes;
    public NestPageListView Offers;
    public ListView Orders;
    public CircularListView Larder;
    public Text PageNumber;

    protected override void OnStart()
    {
        // The page number is shown just as the callback gets it, while the total is counted anew
        // at each click.
        Dishes.SetOnClickCallBack(page => PageNumber.Value = $"{page} of {dishes.Count}");
        Dishes.UpdateList(dishes, this);
        Offers.UpdateList(offers, this);
        // GetRange throws when larder has fewer than eight entries. Orders gets a copy of the
        // first eight, whereas Larder gets the list itself.
        Orders.UpdateList(larder.GetRange(0, 8), this);
        Larder.UpdateList(larder, this);
    }

    public void OnClickTurn(bool isLeft) => Dishes.FlipPageLeftRight(isLeft);
}
