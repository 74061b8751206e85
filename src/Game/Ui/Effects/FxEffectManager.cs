/*
 * Keeps one list of waiting effects and one template per effect name. PreLoadFx loads the template
 * and fills the list, and has to come before a name is first played. The two play methods take an
 * effect out of its list through Take and hand it to its ParticlePlayHelper, which carries
 * ReCacheItem as OnPlayOver, the way back into the list. An effect that is out is in no list, so
 * clearing a kind leaves it alone.
 */
using QTK;

/// <summary>Effects that wait in pools by name, are shown for a while, and come back.</summary>
public sealed class FxEffectManager
{
    static FxEffectManager m_Instance = new();

    readonly Dictionary<string, GameObject> m_FxPoolTab = [];
    readonly Dictionary<string, List<ParticlePlayHelper>> m_FxEffectTab = [];
    GameObject m_FxParent;
    ResLoader m_loader;

    /// <summary>
    /// A reset swaps in an instance with empty pools, so effects must be made ready again and a
    /// kept reference would go on using the old pools.
    /// </summary>
    static FxEffectManager() => Frame.Resetting += static () => m_Instance = new();

    public static FxEffectManager Instance => m_Instance;

    /// <summary>Makes sure that some objects of an effect wait. Only effects that were made ready once can be played.</summary>
    public void PreLoadFx(ResLoader loader, string name, int count, FxEffectType type)
    {
        if (count < 1)
            return;
        // Falling short adds the full count, not the difference: with 2 waiting and a count of 3,
        // 5 wait afterwards.
        if (m_FxEffectTab.TryGetValue(name, out var waiting) && waiting.Count >= count)
            return;
        m_FxEffectTab.TryAdd(name, []);
        m_loader = loader;
        if (loader.LoadSync<GameObject>(name) is not { } template)
        {
            Log.I("CreateFxItem null:" + name);
            return;
        }
        for (int i = 0; i < count; i++)
            CreateFxItem(name, template, type);
    }

    public void CreateFxItem(string name, GameObject fxObj, FxEffectType type)
    {
        fxObj ??= m_loader?.LoadSync<GameObject>(name);
        if (!fxObj.Exists())
        {
            Log.I("CreateFxItem null:" + name);
            return;
        }
        // Throws when the name has no list yet; PreLoadFx and Take both see to that before they
        // call.
        var waiting = m_FxEffectTab[name];
        m_FxPoolTab.TryAdd(name, fxObj);
        var effect = EngineObject.Instantiate(fxObj, Parent).GetOrAdd<ParticlePlayHelper>();
        (effect.FxName, effect.FxType, effect.OnPlayOver) = (name, type, ReCacheItem);
        effect.Name += waiting.Count;
        effect.GameObject.SetActive(false);
        waiting.Add(effect);
    }

    /// <param name="play">Otherwise it is only placed, for the caller to show.</param>
    public GameObject PlayFxAtPosition(string name, Transform parent, Vector3 wordPos, Vector3 wordScale, float time, FxEffectType type, bool play = true)
    {
        if (Take(name, type) is not { } effect)
            return null;
        effect.PlayFx(parent, wordPos, wordScale, time, play);
        return effect.GameObject;
    }

    /// <returns>Null when there is no such effect.</returns>
    public GameObject PlayFxAtTarget(string name, Transform target, float time, FxEffectType type)
    {
        if (Take(name, type) is not { } effect)
            return null;
        effect.PlayFx(target, time);
        return effect.GameObject;
    }

    public void ReCacheItem(ParticlePlayHelper item)
    {
        if (!item.Exists())
            return;
        // The list may have been removed by CleareAllFx while this effect was out, so a new one is
        // begun.
        if (!m_FxEffectTab.TryGetValue(item.FxName, out var waiting))
            m_FxEffectTab[item.FxName] = waiting = [];
        // An effect returned twice must not be listed twice, or two callers would get the same
        // object.
        if (!waiting.Contains(item))
            waiting.Add(item);
        item.Transform.KillTweens();
        item.Transform.SetParent(Parent, false);
        item.GameObject.SetActive(false);
        if (m_FxPoolTab.TryGetValue(item.FxName, out var template) && template.Exists())
            TemplateLook.Restore(item.GameObject, template);
    }

    /// <summary>Gives up the waiting effects of one kind.</summary>
    public void CleareAllFx(FxEffectType Type)
    {
        foreach (var (name, waiting) in m_FxEffectTab)
        {
            // The first waiting effect speaks for its whole list. An empty list has none to ask
            // and stays.
            if (waiting.Count == 0 || waiting[0].FxType != Type)
                continue;
            for (int i = waiting.Count - 1; i >= 0; i--)
                EngineObject.DestroyNow(waiting[i].GameObject);
            m_FxEffectTab.Remove(name);
        }
    }

    Transform Parent
    {
        get
        {
            if (!m_FxParent.Exists())
                m_FxParent = IdleObjects.Parent;
            return m_FxParent.Transform;
        }
    }

    ParticlePlayHelper Take(string name, FxEffectType type)
    {
        if (!m_FxEffectTab.TryGetValue(name, out var waiting))
        {
            Log.W("PlayFxAtTarget Error! name:" + name);
            return null;
        }
        // One that went with whatever it was shown on doesn't come back.
        waiting.RemoveAll(static effect => !effect.Exists());
        // The pool grows on demand: with 2 made ready and both out, a third play creates another
        // from the template.
        if (waiting.Count == 0 && m_FxPoolTab.TryGetValue(name, out var template))
            CreateFxItem(name, template, type);
        // Still empty when the template could not be loaded or no longer exists.
        if (waiting.Count == 0)
            return null;
        var effect = waiting[0];
        waiting.RemoveAt(0);
        return effect;
    }
}
