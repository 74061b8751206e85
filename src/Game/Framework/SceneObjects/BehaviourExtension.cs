/*
 * Switches a component's Enabled on or off and returns the component, so that calls can be
 * chained.
 */
namespace QTK;

public static class BehaviourExtension
{
    public static T Enable<T>(this T b) where T : Component
    {
        b.Enabled = true;
        return b;
    }

    public static T Disable<T>(this T b) where T : Component
    {
        b.Enabled = false;
        return b;
    }
}
