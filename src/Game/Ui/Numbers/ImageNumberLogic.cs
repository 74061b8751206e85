/*
 * Shows a text as a row of UI images. setString lets the inherited LayOut call Draw, Paint and
 * Place for each character that has a picture, then shifts the finished row to align it.
 */
using QTK;

/// <summary>A number of pictures in the interface.</summary>
[PrefabPath("Prefab/SpriteNumber/ImageNumber")]
public sealed class ImageNumberLogic : PictureNumber<Image>
{
    public float spaceX;
    /// <summary>How much higher than the one before it each character stands.</summary>
    public float spaceY;
    public ImageNumberAlign align;

    protected override (string Template, float Blank) Kind => ("Prefab/SpriteNumber/FontImageNumber", 5);
    protected override float Gap => spaceX;

    public void setString(string text, Color color, ImageNumberAlign align = ImageNumberAlign.ALIGN_CENTER)
    {
        this.align = align;
        LayOut(text, color);
        // Needs the width LayOut has just summed: at 60, centre shifts by -30, left by -60, right
        // by 0.
        Shift(align switch
        {
            ImageNumberAlign.ALIGN_CENTER => -width / 2,
            ImageNumberAlign.ALIGN_LEFT => -width,
            _ => 0,
        });
    }

    public void setNum(int number, Color color, ImageNumberAlign align = ImageNumberAlign.ALIGN_CENTER) => setString(TextOf(number), color, align);

    /// <summary>
    /// Reaches only the digits shown now, not ones a later text adds.
    /// </summary>
    public void setMaterial(Material material)
    {
        foreach (var digit in numRenderList)
            digit.Material = material;
    }

    protected override float Draw(Image digit, string spriteName) => SetImageSprite(digit, spriteName, AtlasPath.font_num_atlas, true)?.Size.X ?? 0;
    protected override void Paint(Image digit, Color color) => digit.Color = color;
    /// <summary>
    /// The index counts characters of the text, so a blank also adds a step of spaceY.
    /// </summary>
    protected override void Place(Image digit, float x, int index) => digit.Transform.LocalPosition = new(x, spaceY * index, 0);
}
