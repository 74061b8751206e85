using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Anything that can be created, copied and destroyed: objects of the tree and their components.</summary>
public abstract class EngineObject
{
    /// <summary>Set once the object has been taken apart. Ask <see cref="Existence.Exists"/> instead: it also knows what is about to go.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>The object will be taken apart at the end of this tick.</summary>
    internal bool IsDoomed;

    /// <summary>While a tree is copied: the copy of this object.</summary>
    internal EngineObject Twin;

    public abstract string Name { get; set; }

    /// <summary>Copies a template or a living object with everything below it; the copy is named after it plus "(Clone)".</summary>
    /// <remarks>Without <paramref name="keepWorld"/> the copy keeps the original's local values under its new parent.</remarks>
    public static T Instantiate<T>(T original, Transform parent = null, bool keepWorld = false) where T : EngineObject
        => Copier.Copy(original, parent, keepWorld);

    /// <summary>Takes the object away: it counts as missing at once and is taken apart at the end of the tick, or after some seconds.</summary>
    public static void Destroy(EngineObject thing, float afterSeconds = 0)
    {
        if (!thing.Exists())
            return;
        if (afterSeconds > 0)
            DestroyQueue.Later(thing, afterSeconds);
        else
            DestroyQueue.Doom(thing);
    }

    /// <summary>Takes the object apart before the call returns: the next line no longer finds it.</summary>
    public static void DestroyNow(EngineObject thing)
    {
        if (thing is not null && !thing.IsDestroyed)
            DestroyQueue.TakeApart(thing);
    }

    /// <summary>Keeps an object alive when another scene replaces the present one.</summary>
    public static void KeepAcrossScenes(GameObject thing) => Scenes.Lasting.Add(thing);

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class Existence
{
    /// <summary>The one test for "is there and still alive": false for null and for whatever was destroyed. Other objects only need to be there.</summary>
    public static bool Exists([NotNullWhen(true)] this object thing)
        => thing is not null && (thing is not EngineObject o || !(o.IsDestroyed || o.IsDoomed));
}
