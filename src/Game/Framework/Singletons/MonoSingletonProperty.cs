namespace QTK;

/// <summary>Holds the one instance of a component that already derives from something else.</summary>
public static class MonoSingletonProperty<T> where T : Component, ISingleton
{
    static T mInstance;

    static MonoSingletonProperty() => Frame.Resetting += static () => mInstance = null;

    public static T Instance => mInstance.Exists() ? mInstance : mInstance = MonoSingletonCreator.CreateMonoSingleton<T>();

    public static void Dispose()
    {
        if (MonoSingletonCreator.IsUnitTestMode)
            EngineObject.DestroyNow(mInstance?.GameObject);
        else
            EngineObject.Destroy(mInstance?.GameObject);
        mInstance = null;
    }
}
