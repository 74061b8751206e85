/*
 * Passes a fill amount on to an image as it stands and returns the image for further calls.
 */
namespace QTK;

public static class ImageExtension
{
    public static Image FillAmount(this Image image, float fillamount)
    {
        image.FillAmount = fillamount;
        return image;
    }
}
