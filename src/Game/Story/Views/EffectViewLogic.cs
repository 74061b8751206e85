/*
 * Places copies of effect prefabs under this view and keeps them in one dictionary, from which the
 * frame step drops them when their particles and clips have stopped. Effects of the table use
 * their id as the key, so a second request finds the first copy. Effects asked for by name get a
 * numbered key, so several of one kind can play at once. Both ways get the copy from
 * CreateEffectNew and finish in Place.
 */
using QTK;

/// <summary>Holds the effects that stories place in the town. Each plays once and is then taken away.</summary>
[PrefabPath("EffectView")]
public sealed class EffectViewLogic : BaseViewLogic
{
    const int Order = 100;

    readonly OrderedDictionary<string, GameObject> m_effectDic = [];
    readonly List<Animation> clips = [];
    int count = 1;

    /// <summary>The effect of a row of the table. One that is there already stays where it is.</summary>
    public Transform CreateEffect(string effectId, Vector2 pos)
    {
        if (m_effectDic.TryGetValue(effectId, out var placed) && placed.Exists())
            return placed.Transform;
        if (StoryDataManager.Instance.GetStoryEffectById(int.TryParse(effectId, out int id) ? id : 0) is not { } row)
        {
            Log.W("特效ID无效: {0} (no effect with this id)", effectId);
            return null;
        }
        return CreateEffectNew(row.effectPath) is { } effect ? Place(effect, effectId, new(pos, 0)) : null;
    }

    public Transform CreateEffect(string effectName, Vector3 pos, Vector3 effectAngle)
    {
        Log.Yellow("TaskStory:[播放特效]：" + effectName + " (plays an effect)");
        if (CreateEffectNew(effectName) is not { } effect)
            return null;
        // Numbers start again at 0 only when nothing is placed. While others remain the count goes
        // on, so "x0" is followed by "x1" and no key still in use is overwritten.
        if (m_effectDic.Count == 0)
            count = 0;
        effect.Name = effectName + count++;
        (effect.Transform.LocalScale, effect.Transform.LocalEulerAngles) = (Vector3.One, effectAngle);
        return Place(effect, effect.Name, pos with { Z = 0 });
    }

    /// <summary>A copy that lies nowhere yet; null when there is no such effect.</summary>
    public GameObject CreateEffectNew(string effectName)
    {
        if (effectName.IsNotNullAndEmpty() && Load<GameObject>(effectName) is { } template)
            return Instantiate(template, null);
        Log.E($"TaskStory:[EffectViewLogic]没有找到特效[{effectName}]资源！ (no such effect)");
        return null;
    }

    public void RemoveEffect(int effectId)
    {
        // Only effects placed by id are found here, since the others have a name and a number as
        // their key.
        if (m_effectDic.Remove($"{effectId}", out var effect))
            effect.DestroySelfGracefully();
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < m_effectDic.Count; i++)
        {
            var effect = m_effectDic.GetAt(i).Value;
            if (effect.Exists() && !IsOver(effect))
                continue;
            effect.DestroySelfGracefully();
            m_effectDic.RemoveAt(i);
            // A removal shifts the later entries down by one, so the walk ends here and the rest
            // wait for the next frame.
            return;
        }
    }

    Transform Place(GameObject effect, string key, Vector3 position)
    {
        effect.Transform.SetParent(Transform, false);
        effect.Transform.LocalPosition = position;
        Tools.changeLayer(effect.Transform, "TownView");
        foreach (var part in effect.GetComponentsInChildren<Renderable>(true))
            part.SortingOrder = Order;
        // With looping off the particles come to an end, which IsOver waits for.
        ParticleSystem.SetLoopAll(effect, false);
        m_effectDic[key] = effect;
        return effect.Transform;
    }

    bool IsOver(GameObject effect)
    {
        clips.Clear();
        effect.GetComponentsInChildren(clips);
        return ParticleSystem.AllStopped(effect) && !clips.Exists(static clip => clip.IsPlaying);
    }
}
