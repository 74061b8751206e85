using QTK;

/// <summary>
/// Anybody and anything that acts in the town; stories and brains know actors only by this. Places are points of the <see cref="TownPlane"/>,
/// facings are degrees clockwise from up the screen, and speeds are distances or degrees for each of the 50 fixed steps of a second.
/// </summary>
public abstract class CharacterBase : Component
{
    protected ICharacterItem m_chaData;
    protected CharacterBase _characterEquip;
    protected Character2DController _character2D;
    protected ResLoader resLoader;
    protected bool m_CurRendererEnable = true;
    protected Renderable[] _chaMesh = [];

    public ICharacterItem ChaData => m_chaData;
    /// <summary>What it carries, or null.</summary>
    public CharacterBase CharacterEquip => _characterEquip;
    public Character2DController Character2D => _character2D;
    public bool IsNPC { get; set; }
    public bool IsShowBirthBubble { get; set; } = true;
    public string WaitAniName { get; set; } = "";
    public string WalkAniName { get; set; } = "";
    public string SitWaitAniName { get; set; } = "";
    public virtual float Opacity => 1;

    protected sealed override void OnCreate()
    {
        resLoader = new();
        OnAwake();
    }

    protected sealed override void OnDestroy()
    {
        resLoader.Dispose();
        resLoader = null;
        BerforOnDestroy();
    }

    protected virtual void OnAwake() { }
    protected virtual void BerforOnDestroy() { }

    public virtual void InitCharacter(int chaId, Vector3 point, float angle) { }
    /// <summary>Makes an actor that is used again as good as new.</summary>
    public virtual void ResetTransform(Vector3 point, float angle) { }
    /// <summary>Forgets its facing and whoever waits for the end of a walk or a turn.</summary>
    public virtual void ResetRotation() { }
    public virtual void CloseSelf() { }

    /// <summary>The point over its head, in the world.</summary>
    public virtual Vector3 GetCharacterPos() => Vector3.Zero;
    public virtual Transform GetCharacterPosTrans() => null;
    public virtual void SetPosition(Vector3 point) { }
    public virtual Vector3 GetPosition() => Vector3.Zero;
    public virtual void SetAngle(float angle) { }
    public virtual float GetAngle() => 0;

    // Walks and turns that are asked of somebody who is walking or turning are dropped, and their end calls with them.
    public virtual void MoveTo(Vector3 point, float speed, Action endCall = null) { }
    public virtual void MoveTo(List<Vector3> points, float speed, Action endCall = null) { }
    public virtual void AngleTo(float angle, Action endCall = null) { }
    public virtual void AngleTo_Speed(float angle, float speed, Action endCall = null, Character2DState state = Character2DState.ROTATING) { }
    public virtual void AngleTo_Ease(float angle, float time, Ease ease, Action endCall = null) { }
    public virtual void StopMove() { }

    /// <summary>Where there is more room for words.</summary>
    public bool HasRoomToLeft => QZStoryManager.Instance.Bubble is not { } view || !view.Exists() || view.PlaceOf(GetCharacterPos()).X > 0;

    /// <inheritdoc cref="BubbleViewLogic.IsLegibleAt"/>
    public bool CanBeRead => QZStoryManager.Instance.Bubble is not { } view || !view.Exists() || view.IsLegibleAt(GetCharacterPos());

    /// <param name="time">Seconds; with 0 it stays until it is hidden.</param>
    /// <param name="isKey">The text is the key of a story text.</param>
    public virtual void SayBubble(string dialogId, bool isLeft, float time, bool isKey = true) { }
    public virtual void HideBubble() { }
    public virtual GameObject GetSayBubble() => null;
    /// <inheritdoc cref="SayBubble"/>
    public virtual void SayAIBubble(string dialogId, bool isLeft, float time, bool isKey = true) { }
    public virtual void HideAIBubble() { }
    public virtual GameObject GetSayAIBubble() => null;
    /// <param name="isRecipe">The callback is kept for further taps.</param>
    public virtual void SayEmojiBubble(string imgName, bool canClick, float time, Action callback, bool isRecipe, Vector3 iconScale) { }
    public virtual void ChangeEmojiImage(string imgName, Vector3 scale) { }
    public virtual void HideEmojiBubble() { }
    public virtual GameObject GetEmojiBubble() => null;
    public virtual void SayImagine(int imagineId, bool isLeft, float time) { }
    public virtual void HideImagine(int imagineId, bool isLeft, float time) { }
    public virtual SceneEventBubbleLogic ShowEventBubble(SceneEventBubbleData data) => null;
    public virtual void HideEventBubble() { }
    /// <summary>Forgets the bubble without hiding it.</summary>
    public virtual void ClearEventBubble() { }
    public virtual void SetEventBubbleActive(bool isShow) { }

    /// <summary>Plays a clip and then stands again.</summary>
    /// <param name="time">How many runs.</param>
    /// <param name="delayTime">Seconds for which the last frame is held.</param>
    /// <param name="isWait">False: the end call comes at once.</param>
    public virtual void PlayAni(ICharacterActionItem item, float time, float delayTime, Action endCall, bool isWait = true,
        WrapMode wrapMode = WrapMode.Loop) { }
    /// <inheritdoc cref="PlayAni(ICharacterActionItem, float, float, Action, bool, WrapMode)"/>
    public virtual void PlayAni(string aniName, float time, float delayTime, Action endCall, bool isWait = true, WrapMode wrapMode = WrapMode.Loop) { }
    /// <summary>Glides into a clip and stays in it; the end call comes after every run.</summary>
    public virtual void PlayAniEvent(ICharacterActionItem item, float fadeLen, WrapMode wrapMode, Action endCall) { }
    /// <summary>Plays the actions one after another, round and round, until something else is played.</summary>
    /// <param name="PlayType">1 shuffles them.</param>
    public virtual void PlayAniGroup(List<ICharacterActionItem> items, float speed, int PlayType, Action endCall, bool isWait = true) { }
    /// <param name="isChange">Starts anew even when it stands already.</param>
    public virtual void PlayWait(bool isChange = false) { }
    public virtual void PlayWalk(float speed) { }
    public virtual void PlaySitWait() { }
    public virtual ChaAniState GetAniState() => ChaAniState.NONE;
    /// <summary>Stands still and says nothing.</summary>
    public virtual void ClearState() { }

    /// <param name="actionId">Below 0: the clip of its own row, at once.</param>
    public virtual void SetWaitAni(int actionId, bool atOnce)
    {
        WaitAniName = actionId < 0 ? m_chaData.waitAniName : ClipOf(actionId) ?? WaitAniName;
        if (atOnce || actionId < 0)
            PlayWait(true);
    }

    public virtual void SetWaitAni(string actionName)
    {
        WaitAniName = actionName;
        PlayWait(true);
    }

    public virtual void SetWalkAni(int actionId) => WalkAniName = actionId < 0 ? m_chaData.walkAniName : ClipOf(actionId) ?? WalkAniName;
    public virtual void SetWalkAni(string actionName) => WalkAniName = actionName;
    public virtual void SetSitWaitAni(string aniName) => SitWaitAniName = aniName;

    /// <summary>Gives it another character to carry, such as a dish.</summary>
    public virtual void AddCharacterEquip(int chaId) { }
    /// <summary>Plays a clip on what it carries. With empty hands nothing happens, and no end call comes.</summary>
    public virtual void PlayEquipAction(string aniName, Action endCall, float time = 1, float delayTime = 0, bool isWait = true,
        WrapMode wrapMode = WrapMode.Loop) { }
    public virtual void DestroyCharacterEquip() { }

    public virtual void SetOpa(float opa) { }
    public virtual void SetOpa_Tween(float opa, float timer) { }
    public virtual void FadeOut(float duration, Action action = null) { }
    public virtual void FadeIn(float duration, Action action = null) { }
    public virtual void SetRendererEnable(bool enable) { }
    public virtual Renderable[] GetModelRenderer() => null;

    public CharacterAiBase GetCharacterAi() => GetComponent<CharacterAiBase>();
    public NpcAiBase GetNpcAi() => GetComponent<NpcAiBase>();

    /// <summary>Lets a story character stroll. The restaurant's roles come with <see cref="AddNpcAI"/>.</summary>
    public virtual void AddAI(CharacterAiType type, CharacterActionVo vo)
    {
        if (type == CharacterAiType.Story)
            GameObject.AddComponent<CharacterAi>().Init(vo);
    }

    /// <summary>Takes away either kind of brain.</summary>
    public virtual void RemoveAI()
    {
        Remove(GetCharacterAi());
        Remove(GetNpcAi());
    }

    public virtual void StopAI() => GetComponent<CharacterAi>()?.Stop();
    public virtual void PlayAI() => GetComponent<CharacterAi>()?.Move();
    public virtual void AddNpcAI(CharacterAiType type, CharacterActionVo vo = null) { }
    public virtual void RemoveNpcAI() => Remove(GetNpcAi());
    public virtual void StopNpcAI() { }
    public virtual void PlayNpcAI() { }

    static string ClipOf(int actionId) => StoryDataManager.Instance.GetCharacterActionById(actionId)?.aniName;

    static void Remove(Component brain)
    {
        if (brain.Exists())
            DestroyNow(brain);
    }
}
