/*
 * Gives engine objects chainable calls for copying, naming, destroying and keeping them across
 * scenes. Destroying here concerns the very object passed in: for a component that is the
 * component, whereas DestroyGameObj in GameObjectExtension takes its whole GameObject. The
 * Gracefully variants meet in DestroySelfAfterDelayGracefully, which asks Exists before it goes on
 * to the plain call.
 */
namespace QTK;

/// <summary>For anything that can be copied and destroyed.</summary>
public static class ObjectExtension
{
    public static T Instantiate<T>(this T selfObj) where T : EngineObject => EngineObject.Instantiate(selfObj);

    public static void DestroySelf<T>(this T selfObj) where T : EngineObject => EngineObject.Destroy(selfObj);

    /// <summary>Minds neither null nor what is gone already.</summary>
    public static T DestroySelfGracefully<T>(this T selfObj) where T : EngineObject => selfObj.DestroySelfAfterDelayGracefully(0);

    /// <summary>
    /// Hands the object back although its end is already set, so the reference should not be kept
    /// beyond the delay.
    /// </summary>
    public static T DestroySelfAfterDelay<T>(this T selfObj, float afterDelay) where T : EngineObject
    {
        EngineObject.Destroy(selfObj, afterDelay);
        return selfObj;
    }

    public static T DestroySelfAfterDelayGracefully<T>(this T selfObj, float delay) where T : EngineObject
        => selfObj.Exists() ? selfObj.DestroySelfAfterDelay(delay) : selfObj;

    public static GameObject DontDestroyOnLoad(this GameObject selfObj)
    {
        EngineObject.KeepAcrossScenes(selfObj);
        return selfObj;
    }

    /// <summary>
    /// Keeps the whole GameObject, since a component can't outlive the object it sits on.
    /// </summary>
    public static T DontDestroyOnLoad<T>(this T selfObj) where T : Component
    {
        EngineObject.KeepAcrossScenes(selfObj.GameObject);
        return selfObj;
    }

    public static T Name<T>(this T selfObj, string name) where T : EngineObject
    {
        selfObj.Name = name;
        return selfObj;
    }

    /// <summary>
    /// A null function is skipped and the object is returned all the same, so the chain goes on.
    /// </summary>
    public static T ApplySelfTo<T>(this T selfObj, Action<T> toFunction) where T : EngineObject
    {
        toFunction.InvokeGracefully(selfObj);
        return selfObj;
    }

    /// <summary>
    /// Gives null when the object is of another type, where a cast would throw.
    /// </summary>
    public static T As<T>(this EngineObject selfObj) where T : EngineObject => selfObj as T;

    /// <summary>
    /// The object is just passed through and is not named in the message. Log.I applies its level
    /// and leaves braces alone when there are no args.
    /// </summary>
    public static T LogInfo<T>(this T selfObj, string msgContent, params object[] args) where T : EngineObject
    {
        Log.I(msgContent, args);
        return selfObj;
    }
}
