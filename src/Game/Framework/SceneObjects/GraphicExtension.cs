/*
 * Sets a graphic's Alpha and returns the graphic, so that calls can be chained.
 */
namespace QTK;

public static class GraphicExtension
{
    public static T ColorAlpha<T>(this T g, float alpha) where T : Graphic
    {
        g.Alpha = alpha;
        return g;
    }
}
