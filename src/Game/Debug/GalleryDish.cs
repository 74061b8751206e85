/// <summary>A dish, as a cell for lists and pagers.</summary>
public sealed class GalleryDish : Component, IListItem<string, GalleryPagers>
{
    public Image Icon;
    public Text Title;

    public string data { get; set; }
    public GalleryPagers parentLogic { get; set; }

    public void Init()
    {
        Icon.Sprite = Assets.Load<Sprite>(data);
        Title.Value = char.ToUpperInvariant(data[0]) + data[1..].Replace('-', ' ');
    }
}
