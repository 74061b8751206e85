/// <summary>The root of an effect: starts all its sparks, counts down its time and says when it is over.</summary>
public sealed class ParticlePlayHelper : Component
{
    [NotCopied] public Action<ParticlePlayHelper> OnPlayOver;
    public FxEffectType FxType;
    public string FxName = "";
    [NotCopied] public bool m_canPlayFx;
    [NotCopied] public float m_curPlayTime;
    [NotCopied] public float m_PlayTime;

    protected override void OnFrame()
    {
        if (!m_canPlayFx)
            return;
        m_curPlayTime += Clock.Delta;
        if (m_PlayTime <= m_curPlayTime)
            RecycleFx();
    }

    /// <summary>Stands at a place of the world under a parent, and plays if wanted.</summary>
    public void PlayFx(Transform parent, Vector3 wordPos, Vector3 scale, float time, bool isPlay)
    {
        if (parent.Exists())
            Transform.SetParent(parent, false);
        Transform.ResetLocal();
        Transform.Position = wordPos;
        Transform.LocalScale = scale;
        if (isPlay)
            Begin(time);
    }

    /// <summary>Sits on a target and goes along with it.</summary>
    public void PlayFx(Transform target, float time)
    {
        Transform.SetParent(target, false);
        Transform.ResetLocal();
        Begin(time);
    }

    public void PlayEffect(float time, Action<ParticlePlayHelper> callback)
    {
        OnPlayOver = callback;
        Play(time);
    }

    /// <summary>Starts the sparks of an object and of all below it.</summary>
    public void PlayEffect(GameObject obj) => ParticleSystem.PlayAll(obj);

    /// <summary>Ends it at once. A pooled effect is in its pool then.</summary>
    public void RecycleFx()
    {
        m_canPlayFx = false;
        GameObject.SetActive(false);
        OnPlayOver?.Invoke(this);
    }

    /// <summary>Ends all effects on something that is about to wait in a pool: they would go on where it is shown next.</summary>
    public static void RecycleOn(GameObject shown)
    {
        foreach (var effect in shown.GetComponentsInChildren<ParticlePlayHelper>(true))
            effect.RecycleFx();
    }

    /// <summary>The frame of a word is made of frames around its cells: this takes away the ends that lie between them.</summary>
    public void HideEdge(bool isHorizontal, bool firstEdge, bool lastEdge, bool onlyHide)
    {
        var (after, before) = isHorizontal ? ("_right", "_left") : ("_down", "_up");
        foreach (var child in Transform)
        {
            bool isAfter = child.Name.Contains(after), isBefore = child.Name.Contains(before);
            bool hides = firstEdge && isAfter || lastEdge && isBefore || !firstEdge && !lastEdge && (isAfter || isBefore);
            if (hides || !onlyHide)
                child.GameObject.SetActive(!hides);
            child.GetComponent<ParticleSystem>()?.Play();
        }
    }

    void Begin(float time)
    {
        GameObject.SetActive(true);
        Play(time);
    }

    void Play(float time)
    {
        (m_PlayTime, m_curPlayTime, m_canPlayFx) = (time, 0, true);
        ParticleSystem.PlayAll(GameObject);
    }
}
