using System.Reflection;

namespace QTK;

public static class MonoSingletonCreator
{
    /// <summary>Singletons that are disposed of go at once, not at the end of the frame.</summary>
    public static bool IsUnitTestMode;

    static MonoSingletonCreator() => Frame.Resetting += static () => IsUnitTestMode = false;

    public static T CreateMonoSingleton<T>() where T : Component, ISingleton
    {
        var instance = GameObject.FindComponent<T>() ?? (T)MakeHolder(typeof(T)).AddComponent(typeof(T));
        instance.OnSingletonInit();
        return instance;
    }

    static GameObject MakeHolder(Type type)
    {
        if (type.GetCustomAttribute<MonoSingletonPath>() is { PathInHierarchy.Length: > 0 } place)
            return Walk(place.PathInHierarchy);
        var holder = new GameObject(type.Name);
        EngineObject.KeepAcrossScenes(holder);
        return holder;
    }

    /// <summary>Follows a path and makes what is missing. Only a top object made here outlives scenes.</summary>
    static GameObject Walk(string path)
    {
        GameObject at = null;
        foreach (string name in path.Split('/'))
        {
            var next = at is null ? GameObject.Find(name) : at.Transform.Find(name)?.GameObject;
            if (next is null)
            {
                next = new GameObject(name);
                if (at is null)
                    EngineObject.KeepAcrossScenes(next);
                else
                    next.Transform.SetParent(at.Transform, false);
            }
            at = next;
        }
        return at;
    }
}
