namespace QTK;

/// <summary>Holds the one instance of a class that already derives from something else.</summary>
public static class SingletonProperty<T> where T : class, ISingleton
{
    static readonly Lock mLock = new();
    static T mInstance;

    static SingletonProperty() => Frame.Resetting += Dispose;

    public static T Instance
    {
        get
        {
            lock (mLock)
                return mInstance ??= SingletonCreator.CreateSingleton<T>();
        }
    }

    public static void Dispose() => mInstance = null;
}
