namespace QTK;

/// <summary>A class with one instance, made by its own private constructor when it is first asked for.</summary>
public abstract class Singleton<T> : ISingleton where T : Singleton<T>
{
    static readonly Lock mLock = new();
    static T mInstance;

    static Singleton() => Frame.Resetting += static () => mInstance = null;

    public static T Instance
    {
        get
        {
            lock (mLock)
                return mInstance ??= SingletonCreator.CreateSingleton<T>();
        }
    }

    public virtual void OnSingletonInit() { }

    /// <summary>The next who asks gets a new one.</summary>
    public virtual void Dispose() => mInstance = null;
}
