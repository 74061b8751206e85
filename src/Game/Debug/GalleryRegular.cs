/*
 * Fills one cell of the long table. Medal or number, name, stars and dish are all worked out from
 * the row's place, so the same place shows the same guest each time its cell is filled.
 */
using QTK;

/// <summary>A guest in the long table.</summary>
[PrefabPath("GalleryRegular")]
public sealed class GalleryRegular : BaseTableItem
{
    static readonly string[] names = ["Ada", "Bruno", "Clara", "Dario", "Elsa", "Felix", "Greta", "Hugo", "Ines", "Jonas", "Kaja", "Luca", "Mira"];
    static readonly string[] dishes = ["pizza", "pie", "taco", "sushi", "cookie", "pancakes", "curry-rice"];
    static readonly string[] medals = ["1st-place-medal", "2nd-place-medal", "3rd-place-medal"];

    public Image Medal;
    public Image Dish;
    public Text Place;
    public Text Title;
    public Text Stars;

    public override void updateView(int idx, TableCellData data)
    {
        // The row must be a GalleryRow with a place of 1 or more, as place 0 would look for a
        // medal at -1.
        int place = ((GalleryRow)data).place;
        Medal.SetSelfActive(place <= medals.Length);
        Place.SetSelfActive(place > medals.Length);
        if (place <= medals.Length)
            Medal.Sprite = Load<Sprite>(medals[place - 1]);
        Place.Value = place.ToString();
        // 7 and the 13 names share no factor, so thirteen places in a row show thirteen different
        // names: place 1 gives index 7, Hugo, and place 2 gives 14 % 13 = 1, Bruno.
        Title.Value = names[place * 7 % names.Length];
        // Two stars fewer for each place, so the order of places is also the order of stars: place
        // 1 has 24998.
        Stars.Value = (25000 - place * 2).ToString();
        Dish.Sprite = Load<Sprite>(dishes[place * 5 % dishes.Length]);
    }
}
