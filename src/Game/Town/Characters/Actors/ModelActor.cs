/*
 * Turns a character row into an animated model under the actor and plays what stories ask of it.
 * InitCharacter loads the model, wraps its Animation in clips, places the actor and starts the
 * standing loop, so it has to come before the playing methods. Standing, sitting and walking go
 * through Loop, which tells subclasses by OnLoop; PlayAni goes through PlayRuns, which returns to
 * standing afterwards. Opacity lives in veil, while m_CurRendererEnable holds visibility and is
 * handed on to whatever is carried. Where PlayAni or PlayAniEvent finds no clip to play, the end
 * call still comes, so that callers can go on.
 */
using QTK;

/// <summary>What both kinds of actor share: a model with clips that can fade, be culled and carry something.</summary>
public abstract class ModelActor : CharacterBase
{
    /// <summary>Action rows above this name a clip that only one model has.</summary>
    const int LastSharedAction = 1000000;

    /// <summary>Null as long as there is no model that can move.</summary>
    private protected ActorClips clips;
    CanvasGroup veil;

    public override float Opacity => veil.Alpha;

    /// <summary>
    /// Opacity, SetOpa and the fades use veil without a null check, so an override has to call this
    /// one.
    /// </summary>
    protected override void OnAwake() => veil = GameObject.GetOrAdd<CanvasGroup>();

    protected override void OnEnable() => clips?.Resume();

    public override void InitCharacter(int chaId, Vector3 point, float angle)
    {
        m_chaData = StoryDataManager.Instance.GetCharacterById(chaId);
        // After this return or the next one no clips are made, so a later PlayAni merely invokes
        // its end call and the loops do nothing.
        if (m_chaData is null)
        {
            Log.E($"[Character] there is no character {chaId}");
            return;
        }
        if (resLoader.LoadSync<GameObject>(m_chaData.resName) is not { } template)
        {
            Log.E("加载模型出错！没有找到此模型资源:" + m_chaData.resName + " (no such figure)");
            return;
        }
        var model = Instantiate(template, Transform);
        model.Transform.LocalPosition = Vector3.Zero;
        // Holds the model's own parts, inactive ones included, but nothing carried;
        // SetRendererEnable therefore passes its flag on separately.
        _chaMesh = [.. model.GetComponentsInChildren<Renderable>(true)];
        ModelTools.SetModelSortingOrder(model.Transform, ModelTools.ModelOrder);
        GameObject.AddComponent<SortingGroup>();
        if (model.GetComponentInChildren<Animation>() is { } ani)
            clips = new(ani, resLoader);
        OnModelMade(model);
        ResetTransform(point, angle);
        // Comes after clips is set, because a stored waitId below 0 makes SetWaitAni start the
        // standing loop at once.
        ChooseLoops();
        PlayWait();
    }

    public override void ResetTransform(Vector3 point, float angle)
    {
        SetPosition(point);
        SetAngle(angle);
        // Ends a fade left from the actor's last use, which would otherwise go on changing the
        // opacity.
        SetOpa(1);
    }

    public override void CloseSelf()
    {
        // Brains are destroyed first, so that none is left to start another clip on an actor that
        // is going.
        RemoveAI();
        clips?.Stop();
        Destroy(GameObject);
    }

    public override ChaAniState GetAniState() => clips?.State ?? ChaAniState.NONE;

    public override void ClearState() => PlayWait();

    public override void PlayWait(bool isChange = false)
    {
        if (clips is not null && (isChange || clips.State != ChaAniState.WAIT))
            Loop(WaitAniName, ChaAniState.WAIT, 1);
    }

    public override void PlaySitWait()
    {
        // Without a sitting clip the actor simply keeps doing what it did, and nothing is logged.
        if (clips is { State: not ChaAniState.SIT_WAIT } && !string.IsNullOrEmpty(SitWaitAniName))
            Loop(SitWaitAniName, ChaAniState.SIT_WAIT, 1);
    }

    public override void PlayWalk(float speed)
    {
        // While it walks already, a new speed is ignored; StartWalk skips this test.
        if (clips is { State: not ChaAniState.WALK })
            StartWalk(speed);
    }

    public override void PlayAni(ICharacterActionItem item, float time, float delayTime, Action endCall, bool isWait = true, WrapMode wrapMode = WrapMode.Loop)
    {
        if (item is null)
            endCall?.Invoke();
        else
            PlayRuns(ClipOf(item), time, delayTime, endCall, isWait, wrapMode);
    }

    public override void PlayAni(string aniName, float time, float delayTime, Action endCall, bool isWait = true, WrapMode wrapMode = WrapMode.Loop)
        => PlayRuns(aniName, time, delayTime, endCall, isWait, wrapMode);

    public override void PlayAniEvent(ICharacterActionItem item, float fadeLen, WrapMode wrapMode, Action endCall)
    {
        if (clips is not null && item is not null)
        {
            // One run, nothing held at the end, and fadeLen to glide in. If the clip is refused,
            // the end call is made below instead.
            if (clips.Act(ClipOf(item), wrapMode, 1, 0, fadeLen, endCall))
                return;
            ReportMissing(nameof(PlayAniEvent), ClipOf(item));
        }
        endCall?.Invoke();
    }

    public override void PlayAniGroup(List<ICharacterActionItem> items, float speed, int PlayType, Action endCall, bool isWait = true)
    {
        clips?.PlayGroup(items, speed, PlayType == 1, endCall);
        if (clips is null || !isWait)
            endCall?.Invoke();
    }

    public override void AddCharacterEquip(int chaId)
    {
        // Only one thing is carried at a time; the old one goes back to the pool before another is
        // taken.
        DestroyCharacterEquip();
        _characterEquip = QZStoryManager.Instance.Character?.GetCharacterFromPool<CharacterItem>(chaId, Vector3.Zero, 0);
        if (_characterEquip is null)
            return;
        // The carrier's type decides the order set below: 5 - 1 = 4 on a Prop, 5 + 1 = 6 on
        // anybody else.
        _characterEquip.Transform.SetParent(Transform, false);
        // A person holds things before them; a dish stands on its plate.
        _characterEquip.GameObject.GetOrAdd<SortingGroup>().SortingOrder = ModelTools.ModelOrder + (m_chaData.chaType == CharacterType.Prop ? -1 : 1);
        // Without this a dish would show in the hands of an actor that is hidden at the moment.
        _characterEquip.SetRendererEnable(m_CurRendererEnable);
        ActorLayers.SetPlain(_characterEquip);
    }

    public override void PlayEquipAction(string aniName, Action endCall, float time = 1, float delayTime = 0, bool isWait = true,
        WrapMode wrapMode = WrapMode.Loop)
        => _characterEquip?.PlayAni(aniName, time, delayTime, endCall, isWait, wrapMode);

    public override void DestroyCharacterEquip()
    {
        // The field is emptied before the check, so it doesn't keep pointing at an item that has
        // been destroyed meanwhile.
        var carried = _characterEquip;
        _characterEquip = null;
        if (!carried.Exists())
            return;
        // Undoes the order given by AddCharacterEquip, since the pool may hand the item to another
        // use.
        carried.GameObject.GetOrAdd<SortingGroup>().SortingOrder = 0;
        QZStoryManager.Instance.Character?.CollectCharacterToPool(carried.ChaData.id, carried);
    }

    public override void SetOpa(float opa)
    {
        // A fade still running would overwrite the value set on the next line.
        veil.KillTweens();
        veil.Alpha = opa;
    }

    public override void FadeOut(float duration, Action action = null) => Fade(0, duration, action);

    public override void FadeIn(float duration, Action action = null)
    {
        // Starts from fully transparent whatever the opacity was, whereas FadeOut starts from the
        // present one.
        SetOpa(0);
        Fade(1, duration, action);
    }

    public override void SetRendererEnable(bool enable)
    {
        if (enable == m_CurRendererEnable)
            return;
        m_CurRendererEnable = enable;
        foreach (var drawn in _chaMesh)
            drawn.Enabled = enable;
        _characterEquip?.SetRendererEnable(enable);
    }

    public override Renderable[] GetModelRenderer() => _chaMesh;

    /// <summary>The model stands under the actor, which has not been placed yet.</summary>
    protected virtual void OnModelMade(GameObject model) { }

    /// <summary>It has begun to stand, sit or walk.</summary>
    protected virtual void OnLoop(ChaAniState state) { }

    /// <summary>How fast the walking clip runs at a speed over the ground.</summary>
    protected virtual float Pace(float speed) => m_chaData.walkSpeedMulti * speed;

    protected virtual void ReportMissing(string operation, string clip) => Log.E($"找不到角色动画->{operation}:{clip} (this person has no such animation)");

    protected void Fade(float opa, float seconds, Action done) => veil.FadeTo(opa, seconds).SetEase(Ease.Linear).OnComplete(done);

    /// <summary>
    /// Needs clips to be set, as Loop doesn't check for null. With a walkSpeedMulti of 2 and a
    /// speed of 0.5, the plain Pace runs the clip at 1.
    /// </summary>
    protected void StartWalk(float speed)
    {
        if (!Loop(WalkAniName, ChaAniState.WALK, Pace(speed)))
            Log.E("找不到角色动画->PlayWalk:" + WalkAniName + " (this person has no such walk)");
    }

    bool Loop(string clip, ChaAniState state, float speed)
    {
        if (!clips.Loop(clip, state, speed))
            return false;
        OnLoop(state);
        return true;
    }

    void PlayRuns(string clip, float time, float delayTime, Action endCall, bool isWait, WrapMode wrapMode)
    {
        // Part runs are cut off: a time of 2.9 gives 2. Standing is resumed before the end call,
        // so that a clip started by the end call isn't replaced by the standing loop.
        bool plays = clips is not null && clips.Act(clip, wrapMode, (int)time, delayTime, 0, () =>
        {
            PlayWait();
            if (isWait)
                endCall?.Invoke();
        });
        if (!plays && clips is not null)
            ReportMissing(nameof(PlayAni), clip);
        // This condition and the isWait test in the callback exclude each other, so the end call
        // isn't made from both places.
        if (!plays || !isWait)
            endCall?.Invoke();
    }

    /// <summary>People always begin as their row says; things and animals as they were left.</summary>
    void ChooseLoops()
    {
        (WaitAniName, WalkAniName) = (m_chaData.waitAniName, m_chaData.walkAniName);
        // The row's names, set above, stay when there is no record, and also when a record's
        // action id is unknown, because the setters then keep the present name.
        if (m_chaData.chaType == CharacterType.Figure || Player.characterModel.GetChaVOById(m_chaData.id) is not { } record)
            return;
        SetWaitAni(record.waitId, false);
        SetWalkAni(record.walkId);
    }

    /// <summary>
    /// With a resName of "cook" and an aniName of "wave", id 1000001 gives "cook_wave" and id
    /// 1000000 just "wave".
    /// </summary>
    string ClipOf(ICharacterActionItem item) => item.id > LastSharedAction ? $"{m_chaData?.resName}_{item.aniName}" : item.aniName;
}
