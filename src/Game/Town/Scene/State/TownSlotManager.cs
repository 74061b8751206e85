using System.Text.RegularExpressions;
using QTK;
using static SlotAtionCmd;

/// <summary>
/// Gives the slots of the shown map their looks by playing their commands. What is built on that has classes of its own, called through this one:
/// <see cref="SlotBuilding"/>, <see cref="SlotBubbles"/>, <see cref="SlotFocus"/>, <see cref="CostumeShows"/>, <see cref="SlotStoryHooks"/>.
/// </summary>
public sealed partial class TownSlotManager : Singleton<TownSlotManager>
{
    public const string COSPLAY_BTN_NAME = "CosplayPosImage";
    public const string CosplayBuildInfo = "CosplayBuildInfo";
    public const string TownViewLayer = "TownView";

    /// <summary>The slots of the map that is shown.</summary>
    public readonly Dictionary<int, SlotMonoData> townMapPartsDic = [];
    public SlotManagerMode _slotMode;

    /// <summary>Tasks whose slots wait to be fitted to a new task table.</summary>
    internal readonly Dictionary<int, ITownTaskVO> taskStoryDic = [];
    /// <summary>During a preview: for each anchor, what holds its own things meanwhile.</summary>
    internal Dictionary<Transform, Transform> tempDic;
    internal Action stopGlintingAction;

    /// <summary>Who waits for the end of a slot's replay.</summary>
    readonly Dictionary<int, Action> slotActionCache = [];
    /// <summary>Counts the steps of a slot's replays: one that a newer replay has overtaken does not go on.</summary>
    readonly Dictionary<int, int> replaySteps = [];

    TownSlotManager()
    {
        EventManager.Instance.AddEventListener(UserEventType.END_STORY, this.EndStory);
        EventManager.Instance.AddEventListener(UserEventType.END_STORY_PLAY_CURTAIN, this.PlayCurtain);
    }

    public ResLoader resLoader { get; } = new();
    public Material glintingMat { get; private set; }

    static TownModel Town => Player.townModel;
    static StoryDataManager Tables => StoryDataManager.Instance;

    public void InitManager()
    {
        InitMat();
        InitMapPartList(null);
        InitSlotHandle();
        this.ExcuteConverSlotData();
        Player.cosplayDataModel.PutOnWhatLiesAbout();
        InitSlotByCmd();
    }

    public void InitMat() => glintingMat = Assets.Load<Material>("glintingMat");

    /// <param name="slotList">Gets the ids of all slots that were found; may be null.</param>
    public void InitMapPartList(List<int> slotList)
    {
        townMapPartsDic.Clear();
        if (TownMapCtrl.Instance.GetBigMap() is not { } map)
            return;
        foreach (var part in map.Transform)
            foreach (var slot in part.GetComponent<SlotMonoList>()?.SlotMonoDataList ?? [])
            {
                townMapPartsDic[slot.slotID] = slot;
                slotList?.Add(slot.slotID);
            }
    }

    public void InitSlotHandle()
    {
        foreach (int slotId in townMapPartsDic.Keys)
            TownSlotSpecialHandle.RegSpecialHandle(slotId);
    }

    public void InitSlotByCmd()
    {
        foreach (int slotId in townMapPartsDic.Keys.ToArray())
            InitSlotBySlotID(null, slotId);
        TownSlotSpecialHandle.ExcuteNotFinishedCmd();
    }

    /// <summary>Brings a slot back as it was left.</summary>
    public void InitSlotBySlotID(ITownSlotItem slotItem, int slotId)
    {
        if (Tables.GetSlotById(slotId) is not { } row)
            return;
        row.linkDic ??= this.SplitLinkAction(row.linkAction);
        PlaySlotCacheLastCmd(slotId);
        this.CreateSlotBuildTimerBySlotId(slotId);
        TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Create);
    }

    public Dictionary<int, SlotMonoData> GetCurTownMapParts() => townMapPartsDic;

    /// <summary>Null when the slot is not on the map that is shown, or in a closed area.</summary>
    public SlotMonoData GetSlotMonoDataBySlotID(int slotID) => townMapPartsDic.TryGetValue(slotID, out var slot) && slot.Exists() ? slot : null;

    /// <inheritdoc cref="GetSlotMonoDataBySlotID"/>
    public Transform GetSlotTransformBySlotID(int slotId) => GetSlotMonoDataBySlotID(slotId)?.slotPosTran;

    /// <summary>The object that is a slot's present look, if it has one.</summary>
    public Transform GetLook(int slotId)
    {
        if (GetSlotTransformBySlotID(slotId) is { } anchor && Tables.GetSlotById(slotId) is { } row)
            foreach (var child in anchor)
                if (child.Name.Contains(row.themePre, StringComparison.Ordinal))
                    return child;
        return null;
    }

    /// <param name="state">The end of the key, such as "_on". Without one the slot's handler is asked.</param>
    public TownSlotPair CreateSlotCmdPair(int slotId, int cosplayId, SlotAtionCmd actionCmd, string state = null)
    {
        var row = Tables.GetSlotById(slotId);
        if (state.IsNullOrEmpty())
            state = TownSlotSpecialHandle.ExecuteHandleRetT<string>(slotId);
        string key = actionCmd switch
        {
            Slot_Delete or Slot_Build or Slot_CosplayStatic => $"{row?.themePre}{cosplayId}{state}",
            Slot_CosplayAnim => $"{row?.themePre}{cosplayId}_{cosplayId}{state}",
            Slot_DelayBuild => row?.themePre + Tables.GetSlotActionCmdByActionCmd(Slot_DelayBuild)?.action,
            Slot_BuildAnim => row?.buildEffect,
            Slot_OverAnim => row?.overEffect,
            _ => "",
        };
        return new() { key = key ?? "", value = null, actionCmd = actionCmd };
    }

    /// <summary>Stores a command as the slot's only one. Nothing is played.</summary>
    public void CreateSlotSimpleCmd(int slotID, int cosplayId, SlotAtionCmd ationCmd)
        => Town.SetSlotActionCmdAndSave(slotID, cosplayId, CreateSlotCmdPair(slotID, cosplayId, ationCmd), true);

    public void CreateSlotCmdListByList(int slotId, int cosplayId, List<SlotAtionCmd> actionlist)
        => Town.SetSlotActionCmdListAndSave(slotId, cosplayId, actionlist?.ConvertAll(command => CreateSlotCmdPair(slotId, cosplayId, command)));

    /// <summary>Stores a costume's reveal: it pops in, and then stands still.</summary>
    public void CreateSlotAnimCmdList(int slotId, int cosplayId)
        => CreateSlotCmdListByList(slotId, cosplayId, [Slot_CosplayAnim, Slot_BuildAnim, Slot_CosplayStatic]);

    public void PlaySlotCacheLastCmd(int slotId)
    {
        if (Town.GetTownSlotCmdPairBySlotID(slotId) is [.., var last])
            PlaySlotCmdPair(slotId, last, null);
    }

    /// <summary>
    /// Plays all stored commands, one after another, and keeps only the last: then it is time to look.
    /// Nobody is called for a slot that is not shown or has none.
    /// </summary>
    public void PlaySlotAllCmd(int slotId, Action endCall)
    {
        if (AnchorOrWarning(slotId) is null || Town.GetTownSlotCmdPairBySlotID(slotId) is not { Count: > 0 } commands)
            return;
        // Whoever waits for a replay that this one cuts short would otherwise wait for ever.
        slotActionCache[slotId] = slotActionCache.GetValueOrDefault(slotId) + WithMenuCard(slotId, endCall);
        TimeToLook.Expect();
        PlayNextSlotCmd(slotId, commands);
    }

    public void PlayNextSlotCmd(int slotId, List<TownSlotPair> cmdList)
    {
        int step = replaySteps[slotId] = replaySteps.GetValueOrDefault(slotId) + 1;
        if (cmdList is [var next, ..] && GetSlotMonoDataBySlotID(slotId) is not null)
        {
            bool isLast = cmdList.Count == 1;
            if (!isLast)
                cmdList.RemoveAt(0);
            PlaySlotCmdPair(slotId, next, () =>
            {
                if (replaySteps[slotId] == step)
                    PlayNextSlotCmd(slotId, isLast ? null : cmdList);
            });
        }
        else if (slotActionCache.Remove(slotId, out var endCall))
        {
            TimeToLook.Begin();
            endCall?.Invoke();
            Town.SaveSlot(slotId, true);
        }
    }

    /// <param name="callBack">Called when the command has run: at once, or after its clip. Never for a slot that is not shown.</param>
    public void PlaySlotCmdPair(int slotId, TownSlotPair cmdPair, Action callBack)
    {
        if (AnchorOrWarning(slotId) is not { } anchor)
            return;
        switch (cmdPair.actionCmd)
        {
            case Slot_Delete when anchor.Find(cmdPair.key) is { } child:
                EngineObject.DestroyNow(child.GameObject);
                break;
            case Slot_Delete when TownSlotSpecialHandle.GetSpecialHandleBaseSlotId(slotId) is not { IsClearedPieceByPiece: true }:
                ClearSlot(anchor);
                break;
            case Slot_Build:
                CreateLook(anchor, cmdPair);
                break;
            case Slot_CosplayAnim when Tables.GetSlotById(slotId) is { slotType: ITownSlotType.Floor or ITownSlotType.Wall or ITownSlotType.FlowerBed }:
                var old = SetOldLookAside(anchor);
                CreateLook(anchor, cmdPair);
                old.SetParent(anchor, false);
                break;
            case Slot_DelayBuild or Slot_CosplayStatic or Slot_CosplayAnim:
                ClearSlot(anchor);
                CreateLook(anchor, cmdPair);
                break;
            case Slot_BuildAnim or Slot_CenterAnim or Slot_OverAnim when PlayAnimation(anchor, cmdPair, callBack):
                return;
        }
        callBack?.Invoke();
        TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Delete, cmdPair);
    }

    /// <summary>Takes everything from a slot but its bubble.</summary>
    public void ClearSlot(Transform slotTransform)
    {
        slotTransform.GetComponentInChildren<SlotTouchMono>(true)?.PutLinksBack();
        for (int i = slotTransform.ChildCount - 1; i >= 0; i--)
            if (i < slotTransform.ChildCount && slotTransform.GetChild(i) is { Name: not COSPLAY_BTN_NAME } child)
                EngineObject.DestroyNow(child.GameObject);
    }

    /// <summary>A copy of a template under a slot, named like it. Null when there is no such template.</summary>
    public GameObject CreateSlot(Transform slotTransform, string pairKey)
    {
        if (pairKey.IsNullOrEmpty() || resLoader.LoadSync<GameObject>(pairKey) is not { } template)
            return null;
        var thing = EngineObject.Instantiate(template, slotTransform);
        thing.Name = pairKey;
        Tools.changeLayer(thing.Transform, TownViewLayer);
        thing.SetActive(true);
        return thing;
    }

    /// <summary>Nothing moves on a slot that is out of sight, so nobody needs to wait for it.</summary>
    /// <returns>Whether the call was made.</returns>
    public bool ExcuteCallBack(Transform tran, Action callBack)
    {
        if (!tran.Exists() || tran.GameObject.ActiveSelf)
            return false;
        callBack?.Invoke();
        return true;
    }

    /// <summary>The players of clips on a slot's look, without those of its bubble and its countdown.</summary>
    internal static List<Animation> AnimationsOf(Transform anchor)
    {
        var found = new List<Animation>();
        anchor.GameObject.GetComponents(found);
        foreach (var child in anchor)
            if (child.Name is not (COSPLAY_BTN_NAME or CosplayBuildInfo))
                child.GameObject.GetComponentsInChildren(found);
        return found;
    }

    /// <summary>A menu board that was made anew shows its dish again.</summary>
    internal static Action WithMenuCard(int slotId, Action endCall)
        => Tables.GetSlotById(slotId) is { slotType: ITownSlotType.SlotMenu }
            ? endCall + (() => TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Delete, MenuCardState.Normal))
            : endCall;

    Transform AnchorOrWarning(int slotId)
    {
        var anchor = GetSlotTransformBySlotID(slotId);
        if (anchor is null)
            Log.W(" 未指定插槽位！....slotId..." + slotId + " (no such slot)");
        return anchor;
    }

    /// <summary>An old floor or wall lies below the new one until that has grown: people would stand on bare ground.</summary>
    static Transform SetOldLookAside(Transform anchor)
    {
        anchor.GetComponentInChildren<SlotTouchMono>(true)?.PutLinksBack();
        var old = new GameObject("OldLook").AddComponent<SortingGroup>();
        CostumeShows.MoveThings(anchor, old.Transform);
        old.SortingOrder = old.GameObject.GetComponentsInChildren<SpriteRenderer>().Select(static part => part.SortingOrder).DefaultIfEmpty().Min() - 1;
        return old.Transform;
    }

    void CreateLook(Transform anchor, TownSlotPair pair)
    {
        // A costume without a twin of its own pops in as it is.
        bool lacksTwin = pair.actionCmd == Slot_CosplayAnim && !Assets.Has<GameObject>(pair.key);
        if (CreateSlot(anchor, lacksTwin ? TwinNumber().Replace(pair.key, "$1") : pair.key) is not { } look)
            return;
        if (lacksTwin)
            look.GetOrAdd<buildAnim>();
        PolygonTouchMrg.Instance.SetSlotObj(anchor, look);
    }

    /// <returns>Whether the call has been put off until the movement is over.</returns>
    bool PlayAnimation(Transform anchor, TownSlotPair pair, Action callBack)
    {
        bool waits = callBack is not null && anchor.GameObject.ActiveInTree;
        string name = Tables.GetSlotActionCmdByActionCmd(pair.actionCmd)?.action ?? "";
        var players = AnimationsOf(anchor);
        if (players.Find(player => player.Has(name))?.Play(name) is { } clip)
        {
            ShowEffect(anchor, pair.key);
            if (waits)
                this.After(clip.Length, callBack);
            return waits;
        }
        if (waits && anchor.GetComponentInChildren<buildAnim>() is { IsOver: false } popIn)
        {
            AudioManager.Instance.PlayEffect("sound_main_jianzao_shengcheng");
            if (!popIn.buildAnimEffect.Exists())
                ShowEffect(anchor, pair.key);
            popIn.animFinish += callBack;
            return true;
        }
        if (players.Count > 0 && anchor.GameObject.ActiveInTree)
            Log.I("没有找到动画片段。。。" + name + " (no such clip)");
        return false;
    }

    /// <summary>An effect that ends by itself is taken off the slot, which is cleared before that.</summary>
    void ShowEffect(Transform anchor, string name)
    {
        if (!anchor.GameObject.ActiveInTree || CreateSlot(anchor, name) is not { } effect)
            return;
        if (anchor.GetComponent<SlotMonoData>() is { } slot)
            effect.Transform.LocalPosition += slot.cameraLocalPosition;
        if (effect.GetComponent<buildAnimEffectDestroy>() is not null)
            effect.Transform.SetParent(null);
    }

    [GeneratedRegex(@"(?<!\d)(\d+)_\1(?=(_\D+)?$)")]
    private static partial Regex TwinNumber();
}
