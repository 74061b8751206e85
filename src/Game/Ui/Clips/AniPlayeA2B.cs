/// <summary>For looking at clips: a press puts a moving thing in place of a still one, until its clip has ended.</summary>
public class AniPlayeA2B : Component
{
    public GameObject action;
    public AnimationClip aniClip1;
    public GameObject EffectObj;
    public GameObject static2;
    [NotCopied] public Animation ani1;
    [NotCopied] public bool aniSwitch = true;

    protected override void OnCreate()
    {
        ani1 = action.GetComponent<Animation>();
        EffectObj.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (Input.PointerDown)
        {
            static2.SetActive(false);
            action.SetActive(true);
            ani1.Play(aniClip1.Name);
            aniSwitch = true;
            ShowEffect();
        }
        if (!aniSwitch || ani1[aniClip1.Name] is { IsPlaying: true, NormalizedTime: <= 1 })
            return;
        bool hasStopped = !ani1.IsPlayingClip(aniClip1.Name);
        action.SetActive(false);
        static2.SetActive(true);
        aniSwitch = false;
        if (hasStopped)
            HideEffect();
    }

    /// <summary>Another one for every press.</summary>
    protected virtual void ShowEffect() => EngineObject.Instantiate(EffectObj, EffectObj.Transform.Parent).SetActive(true);

    protected virtual void HideEffect() { }
}
