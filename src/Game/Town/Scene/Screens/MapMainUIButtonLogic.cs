/*
 * Shows the map button in its stages: locked, being unlocked, open. Open_TownMapBtn starts the
 * announcement or the opening, while init and PlayAim bring the button in line with the town model
 * without animation. MapIcon_lock and isUnlocking hold the stage between calls; CreateMapIcon_lock
 * and DropLock are the pair that makes and removes the lock. Taps ask the model, not the lock,
 * whether a town can be entered. The mark for finished tasks is refreshed by task updates and by
 * each ShowOtherTown.
 */
using QTK;

/// <summary>The main screen's way to the other town. It arrives under a lock when the coast is announced, and loses that when the coast opens.</summary>
public sealed class MapMainUIButtonLogic : MainUIButtonLogic
{
    /// <summary>What <see cref="Open_TownMapBtn"/> is told.</summary>
    public const int Announced = 1, AnnouncedOpen = 2, Opened = 3;

    const float TipSeconds = 2;

    public GameObject MapBtn;
    /// <summary>The buttons to the town and to the coast.</summary>
    public GameObject MapIcon_open_r1;
    public GameObject MapIcon_open_r2;
    /// <summary>Something has been finished over there.</summary>
    public GameObject Done;
    [NotCopied] public GameObject MapIcon_lock;

    /// <summary>
    /// True from the start of the opening animation until DropLock. Without it, a PlayAim in
    /// between would take the lock away in the middle of its animation.
    /// </summary>
    bool isUnlocking;

    static TownModel Town => Player.townModel;

    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.TASK_UPDATE, ShowDone);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.TASK_UPDATE, ShowDone);

    public override void init()
    {
        if (!Town.IsCanOpenMapByTownID(TownModel.Coast))
            CreateMapIcon_lock();
        ShowOtherTown();
    }

    public override void PlayAim(bool show)
    {
        base.PlayAim(show);
        // True from the announcement on, so the coast may still be closed; TownMapOpen checks that
        // before it drops the lock.
        if (Town.IsUnLockMapByTownID(TownModel.Coast))
            TownMapOpen(false);
    }

    public void Open_TownMapBtn(int statu)
    {
        // 1 announces and 3 opens with animation; 2 matches neither branch and changes nothing.
        if (statu == Announced)
            TownMapUnLock(true, null);
        else if (statu != AnnouncedOpen)
            TownMapOpen(true);
    }

    public void TownMapOpen(bool isPlayAnim)
    {
        if (isPlayAnim)
        {
            // The animation plays on the lock, so one must exist even if it was dropped before.
            // Without a clip the wait is 0 seconds and DropLock still follows.
            CreateMapIcon_lock();
            isUnlocking = true;
            Tween.After(MapIcon_lock.GetComponent<Animation>()?.Play()?.Length ?? 0, DropLock, true).SetTarget(this);
        }
        else if (!isUnlocking && Town.IsCanOpenMapByTownID(TownModel.Coast))
            DropLock();
        ShowOtherTown();
        if (ViewManager.Instance.openViewIdx < 1 && Town.ShowsWayToCoast)
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.Map);
    }

    /// <summary>The button appears in the middle of the screen and flies to its place.</summary>
    public void TownMapUnLock(bool isPlayAnim, Action<bool> finish)
    {
        // Returns without calling finish.
        if (!isPlayAnim)
            return;
        // Made before the button is cloned, so that the flying copy carries the lock too.
        CreateMapIcon_lock();
        var copy = Instantiate(MapBtn, Transform).Transform;
        MapBtn.SetActive(false);
        copy.SetSelfActive(true);
        copy.Position = GetComponentInParent<Canvas>().RootCanvas.Transform.Position;
        (copy.LocalScale, copy.LocalEulerAngles) = (Vector3.Zero, new(0, 0, -90));
        // Growing and turning run together for 0.5 s, then comes a pause of 0.5 s and a flight of
        // 0.6 s: 1.6 s in all. The real button stays hidden until the copy lands.
        new Sequence().Append(copy.ScaleTo(1.3f, 0.5).SetEase(Ease.InOutBack)).Join(copy.LocalTurnTo(0, 0.5)).AppendInterval(0.5)
            .Append(copy.LocalMoveTo(MapBtn.Transform.LocalPosition, 0.6).SetEase(Ease.InOutCirc)).SetTarget(copy).OnEnd(() =>
            {
                // Recorded before the check below, so the announcement counts as seen even if this
                // button is gone by then.
                Town.SetUnLockAnimFinishByTownID(TownModel.Coast);
                if (!this.Exists())
                    return;
                Destroy(copy.GameObject);
                MapBtn.SetActive(true);
                MapBtn.Transform.ShakeScale(0.3);
                finish?.Invoke(true);
            }).HoldTouches();
    }

    public void OnClickMap(int mapID)
    {
        if (IsMutipleTouch())
            return;
        if (Town.IsCanOpenMapByTownID(mapID))
            Town.OpenTownMapByTownID(mapID, ShowOtherTown, SwitchMapSource.OnClick);
        else
            TipViewLogic.Show(
                LocalizedLang.GetUIValueByKey(LangTypeKey.Map_Lock, $"{ConditionCtrl.GetConditionParmByIndex(TownModel.CoastOpenCondition, 0)}"), TipSeconds);
    }

    void CreateMapIcon_lock()
    {
        // Keeps it to one lock, however often this is called.
        if (!MapIcon_lock.Exists())
            MapIcon_lock = ComponentUtil.CreateGameObject(Views.Template("Common_Lock"), MapBtn.Transform);
    }

    void DropLock()
    {
        Destroy(MapIcon_lock);
        (MapIcon_lock, isUnlocking) = (null, false);
    }

    void ShowOtherTown()
    {
        // In town 1 the coast's button shows, in any other the one that leads home.
        bool isAtHome = TownMapCtrl.Instance.GetCurTownMapID() == 1;
        MapIcon_open_r1.SetSelfActive(!isAtHome);
        MapIcon_open_r2.SetSelfActive(isAtHome);
        ShowDone(0, null);
    }

    /// <summary>
    /// Lit by a single task that is complete but still held in ReceiveTaskDic, if its map gives a
    /// value above 0. The parameters only fit the listener's signature, so ShowOtherTown can pass 0
    /// and null.
    /// </summary>
    void ShowDone(int tag, object data) => Done.SetActive(Player.townTaskModel.ReceiveTaskDic.Values.Any(static task =>
        task.TaskStatus == TownTaskState.TODO_COMPLETE && QZStoryManager.Instance.GetSelectTownMap(task.Map) > 0));
}
