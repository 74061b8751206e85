/*
 * Joins the parts of an actor: Character2DController walks and turns it, the clips move its limbs,
 * Figure shows the side it faces, and ActorBubbles holds what hangs over its head. OnModelMade
 * adds the controller and finds the figure; until then most movement calls do nothing. Orders go
 * down to the controller, which calls back for the walking or waiting clip when its state changes.
 * Each late frame passes the angle to the figure, moves the bubbles to the head and, for an NPC,
 * checks whether the camera sees it.
 */
using QTK;

/// <summary>The full actor: the story's cast, guests and staff. It walks, turns, speaks in bubbles and has a shadow.</summary>
public sealed class Character : ModelActor
{
    /// <summary>Squared: how far a guest walks before it looks again whether the camera sees it.</summary>
    const float CullStep = 0.01f;

    readonly ActorBubbles bubbles = new();
    Transform _bubblePos;
    /// <summary>
    /// Shifts the bubbles from the head in the bubble view's units; it is zero unless the actor
    /// sits.
    /// </summary>
    Vector2 _offsetPos;
    /// <summary>
    /// Where the actor stood at the last camera check, not in the last frame.
    /// </summary>
    Vector3 _CurCharacterPos;
    CharacterEquip _equip;
    Figure figure;
    /// <summary>Null: as its row says.</summary>
    float? walkSpeedMulti;
    /// <summary>
    /// The pace last asked for, kept so that a changed multiplier can start the walk again at the
    /// same speed.
    /// </summary>
    float moveAniSpeed = 0.01f;

    protected override void OnModelMade(GameObject model)
    {
        _character2D = GameObject.AddComponent<Character2DController>();
        figure = model.GetComponent<Figure>();
        // Each new clip of a group takes away the equipment of the one before, as PlayAni does for
        // single clips.
        if (clips is not null)
            clips.GroupStepped += _destroyEquip;
        var bounds = ModelBounds();
        _bubblePos = new GameObject("BubblePos").Transform;
        _bubblePos.SetParent(Transform, false);
        // The height is measured once, so parts that are switched on later do not raise the
        // bubbles.
        _bubblePos.LocalPosition = new(0, Math.Max(0, bounds.YMax), 0);
        // Props leave here with a bubble node, but without a solid or a shadow.
        if (m_chaData.chaType == CharacterType.Prop)
            return;
        // The offset is the middle of the bounds as seen from the feet: a model from (-0.3, 0) to
        // (0.3, 1.6) gets a box of 0.6 by 1.6 around (0, 0.8).
        var box = GameObject.AddComponent<Solid>();
        (box.Size, box.Offset) = (new(bounds.Width, bounds.Height, 0.01f), new((bounds.Min + bounds.Max) / 2, 0));
        _initShadow(bounds.Width);
    }

    protected override void OnLateFrame()
    {
        ShowFacing();
        if (_bubblePos is not null && bubbles.IsAnyShown)
            bubbles.Follow(_bubblePos.Position, _offsetPos);
        if (IsNPC)
            Cull();
    }

    public override void ResetTransform(Vector3 point, float angle)
    {
        // Ends an eased turn that still runs, which would otherwise go on changing the angle after
        // the reset.
        _character2D?.ResetTurn();
        base.ResetTransform(point, angle);
    }

    /// <summary>
    /// Drops the controller's end calls and nothing else: the angle stays, and a walk or turn under
    /// way goes on without telling anyone.
    /// </summary>
    public override void ResetRotation() => _character2D?.ResetController();

    public override void CloseSelf()
    {
        ClearBubble();
        base.CloseSelf();
    }

    /// <summary>
    /// Gives the top of the model once the bubble node is there; GetPosition gives the feet.
    /// </summary>
    public override Vector3 GetCharacterPos() => (_bubblePos ?? Transform).Position;
    public override Transform GetCharacterPosTrans() => bubbles.Emoji?.Transform ?? _bubblePos;
    public override void SetPosition(Vector3 point) => _character2D?.SetPosition(point.X, point.Y);
    public override Vector3 GetPosition() => _character2D?.GetPosition() ?? Vector3.Zero;
    public override float GetAngle() => _character2D?.GetAngle() ?? 0;

    public override void SetAngle(float angle)
    {
        _character2D?.SetAngle(angle);
        // Shows the new side at once, without waiting for the late frame.
        ShowFacing();
    }

    public override void MoveTo(Vector3 point, float speed, Action endCall = null) => MoveTo([point], speed, endCall);

    public override void MoveTo(List<Vector3> points, float speed, Action endCall = null)
    {
        // Speed comes first, because the controller starts the walking clip with it inside MoveTo.
        // An actor that is not waiting refuses the new path and never makes this end call, yet the
        // new speed already applies to the walk under way.
        _character2D?.SetSpeed(speed);
        _character2D?.MoveTo(points, endCall);
    }

    public override void AngleTo(float angle, Action endCall = null)
    {
        // Without a controller the end call comes at once, so that a waiting caller goes on. A
        // controller that is busy ignores the order and its end call.
        if (_character2D is null)
            endCall?.Invoke();
        else
            _character2D.AngleTo(angle, endCall);
    }

    public override void AngleTo_Speed(float angle, float speed, Action endCall = null, Character2DState state = Character2DState.ROTATING)
        => _character2D?.AngleTo_Speed(angle, speed, endCall, state);

    public override void AngleTo_Ease(float angle, float time, Ease ease, Action endCall = null) => _character2D?.AngleTo_Ease(angle, time, ease, endCall);
    public override void StopMove() => _character2D?.StopMove();

    public override void PlayAni(string aniName, float time, float delayTime, Action endCall, bool isWait = true, WrapMode wrapMode = WrapMode.Loop)
    {
        _destroyEquip();
        base.PlayAni(aniName, time, delayTime, endCall, isWait, wrapMode);
    }

    /// <summary>Glides into an action and stays in it. Only an actor that can't move at all makes the end call.</summary>
    /// <param name="TargetWeight">Seconds of the glide.</param>
    public void CrossFadeAnimation(int actionId, float speed, float TargetWeight, PlayMode PlayMode, WrapMode WrapMode, float playTime = 0,
        Action endCall = null)
    {
        if (clips is null)
            endCall?.Invoke();
        else if (StoryDataManager.Instance.GetCharacterActionById(actionId) is { } row
            && !clips.CrossFade(row.aniName, speed, TargetWeight, PlayMode, WrapMode))
            base.ReportMissing(nameof(CrossFadeAnimation), row.aniName);
    }

    /// <summary>A group of actions ends with the clip that plays.</summary>
    public void EndAniGroup() => clips?.EndGroup();

    /// <summary>False while one clip is blended into another.</summary>
    public bool IsPlaying() => clips is not { IsMixing: true };

    /// <summary>For tuning a walk; whoever is that character shows it at once.</summary>
    /// <param name="SpeedMulti">-1: as its row says.</param>
    public void SetWalkAniWalkSpeedMulti(int Character_id, float SpeedMulti)
    {
        walkSpeedMulti = SpeedMulti == -1 ? null : SpeedMulti;
        // Names are compared, not ids, so rows that share a name count as the same character. The
        // multiplier above is kept in any case, and works from the next walk on.
        if (clips is not null && StoryDataManager.Instance.GetCharacterById(Character_id)?.chaName == m_chaData.chaName)
            StartWalk(moveAniSpeed);
    }

    /// <summary>
    /// Does not start the walk again, unlike the setter above.
    /// </summary>
    public void ResetWalkAniWalkSpeedMulti() => walkSpeedMulti = null;

    /// <summary>Does nothing: characters have one skin only.</summary>
    public void SetSkin(int skinId) { }

    public override void SayBubble(string dialogId, bool isLeft, float time, bool isKey = true) => bubbles.Say(dialogId, isLeft, time, isKey);
    public override void SayAIBubble(string dialogId, bool isLeft, float time, bool isKey = true) => bubbles.Chat(dialogId, isLeft, time, isKey);

    /// <summary>
    /// SetBubbleInfo runs only when a bubble was made; without one the callback is not handed on.
    /// </summary>
    public override void SayEmojiBubble(string imgName, bool canClick, float time, Action callback, bool isRecipe, Vector3 iconScale)
        => bubbles.ShowEmoji(GetNpcAi() is NpcGuestAi, time)?.SetBubbleInfo(imgName, canClick, callback, isRecipe, iconScale);

    public override SceneEventBubbleLogic ShowEventBubble(SceneEventBubbleData data) => bubbles.ShowEvent(data, this);
    public override void HideBubble() => bubbles.HideSpeech();
    public override void HideAIBubble() => bubbles.HideChatter();
    public override void HideEmojiBubble() => bubbles.HideEmoji();
    public override void HideEventBubble() => bubbles.HideEvent();
    public override void ClearEventBubble() => bubbles.ForgetEvent();
    public override void SetEventBubbleActive(bool isShow) => bubbles.SetEventActive(isShow);
    public override GameObject GetSayBubble() => bubbles.Speech?.GameObject;
    public override GameObject GetSayAIBubble() => bubbles.Chatter?.GameObject;
    public override GameObject GetEmojiBubble() => bubbles.Emoji?.GameObject;
    public void ClearBubble() => bubbles.Clear();

    public override void ClearState()
    {
        ClearBubble();
        base.ClearState();
    }

    public override void SetOpa_Tween(float opa, float timer) => Fade(opa, timer, null);

    public override void SetRendererEnable(bool enable)
    {
        // Cull calls this again and again, so an unchanged state ends here before any layer is
        // touched.
        if (enable == m_CurRendererEnable)
            return;
        base.SetRendererEnable(enable);
        // The layer follows the visibility, so an actor that is not drawn has no shadow either.
        if (enable)
            ActorLayers.SetShaded(this);
        else
            ActorLayers.SetPlain(this);
    }

    /// <summary>Shows a row of the equipment table for so many runs of its clip.</summary>
    public void _playEquipAni(int euipId, float times)
    {
        // A negative id returns before the old equipment is removed, so that stays in the hand.
        if (euipId < 0)
            return;
        _destroyEquip();
        _equip = AddEquipNode("effect").AddComponent<CharacterEquip>();
        _equip.InitEquip(euipId);
        // The same method that clears the way for new equipment also takes this one away when its
        // runs are over.
        _equip.Play(times, _destroyEquip);
    }

    public void _destroyEquip()
    {
        if (_equip.Exists())
            _equip.CloseSelf();
        _equip = null;
    }

    /// <summary>
    /// Uses a node of its own, made at the first request and found by name later. _destroyEquip
    /// does not touch it, since that only knows what _playEquipAni made.
    /// </summary>
    public CharacterEquip GetEquip() => (Transform.Find("equip")?.GameObject ?? AddEquipNode("equip")).GetOrAdd<CharacterEquip>();

    public override void AddAI(CharacterAiType type, CharacterActionVo vo)
    {
        _character2D?.IsAI = true;
        base.AddAI(type, vo);
    }

    public override void AddNpcAI(CharacterAiType type, CharacterActionVo vo = null)
    {
        _character2D?.IsAI = true;
        // A type without a brain adds no component, though the controller is marked as driven all
        // the same.
        if (BrainOf(type) is { } brain)
            GameObject.AddComponent(brain);
    }

    public override void RemoveAI()
    {
        base.RemoveAI();
        ComeToRest();
    }

    public override void RemoveNpcAI()
    {
        base.RemoveNpcAI();
        ComeToRest();
    }

    protected override void OnLoop(ChaAniState state)
    {
        // The angle is read when the loop begins: facing 90 gives (-10, -18) and facing 270 gives
        // (10, -18). A turn on the seat keeps the offset until the next loop starts.
        _destroyEquip();
        // A seated head is lower, and leans back.
        _offsetPos = state == ChaAniState.SIT_WAIT ? new(GetAngle() < 180 ? -10 : 10, -18) : Vector2.Zero;
    }

    protected override float Pace(float speed)
    {
        moveAniSpeed = speed;
        // Only null falls back to the row, so a multiplier of 0 counts as set. A speed of 0.03
        // with a multiplier of 20 gives 0.6.
        return (walkSpeedMulti ?? m_chaData.walkSpeedMulti) * speed;
    }

    protected override void ReportMissing(string operation, string clip)
        => Log.E($"TaskStory:[QZPlayAniEvent]找不到角色动画->：{clip},sotryID：{QZStoryManager.Instance.curStoryId} (this person has no such animation, in this story)");

    static Type BrainOf(CharacterAiType type) => type switch
    {
        CharacterAiType.Waiter => typeof(NpcWaiterAi),
        CharacterAiType.Guest => typeof(NpcGuestAi),
        CharacterAiType.Chef => typeof(NpcChefAi),
        CharacterAiType.Bartender => typeof(NpcBartenderAi),
        CharacterAiType.Receptionist => typeof(NpcReceptionistAi),
        CharacterAiType.LobbyManager => typeof(NpcLobbyManagerAi),
        CharacterAiType.Purifier => typeof(NpcPurifierAi),
        _ => null,
    };

    void ComeToRest()
    {
        if (_character2D is null)
            return;
        // Must come before StopMove: the controller plays the waiting clip at the end of a walk
        // only when no brain drives the actor, so the legs would otherwise keep walking.
        _character2D.IsAI = false;
        StopMove();
        ClearState();
    }

    void ShowFacing()
    {
        if (figure is null)
            return;
        figure.Face(GetAngle());
        // Speech and chatter move the mouth; emoji and event bubbles do not.
        figure.IsTalking = bubbles.Speech is not null || bubbles.Chatter is not null;
        if (_characterEquip.Exists())
            figure.Carry(_characterEquip.Transform);
    }

    void Cull()
    {
        // Compares squares, so 0.01 means 0.1 units. The distance counts from the last check, so
        // slow steps add up until the next one is due.
        if (Vector3.DistanceSquared(Transform.Position, _CurCharacterPos) < CullStep)
            return;
        _CurCharacterPos = Transform.Position;
        if (QZStoryManager.Instance.Character is { } view)
            SetRendererEnable(view.IsPointInFrustum(_chaMesh));
    }

    /// <summary>What the model covers, seen from the actor's feet.</summary>
    Rect ModelBounds()
    {
        var feet = Transform.Position.AsVector2();
        // Starting at the feet keeps them inside the bounds, and a model with no active part gives
        // an empty rectangle there instead of a meaningless one.
        var (min, max) = (feet, feet);
        foreach (var drawn in _chaMesh)
            if (drawn.GameObject.ActiveSelf)
                (min, max) = (Vector2.Min(min, drawn.WorldBounds.Min), Vector2.Max(max, drawn.WorldBounds.Max));
        return Rect.Between(min - feet, max - feet);
    }

    void _initShadow(float width)
    {
        var shadow = Instantiate(resLoader.LoadSync<GameObject>("cm_shadow"), Transform);
        // Scales the shadow with the model: one that is 2 wide gets a scale of 1.4.
        shadow.Transform.LocalScale = new(0.7f * width);
    }

    GameObject AddEquipNode(string name)
    {
        var node = new GameObject(name);
        node.Transform.SetParent(Transform, false);
        return node;
    }
}
