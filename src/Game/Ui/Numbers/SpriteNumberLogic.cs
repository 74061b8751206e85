using QTK;

/// <summary>A number in the world: the time that is left over a building site, a combo.</summary>
[PrefabPath("Prefab/SpriteNumber/SpriteNumber")]
public sealed class SpriteNumberLogic : PictureNumber<SpriteRenderer>
{
    /// <summary>What is fading keeps its own time.</summary>
    const string Untouched = "play_tengman";

    /// <summary>Between two digits, in world units.</summary>
    public float space;
    [NotCopied] public string numberString = "";

    protected override (string Template, float Blank) Kind => ("Prefab/SpriteNumber/FontSpriteNum", 0.05f);
    protected override float Gap => space;

    /// <summary>Shows a text about the middle of its place. The same text again changes nothing.</summary>
    public void setString(string text, Color color)
    {
        if (text == numberString)
            return;
        numberString = text;
        LayOut(text, color);
        Shift(-width / 2);
    }

    public void setNum(int number, Color color) => setString(TextOf(number), color);

    public void setMaterial(Material material)
    {
        foreach (var digit in numRenderList)
            digit.Material = material;
    }

    public void setSortingLayerAndOrder(string layerName, int order)
    {
        foreach (var digit in numRenderList)
            (digit.SortingLayer, digit.SortingOrder) = (layerName, order);
    }

    /// <summary>The opacity of every picture on an object and below it.</summary>
    public void setAlpha(Transform root, float alpha)
    {
        if (root.GetComponent<SpriteRenderer>() is { } picture)
            picture.Color = picture.Color.WithAlpha(alpha);
        foreach (var child in root)
            setAlpha(child, alpha);
    }

    /// <summary>Fades out every picture on an object and below it.</summary>
    public void fadeOut(Transform root, float duration)
    {
        foreach (var child in root)
            if (!child.Name.Contains(Untouched, StringComparison.Ordinal))
                fadeOut(child, duration);
        root.GetComponent<SpriteRenderer>()?.FadeTo(0, duration);
    }

    public void playFadeOut(float duration) => fadeOut(Transform, duration);

    protected override float Draw(SpriteRenderer digit, string spriteName)
        => SetSpriteRenderSprite(digit, spriteName, AtlasPath.font_num_atlas, true) is { } sprite ? sprite.Size.X / sprite.PixelsPerUnit : 0;

    protected override void Paint(SpriteRenderer digit, Color color) => digit.Color = color;

    protected override void Place(SpriteRenderer digit, float x, int index)
        => digit.Transform.LocalPosition = new(x, 0, Transform.LocalPosition.Z);
}
