using QTK;

/// <summary>Dresses an offer in another pack's pictures.</summary>
public static class OfferArt
{
    /// <summary>Shows a sprite in its own size. One that is missing leaves the image as it is.</summary>
    public static void Dress(this BaseViewLogic view, Image image, string name) => Show(image, view.Load<Sprite>(name), name);

    public static void Dress(this MainUIButtonLogic icon, Image image, string name)
        => Show(image, icon.loader is { } loader ? loader.LoadSync<Sprite>(name) : Assets.Load<Sprite>(name), name);

    static void Show(Image image, Sprite sprite, string name)
    {
        if (sprite is null)
        {
            Logger.Error($"SetSprite... {name}");
            return;
        }
        image.Sprite = sprite;
        image.SetNativeSize();
    }
}
