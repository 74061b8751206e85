/*
 * Tells a tap from a long press on a slot's look, and plays the bounce and the glint. OnTouchDown
 * selects the slot, UpdateView runs the press timer while it stays selected, and either the full
 * gauge opens the costume choice or OnTouchUp makes it a tap. ResetStatus ends each touch and
 * closes the gauge. For a bounce, linked objects are hung on the moving part and their old places
 * kept in LinkEntiys until PutLinksBack. The glint swaps in a material shared between slots, so
 * initData or InitSpriteRender must have saved the slot's own materials first.
 */
using System.Collections;
using QTK;

/// <summary>A slot's look under the finger: a tap makes it bounce, a long press opens the choice of costumes. It also glints when asked to.</summary>
public class SlotTouchMono : PolygonTouchMono
{
    /// <summary>The press timer runs at twice the time: the gauge shows after 0.1 s and is full 0.3 s later.</summary>
    public const float PRESS_TIME = 0.6f;
    public const float PRESS_START_TIME = 0.2f;

    const float scalNum = 0.07f;
    const float PunchSeconds = 0.4f;
    const float offsetY = 0.2f;
    /// <summary>People are looked for at any depth: they stand further back the higher they are.</summary>
    const float ProbeDepth = 1000;
    const string Brightness = "_MaxDark";
    const float Brightest = 1.3f;
    const float GlintStep = 0.017f;

    /// <summary>
    /// One buffer for all slots, read only right after it is filled. Five places are enough, as the
    /// question is just whether anybody is there.
    /// </summary>
    static readonly Solid[] Colliders = new Solid[5];

    readonly List<LinkEntiy> LinkEntiys = [];
    ITownSlotItem slot_item;
    CosplayPressViewLogic m_pressViewLogic;
    Dictionary<string[], List<Transform>> linkActionDic;
    /// <summary>
    /// In the order of curAllSR, since PlayStopGlinting gives them back by index.
    /// </summary>
    Material[] ownMaterials;
    IEnumerator curIE;
    float m_time_interval;
    /// <summary>
    /// A moved finger rules out the long press until the next reset.
    /// </summary>
    bool isMoved;

    /// <summary>All that draws it.</summary>
    public Renderable[] curAllSR { get; private set; } = [];

    static TownSlotManager Slots => TownSlotManager.Instance;
    static bool IsPlainTown => Slots._slotMode is SlotManagerMode.SMM_NORMAL or SlotManagerMode.SMM_TOTASK;
    internal bool IsDressed => GetSlotDataById(slotID) is { BuildStatus: SlotBuildStatus.SBS_COSPLAYED };
    bool IsChosenInPicker => IsDressed && Slots._slotMode == SlotManagerMode.SMM_COSPLAY_CHOSE;

    public override void initData()
    {
        ResetStatus();
        slot_item = StoryDataManager.Instance.GetSlotById(slotID);
        InitSpriteRender();
    }

    public void ResetStatus()
    {
        (isSelected, isMoved, m_time_interval) = (false, false, 0);
        // With isSelected now false this call does nothing but close the gauge.
        UpdateView();
    }

    public void InitSpriteRender()
    {
        // Gathers only once. A second round during a glint would save the shared material as the
        // slot's own, and the glint could not be taken off again.
        if (curAllSR.Length > 0)
            return;
        curAllSR = [.. GameObject.GetComponentsInChildren<SpriteRenderer>(true)];
        ownMaterials = Array.ConvertAll(curAllSR, static picture => picture.Material);
    }

    public TownSlotVO GetSlotDataById(int slotId) => Player.townModel.GetSlotVOById(slotId);

    public override void OnTouchDown()
    {
        if (slot_item is null || isAnimation || QZStoryManager.Instance.isStorying || !IsPlainTown)
            return;
        // A slot still being built can be selected and tapped, but the long press in UpdateView
        // asks for a dressed one.
        if (GetSlotDataById(slotID) is { } slot)
            isSelected = slot.BuildStatus != SlotBuildStatus.SBS_UNBUILD;
        else
            Log.W("未找到 slotID: " + slotID + " !! (no such slot)");
    }

    public override void OnTouchMove() => isMoved |= isSelected;

    public override void UpdateView()
    {
        // Checked on every call, so a change of mode or a moved finger in mid-press closes a gauge
        // that is already open.
        if (!isSelected || isMoved || !IsPlainTown || !IsDressed)
        {
            CloseGauge();
            return;
        }
        // When the special handling refuses, the timer stands still and the gauge doesn't open.
        if (cosplayCount == 2 && !TownSlotSpecialHandle.ExecuteHandleRetT(slotID, false))
            return;
        if (m_time_interval > PRESS_START_TIME && !m_pressViewLogic.Exists())
        {
            // Something may have opened by itself under the finger.
            if (PolygonTouchMrg.IsCovered)
            {
                ResetStatus();
                return;
            }
            // The gauge measures from 0, so the waiting time must not count. If no gauge could be
            // opened, the wait starts over and it is tried again.
            m_time_interval = 0;
            OpenGauge();
        }
        m_time_interval += 2 * Clock.Delta;
        if (!m_pressViewLogic.Exists() || m_pressViewLogic.UpdatePro(m_time_interval) < 1)
            return;
        OpenChoseViewLogic();
        // Clears isSelected, so that lifting the finger after the choice has opened isn't taken
        // for a tap.
        ResetStatus();
    }

    public override void OnTouchUp()
    {
        // Letting go before the gauge is full still counts as a tap: after 0.25 s the gauge is on
        // show, yet the slot answers as to a short touch.
        if (isSelected)
            Tap();
        ResetStatus();
    }

    public override void OnTouchCancel() => ResetStatus();

    public void OpenChoseViewLogic()
    {
        if (slot_item is null)
            return;
        ShowOwnCostumes(slotID, 2, true);
        DispatchEvent(EventManager.EVENT_CLICK_BUTTON, "openCosplayChoseView");
    }

    /// <summary>Every part bounces, and what is linked to it stays with it from now on.</summary>
    public void PlayAllScalAnim(PolygonArea[] collider2Ds)
    {
        // Fetches slot_item, which the next line needs for the links.
        initData();
        linkActionDic = Slots.GetLinkActionSlot(slot_item?.linkDic);
        foreach (var part in collider2Ds)
        {
            // Each part sends its own event, so three parts send three.
            Punch(part.Transform).OnComplete(() => DispatchEvent(CustomEvent.EventTypeVal.COSPLAY_PREVIEW_OVER, null));
            PlayScalByTransName(part.Transform, false);
        }
    }

    public void PlayStopGlinting(bool isPlay)
    {
        // True starts the glint, false ends it and gives the pictures their own materials back.
        if (isPlay)
        {
            PlayAllGlinting(true);
            return;
        }
        for (int i = 0; i < curAllSR.Length; i++)
            curAllSR[i].Material = ownMaterials[i];
        if (curIE is not null)
            StopRoutine(curIE);
    }

    /// <param name="isPlay">Whether this slot is the one that moves the shared material.</param>
    public void PlayAllGlinting(bool isPlay)
    {
        InitSpriteRender();
        if (!GameObject.ActiveInTree || Slots.glintingMat is not { } material)
            return;
        foreach (var picture in curAllSR)
            picture.Material = material;
        // The material is shared, so one slot that moves its brightness makes all the others that
        // wear it glint in step.
        if (!isPlay)
            return;
        // Stopped first so that a repeated call doesn't set a second run going. The routine is
        // kept, and after a pause it goes on from the brightness it had reached.
        StopRoutine(curIE ??= Glint(material));
        StartRoutine(curIE);
    }

    /// <param name="openType">For the reports: 2 after a long press, 3 from the bubble.</param>
    internal static void ShowOwnCostumes(int slotId, int openType, bool isClickPreview)
    {
        const int OnlyOwned = SpecialHandleSculpture.OnlyOwned;
        var data = new CosplayChoose_PreviewOwn
        {
            slotId = slotId,
            isFocus = true,
            openType = openType,
            isClickPreview = isClickPreview,
            previewCosplayId = TownSlotSpecialHandle.ExecuteHandleRetT(slotId, 0, 0, 0) == OnlyOwned ? OnlyOwned : -1,
        };
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(data, ViewManager.ViewLayer.NORMAL, false);
    }

    protected override void OnDestroy()
    {
        CloseGauge();
        // Must happen before the slot is gone, or the linked objects hanging on its parts would go
        // with it.
        PutLinksBack();
        base.OnDestroy();
    }

    void Tap()
    {
        // A clickEffect of 0 only announces the tap. Any other value bounces the part that was
        // hit, unless somebody stands there.
        if (slot_item.clickEffect == 0)
            DispatchEvent(IsChosenInPicker ? (int)CustomEvent.EventTypeVal.COSPLAY_CHOSE_SWITCH : (int)UserEventType.CLICK_SLOT_EVENT, slotID);
        else if (currentClickColl.Exists() && !CheckAroundCharacter())
        {
            linkActionDic = Slots.GetLinkActionSlot(slot_item.linkDic);
            PlayScalByTransName(currentClickColl.Transform, true);
            playSingleScalAnim();
        }
    }

    void playSingleScalAnim()
    {
        // Keeps OnTouchDown from selecting the slot again until the bounce has ended.
        isAnimation = true;
        DispatchEvent(EventManager.EVENT_CLICK_BUTTON, "SlotBuildType");
        Punch(currentClickColl.Transform).OnEnd(() => isAnimation = false).OnComplete(() =>
        {
            if (IsChosenInPicker)
                DispatchEvent(CustomEvent.EventTypeVal.COSPLAY_CHOSE_SWITCH, slotID);
        });
    }

    static Tween Punch(Transform part)
    {
        // Ends a bounce that still runs, so that a new one doesn't build on a half-stretched
        // scale.
        part.KillTweens(true);
        return part.PunchScale(new(scalNum), PunchSeconds, 1, 10);
    }

    /// <summary>A chair doesn't bounce under somebody.</summary>
    bool CheckAroundCharacter()
    {
        var bounds = currentClickColl.Bounds;
        // Half the longer side, used both across and up: a part of 2 by 1 gives 1. The middle is
        // then lowered by 0.2.
        float radius = MathF.Max(bounds.Width, bounds.Height) / 2;
        var middle = new Vector3(bounds.Center.X, bounds.Center.Y - offsetY, 0);
        int near = Solids.InBox(middle, new(radius, radius, ProbeDepth), Quaternion.Identity, TownLayers.Shown, Colliders);
        foreach (var body in Colliders.AsSpan(0, near))
            Log.I("周围有角色。。 " + body.GameObject.Name + " (somebody stands there)");
        return near > 0;
    }

    /// <summary>Hangs what is linked to a part on it, so that it bounces along.</summary>
    void PlayScalByTransName(Transform targetTran, bool isReset)
    {
        foreach (var (names, linked) in linkActionDic ?? [])
            if (names.Contains(targetTran.Name))
                foreach (var thing in linked.Where(thing => thing.Exists() && !thing.IsWithin(Transform)))
                {
                    // The entry reads parent, position and scale when it is made, so it must come
                    // before SetParent. Things already within this slot are passed over above, so
                    // a second tap during a bounce can't record a moving part as their home.
                    LinkEntiys.Add(new(thing));
                    thing.SetParent(targetTran);
                }
        // Waits exactly as long as the bounce. Without isReset they hang there until PutLinksBack
        // is called or the slot is destroyed.
        if (isReset && LinkEntiys.Count > 0)
            this.After(PunchSeconds, PutLinksBack);
    }

    internal void PutLinksBack()
    {
        foreach (var link in LinkEntiys)
            link.Reset();
        LinkEntiys.Clear();
    }

    void OpenGauge()
    {
        if (!GetUICamera())
            return;
        AudioManager.Instance.PlayEffect("sound_main_jianzao_xuanzhong");
        var guides = GuideManager.Instance;
        // During a guide the gauge lies on the guide's layer, so the finger's place is worked out
        // with the guide's camera where there is one.
        var camera = guides.IsPlayGuide() && guides.GuideCamera.Exists() ? guides.GuideCamera : uiCamera;
        var data = new CosplayPressViewData { pos = camera.ScreenToWorld(new(Input.PointerPosition, 0)) };
        var layer = guides.IsPlayGuide() ? ViewManager.ViewLayer.Guide : ViewManager.ViewLayer.POP;
        m_pressViewLogic = ViewManager.Instance.ShowView<CosplayPressViewLogic>(data, layer, false)?.GetComponent<CosplayPressViewLogic>();
    }

    void CloseGauge()
    {
        if (m_pressViewLogic.Exists())
            m_pressViewLogic.CloseView(false);
        m_pressViewLogic = null;
    }

    static IEnumerator Glint(Material material)
    {
        material.SetFloat(Brightness, Brightest);
        for (float step = GlintStep; ;)
        {
            // A positive step darkens. From 1.3 it takes about 18 frames of 0.017 to fall to 1 or
            // just below, where the step changes sign, and as many to rise again. The pace follows
            // the frame rate, and the loop runs until the routine is stopped.
            float value = material.GetFloat(Brightness) - step;
            step = value >= Brightest ? GlintStep : value <= 1 ? -GlintStep : step;
            material.SetFloat(Brightness, value);
            yield return null;
        }
    }

    /// <summary>A linked object, and where it belongs.</summary>
    readonly struct LinkEntiy(Transform target)
    {
        readonly Transform panret = target.Parent;
        readonly Vector3 postion = target.LocalPosition;
        readonly Vector3 scal = target.LocalScale;

        public void Reset()
        {
            // Either may have been destroyed during the bounce; there is then nothing to put back.
            if (!target.Exists() || !panret.Exists())
                return;
            // The parent comes first, because the saved position and scale are relative to it.
            target.SetParent(panret, false);
            (target.LocalPosition, target.LocalScale) = (postion, scal);
        }
    }
}
