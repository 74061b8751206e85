/*
 * Offers chainable calls on scene objects and their components: most hand back what they were
 * given. A call on a component acts on the whole GameObject that carries it, not on the component
 * alone. The variants ending in Gracefully first ask Exists and do nothing when the object is
 * gone; the plain ones expect a living object.
 */
namespace QTK;

/// <summary>Shows, hides, finds and takes away.</summary>
public static class GameObjectExtension
{
    public static GameObject Show(this GameObject obj)
    {
        obj.SetActive(true);
        return obj;
    }

    /// <summary>
    /// Activates the component's GameObject, and with it the other components there; the
    /// component's own Enabled is left as it is.
    /// </summary>
    public static T Show<T>(this T selfComponent) where T : Component
    {
        selfComponent.GameObject.SetActive(true);
        return selfComponent;
    }

    public static GameObject Hide(this GameObject obj)
    {
        obj.SetActive(false);
        return obj;
    }

    public static T Hide<T>(this T selfComponent) where T : Component
    {
        selfComponent.GameObject.SetActive(false);
        return selfComponent;
    }

    /// <param name="child">Everything below as well.</param>
    public static GameObject Layer(this GameObject obj, int layer, bool child = false)
    {
        obj.Layer = layer;
        // Calls itself with child set to true, so the layer reaches all depths and not just the
        // direct children. The foreach goes over the Transform's children.
        if (child)
            foreach (var below in obj.Transform)
                below.GameObject.Layer(layer, true);
        return obj;
    }

    /// <summary>
    /// Changes this object alone, not those below it. An unknown name leaves the layer as it was
    /// and logs a warning.
    /// </summary>
    public static GameObject Layer(this GameObject obj, string layerName)
    {
        // A negative number stands for a name without a layer; 0 is accepted as a layer like the
        // others.
        if (Layers.Number(layerName) is >= 0 and var layer)
            obj.Layer = layer;
        else
            Log.W($"[Layer] there is no layer '{layerName}' for {obj.Name}");
        return obj;
    }

    /// <summary>
    /// Has no child switch: objects below keep their layers. For a whole branch, call Layer on the
    /// GameObject with child set to true.
    /// </summary>
    public static T Layer<T>(this T selfComponent, int layer) where T : Component
    {
        selfComponent.GameObject.Layer = layer;
        return selfComponent;
    }

    public static T Layer<T>(this T selfComponent, string layerName) where T : Component
    {
        selfComponent.GameObject.Layer(layerName);
        return selfComponent;
    }

    public static T GetOrAddComponent<T>(this GameObject obj) where T : Component, new() => obj.GetOrAdd<T>();
    /// <summary>
    /// Adds a component only when GetComponent gives null, so a second call with the same type
    /// normally returns the first one's component.
    /// </summary>
    public static Component GetOrAddComponent(this GameObject obj, Type type) => obj.GetComponent(type) ?? obj.AddComponent(type);

    /// <summary>An active object by name, or what lies at a path below one.</summary>
    public static GameObject Find(string name) => GameObject.Find(name) is { } found && found.Exists() ? found : null;

    /// <summary>
    /// Takes the GameObject with everything on it. To remove just the component, use DestroySelf
    /// from ObjectExtension.
    /// </summary>
    public static void DestroyGameObj<T>(this T selfComponent) where T : Component => EngineObject.Destroy(selfComponent.GameObject);

    public static void DestroyGameObjGracefully<T>(this T selfComponent) where T : Component
    {
        if (selfComponent.Exists())
            EngineObject.Destroy(selfComponent.GameObject);
    }

    /// <summary>
    /// Returns at once with the component, which goes later together with its GameObject; a caller
    /// that keeps it must expect that.
    /// </summary>
    public static T DestroyGameObjAfterDelay<T>(this T selfComponent, float delay) where T : Component
    {
        EngineObject.Destroy(selfComponent.GameObject, delay);
        return selfComponent;
    }

    /// <summary>
    /// Exists is asked now, not when the delay is over. What is gone already comes back as it was
    /// passed in.
    /// </summary>
    public static T DestroyGameObjAfterDelayGracefully<T>(this T selfComponent, float delay) where T : Component
        => selfComponent.Exists() ? selfComponent.DestroyGameObjAfterDelay(delay) : selfComponent;
}
