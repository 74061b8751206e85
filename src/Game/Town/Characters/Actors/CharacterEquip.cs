using QTK;

/// <summary>Something that appears with an actor for a few runs of a clip: a model, a model that fades in and out, or sparks.</summary>
public sealed class CharacterEquip : Component
{
    const float FADE_TIME = 0.5f;

    readonly ResLoader _resLoader = new();
    ICharacterEquipItem _equipData;
    GameObject _equipModel;

    bool IsParticle => _equipData?.equipType == CharacterEquipTyoe.PARTICLE;

    public void InitEquip(int equipId)
    {
        _equipData = StoryDataManager.Instance.GetChaEquipById(equipId);
        if (_equipData is null || _resLoader.LoadSync<GameObject>(_equipData.equipPath) is not { } template)
        {
            Log.E($"[Character] there is no equipment {equipId}");
            return;
        }
        _equipModel = Instantiate(template, Transform);
        _equipModel.Transform.LocalPosition = Vector3.Zero;
        ActorLayers.SetPlain(this);
        if (IsParticle)
            ModelTools.SetRenderOrder(Transform, ModelTools.ModelOrder + 1);
        else
            ModelTools.SetModelSortingOrder(Transform, ModelTools.ModelOrder);
    }

    /// <summary>Sparks play by themselves and never call back; neither does a model without its clip.</summary>
    public void Play(float times, Action callback)
    {
        if (IsParticle || _equipModel?.GetComponent<Animation>() is not { } ani || ani[_equipData.aniName] is not { } clip)
            return;
        int runs = Math.Max(1, (int)times), done = 0;
        clip.WrapMode = WrapMode.Loop;
        UserAnimationHelper.Play(ani, clip.Name, _ =>
        {
            if (++done >= runs)
                callback?.Invoke();
        });
        if (_equipData.equipType != CharacterEquipTyoe.MODEL_FADE)
            return;
        var veil = GameObject.GetOrAdd<CanvasGroup>();
        veil.Alpha = 0;
        veil.FadeTo(1, 2 * FADE_TIME).SetEase(Ease.Linear);
        veil.FadeTo(0, FADE_TIME).SetEase(Ease.Linear).SetDelay(Math.Max(0, clip.Length * runs - FADE_TIME));
    }

    /// <summary>Sparks are left to burn out.</summary>
    public void CloseSelf()
    {
        if (!IsParticle)
            Destroy(GameObject);
    }

    protected override void OnFrame()
    {
        if (IsParticle && ParticleSystem.AllStopped(GameObject))
            Destroy(GameObject);
    }

    protected override void OnDestroy() => _resLoader.Dispose();
}
