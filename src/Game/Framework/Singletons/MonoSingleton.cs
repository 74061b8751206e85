namespace QTK;

/// <summary>A component with one instance: the one that stands in the scene, else one that is made when asked for and outlives scenes.</summary>
public abstract class MonoSingleton<T> : Component, ISingleton where T : MonoSingleton<T>
{
    static T mInstance;

    static MonoSingleton() => Frame.Resetting += static () => mInstance = null;

    public static T Instance => mInstance.Exists() ? mInstance : mInstance = MonoSingletonCreator.CreateMonoSingleton<T>();

    public virtual void OnSingletonInit() { }

    public virtual void Dispose()
    {
        if (!MonoSingletonCreator.IsUnitTestMode)
        {
            Destroy(GameObject);
            return;
        }
        var top = Transform;
        while (top.Parent is { } above)
            top = above;
        DestroyNow(top.GameObject);
        mInstance = null;
    }

    protected override void OnDestroy()
    {
        if (mInstance == this)
            mInstance = null;
    }
}
