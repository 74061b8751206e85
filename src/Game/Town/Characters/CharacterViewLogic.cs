using QTK;

/// <summary>
/// Owns every actor in the town. The story's cast and props are made and destroyed; guests, staff, dishes and whatever is carried
/// come from a pool and go back there. Nobody else destroys an actor.
/// </summary>
[PrefabPath("CharacterView")]
public sealed class CharacterViewLogic : BaseViewLogic
{
    const string DoorName = "门";
    const int DoorSlot = 1001;
    /// <summary>Squared: how far the camera moves before it is asked again whom it sees.</summary>
    const float CullStep = 0.01f;
    /// <summary>From the ground under a dish up to the table's top, and just before the table in the order of drawing.</summary>
    static readonly Vector3 ontoTable = new(0, 0.44f, -0.2f);

    readonly Dictionary<int, CharacterBase> m_chaDic = [];
    readonly List<CharacterBase> m_chaList_Prop = [];
    readonly Dictionary<int, CharacterBase> m_NpcDic = [];
    /// <summary>By the key that the caller chose.</summary>
    readonly Dictionary<int, CharacterBase> m_NpcItemDic = [];
    readonly Dictionary<int, Stack<CharacterBase>> m_CharacterPool = [];
    GameObject m_PoolGo;
    CanvasGroup veil;
    bool m_NpcIsShow = true;
    bool m_ItemIsShow = true;
    Vector3 curTownCameraPos;
    Vector2 curTownCameraReach;

    /// <summary>The story's people and animals, by character id.</summary>
    public IReadOnlyDictionary<int, CharacterBase> Cast => m_chaDic;

    static Camera TownCamera => QZStoryManager.Instance.mCamera;
    static CharacterModel Records => Player.characterModel;

    public override void OnEnter()
    {
        veil = GameObject.GetOrAdd<CanvasGroup>();
        m_PoolGo = new GameObject("CharacterPool");
        m_PoolGo.Transform.SetParent(Transform, false);
    }

    protected override void OnFrame() => Showpiece.Fade(veil, Showpiece.IsShown);

    protected override void OnLateFrame()
    {
        if (!TownCamera.Exists())
            return;
        // A pinch, a story's zoom and a wider window show more, just as the wheel does.
        var reach = TownCamera.OrthographicSize * new Vector2((float)Screen.Width / Screen.Height, 1);
        if (Vector3.DistanceSquared(TownCamera.Transform.Position, curTownCameraPos) >= CullStep)
            curTownCameraPos = TownCamera.Transform.Position;
        else if (reach == curTownCameraReach)
            return;
        curTownCameraReach = reach;
        SetFrustumPlanes();
    }

    public override void OnExit()
    {
        Destroy(m_PoolGo);
        m_PoolGo = null;
        m_chaDic.Clear();
        m_chaList_Prop.Clear();
        m_NpcDic.Clear();
        m_NpcItemDic.Clear();
        m_CharacterPool.Clear();
    }

    /// <param name="chaName">Tells props of one kind apart; the row's name when empty.</param>
    public T CreateCharacter<T>(int chaId, Vector3 point, float angle, string chaName = "") where T : CharacterBase, new() => RowOf(chaId) switch
    {
        { chaType: CharacterType.Figure or CharacterType.Animal } => CreateCharacter_Character<T>(chaId, point, angle),
        { chaType: CharacterType.Prop } row => CreateCharacter_Figure<T>(chaId, point, angle, NameOr(chaName, row)),
        _ => null,
    };

    /// <summary>A person or an animal is there only once: asked for again, it moves to the new place.</summary>
    public T CreateCharacter_Character<T>(int chaId, Vector3 point, float angle) where T : CharacterBase, new()
    {
        Records.SetChaShowing(chaId, true);
        if (m_chaDic.TryGetValue(chaId, out var known))
            return Reuse(known, point, angle) as T;
        if (RowOf(chaId) is not { } row)
            return null;
        var actor = Make<T>(row, row.chaName, point, angle);
        ActorLayers.SetShaded(actor);
        m_chaDic[chaId] = actor;
        return actor;
    }

    /// <summary>A new prop, however many of its name there are.</summary>
    public T CreateCharacter_Figure<T>(int chaId, Vector3 point, float angle, string chaName) where T : CharacterBase, new()
    {
        if (RowOf(chaId) is not { } row || string.IsNullOrEmpty(chaName))
            return null;
        var actor = Make<T>(row, chaName, point, angle);
        ActorLayers.SetPlain(actor);
        m_chaList_Prop.Add(actor);
        return actor;
    }

    public CharacterBase GetCharacterById(int chaId, string chaName = "") => RowOf(chaId) switch
    {
        { chaType: CharacterType.Prop } row => FindProp(NameOr(chaName, row)),
        _ => m_chaDic.GetValueOrDefault(chaId),
    };

    public void RemoveCharacter(int chaId, string chaName = "")
    {
        var actor = GetCharacterById(chaId, chaName);
        if (RowOf(chaId) is { chaType: CharacterType.Figure or CharacterType.Animal })
            Records.SetChaShowing(chaId, false);
        m_chaDic.Remove(chaId);
        m_chaList_Prop.Remove(actor);
        actor?.CloseSelf();
    }

    public void RemoveAllProp_Character()
    {
        m_chaList_Prop.ForEach(static prop => prop.CloseSelf());
        m_chaList_Prop.Clear();
    }

    public void RemoveDoors()
    {
        foreach (var door in m_chaList_Prop.FindAll(static prop => IsDoorCha(prop.ChaData.id) is not null))
            RemoveCharacter(door.ChaData.id, door.Name);
    }

    public void RemoveAll_Character()
    {
        foreach (int chaId in m_chaDic.Keys.ToArray())
            RemoveCharacter(chaId);
    }

    public void RemoveAllAI() => ForEach(m_chaDic, static actor => actor.RemoveAI());
    public void HideAllCharacter() => ForEach(m_chaDic, Hide);
    public void ShowAllCharacter() => ForEach(m_chaDic, static actor => actor.GameObject.SetActive(true));
    public void ResetAllCharacterOpa() => ForEach(m_chaDic, static actor => actor.SetOpa(1));

    public void AddShadow(int chaId)
    {
        if (m_chaDic.TryGetValue(chaId, out var actor))
            ActorLayers.SetShaded(actor);
    }

    public void RemoveShadow(int chaId)
    {
        if (m_chaDic.TryGetValue(chaId, out var actor))
            ActorLayers.SetPlain(actor);
    }

    public void ShadowFade(float opa, float timer)
        => Tween.To(static () => GroundShadow.Opacity, static value => GroundShadow.Opacity = value, opa, timer).SetTarget(this);

    public void SetShadowOpa(float opa)
    {
        this.KillTweens();
        GroundShadow.Opacity = opa;
    }

    /// <summary>The body of a guest or of a member of the staff. It is shown even while the others are hidden.</summary>
    public T CreateNpcCharacter<T>(int chaId, Vector3 point, float angle) where T : CharacterBase, new()
    {
        if (m_NpcDic.TryGetValue(chaId, out var known))
        {
            Reuse(known, point, angle).DestroyCharacterEquip();
            return known as T;
        }
        if (GetCharacterFromPool<T>(chaId, point, angle) is not { } actor)
            return null;
        actor.Name = $"NPC({actor.ChaData.chaName})";
        m_NpcDic[chaId] = actor;
        return actor;
    }

    public CharacterBase GetNpcCharacterById(int chaId) => m_NpcDic.GetValueOrDefault(chaId);
    public void RemoveNpcCharacter(int chaId) => Collect(m_NpcDic, chaId);
    public void RemoveAllNpcCharacter() => CollectAll(m_NpcDic);

    /// <summary>A dish on the table over a point of the ground. Under a key that is taken it replaces the old one, so that none is left behind.</summary>
    public T CreateItemCharacter<T>(int chaId, Vector3 point, float angle, int gameobjectId) where T : CharacterBase, new()
    {
        RemoveNpcItemCharacter(gameobjectId);
        if (GetCharacterFromPool<T>(chaId, point, angle) is not { } actor)
            return null;
        actor.Transform.LocalPosition += ontoTable;
        m_NpcItemDic[gameobjectId] = actor;
        Cull(actor);
        return actor;
    }

    public void RemoveNpcItemCharacter(int gameobjectID) => Collect(m_NpcItemDic, gameobjectID);
    public void RemoveAllNpcItemCharacter() => CollectAll(m_NpcItemDic);

    public void HideAllNpcCharacter()
    {
        if (!m_NpcIsShow)
            return;
        m_NpcIsShow = NpcManager.Instance.m_IsShowNpc = false;
        ForEach(m_NpcDic, static npc =>
        {
            Hide(npc);
            npc.SetEventBubbleActive(false);
        });
        ForEach(m_NpcItemDic, Hide);
        SceneEventManager.Instance.SetEventBubbleActive(false);
    }

    public void ShowAllNpcCharacter(bool isPlayOpaTween = false)
    {
        if (m_NpcIsShow)
            return;
        m_NpcIsShow = NpcManager.Instance.m_IsShowNpc = true;
        ForEach(m_NpcDic, npc =>
        {
            Show(npc, isPlayOpaTween);
            npc.SetEventBubbleActive(true);
        });
        ForEach(m_NpcItemDic, item => Show(item, isPlayOpaTween));
        SceneEventManager.Instance.SetEventBubbleActive(true);
    }

    public void HideAllNpcItemCharacter()
    {
        if (m_ItemIsShow)
            ForEach(m_NpcItemDic, Hide);
        m_ItemIsShow = false;
    }

    public void ShowAllNpcItemCharacter(bool isPlayOpaTween = false)
    {
        if (!m_ItemIsShow)
            ForEach(m_NpcItemDic, item => Show(item, isPlayOpaTween));
        m_ItemIsShow = true;
    }

    /// <summary>An actor that is kept nowhere: the caller hands it back with <see cref="CollectCharacterToPool"/>.</summary>
    public T GetCharacterFromPool<T>(int chaId, Vector3 point, float angle) where T : CharacterBase, new()
    {
        if (m_CharacterPool.TryGetValue(chaId, out var waiting) && waiting.TryPeek(out var pooled) && pooled is T)
        {
            waiting.Pop().Transform.SetParent(Transform, false);
            pooled.Transform.ResetLocal();
            return (T)Reuse(pooled, point, angle);
        }
        if (RowOf(chaId) is not { } row)
            return null;
        var actor = Make<T>(row, $"Item({row.chaName})", point, angle);
        if (actor is CharacterItem)
            ActorLayers.SetPlain(actor);
        else
            ActorLayers.SetShaded(actor);
        return actor;
    }

    public void CollectCharacterToPool(int chaId, CharacterBase actor)
    {
        if (!actor.Exists() || !m_PoolGo.Exists())
            return;
        actor.IsNPC = false;
        actor.RemoveAI();
        actor.RemoveNpcAI();
        actor.ResetRotation();
        actor.SetRendererEnable(true);
        actor.DestroyCharacterEquip();
        actor.GameObject.SetActive(false);
        actor.Transform.SetParent(m_PoolGo.Transform, false);
        if (!m_CharacterPool.TryGetValue(chaId, out var waiting))
            m_CharacterPool[chaId] = waiting = [];
        waiting.Push(actor);
    }

    /// <summary>Whether the town's camera sees any of them. Without a camera nobody is culled.</summary>
    public bool IsPointInFrustum(Renderable[] renderers)
    {
        foreach (var drawn in renderers ?? [])
            if (drawn.Exists() && (!TownCamera.Exists() || TownCamera.Sees(WithMargin(drawn.WorldBounds))))
                return true;
        return false;
    }

    /// <summary>Stops drawing the guests, staff and dishes that are out of sight; their brains go on.</summary>
    public void SetFrustumPlanes()
    {
        foreach (var npc in m_NpcDic.Values)
            Cull(npc);
        foreach (var item in m_NpcItemDic.Values)
            Cull(item);
    }

    /// <returns>The row when the character is a door, else null.</returns>
    public static ICharacterItem IsDoorCha(int chaId)
    {
        var row = RowOf(chaId);
        if (row is null)
            Log.E("IsDoorCha...chaId.." + chaId);
        return row is { chaType: CharacterType.Prop } && row.chaName.StartsWith(DoorName, StringComparison.Ordinal) ? row : null;
    }

    /// <summary>The row to use for a character: of a door, the one that looks like the door in the town.</summary>
    public static ICharacterItem DynChangeCha(int chaId, out int newChaId)
    {
        newChaId = chaId;
        if (IsDoorCha(chaId) is not { } door)
            return RowOf(chaId);
        int look = TownSlotSpecialHandle.ExecuteHandleRetT<int, int>(DoorSlot, 0, 0);
        var row = StoryDataManager.Instance.GetCharacter(DoorName + look) ?? door;
        newChaId = row.id;
        return row;
    }

    static ICharacterItem RowOf(int chaId) => StoryDataManager.Instance.GetCharacterById(chaId);
    static string NameOr(string chaName, ICharacterItem row) => string.IsNullOrEmpty(chaName) ? row.chaName : chaName;

    /// <summary>Nobody is looked at again before somebody has moved a little, and an arm may reach out.</summary>
    static Rect WithMargin(Rect box) => Rect.Between(box.Min - new Vector2(0.5f), box.Max + new Vector2(0.5f));

    /// <summary>Over a copy: waking an actor may make its brain send somebody home.</summary>
    static void ForEach(Dictionary<int, CharacterBase> actors, Action<CharacterBase> act)
    {
        foreach (var actor in actors.Values.ToArray())
            act(actor);
    }

    static CharacterBase Reuse(CharacterBase actor, Vector3 point, float angle)
    {
        actor.GameObject.SetActive(true);
        actor.ResetTransform(point, angle);
        actor.PlayWait();
        return actor;
    }

    /// <summary>Its bubble goes with it: that would hang on where the head last was.</summary>
    static void Hide(CharacterBase actor)
    {
        actor.GameObject.SetActive(false);
        actor.HideBubble();
        actor.HideAIBubble();
        actor.HideEmojiBubble();
    }

    void Show(CharacterBase actor, bool fades)
    {
        actor.GameObject.SetActive(true);
        Cull(actor);
        if (fades)
            actor.FadeIn(Showpiece.FadeSeconds);
        else
            actor.SetOpa(1);
    }

    void Cull(CharacterBase actor) => actor.SetRendererEnable(IsPointInFrustum(actor.GetModelRenderer()));

    CharacterBase FindProp(string name) => m_chaList_Prop.Find(prop => prop.Name == name);

    T Make<T>(ICharacterItem row, string name, Vector3 point, float angle) where T : CharacterBase, new()
    {
        // Made apart from the view, which is switched off during a level: an actor that is not active can't be built.
        var actor = new GameObject(name).AddComponent<T>();
        actor.InitCharacter(row.id, point, angle);
        actor.Transform.SetParent(Transform, false);
        return actor;
    }

    void Collect(Dictionary<int, CharacterBase> actors, int key)
    {
        if (actors.Remove(key, out var actor) && actor.Exists())
            CollectCharacterToPool(actor.ChaData.id, actor);
    }

    void CollectAll(Dictionary<int, CharacterBase> actors)
    {
        foreach (int key in actors.Keys.ToArray())
            Collect(actors, key);
    }
}
