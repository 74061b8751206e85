using QTK;

/// <summary>Shows costumes in their places: those that can be won, under a back button, and those that have been, one after another.</summary>
public static class CostumeShows
{
    const int SlotsPerMap = 1000;
    const float ReturnSeconds = 0.8f;
    /// <summary>The challenge's screen is back by then.</summary>
    const float ChallengeSeconds = 1.6f;

    /// <summary>Who looks at costumes, without guests.</summary>
    static Holds looks = new();

    static CostumeShows() => Frame.Resetting += static () => looks = new();

    static TownMapCtrl Map => TownMapCtrl.Instance;
    static bool IsInLevel => GuideManager.Instance.mGameViewLogic.Exists() || SuccessViewLogic.isSuccessView;

    extension(TownSlotManager slots)
    {
        /// <returns>The map to go to; -1 when the slot is on this one.</returns>
        public int IsNeedChangeTownMapBySlotID(int slotID) => slotID / SlotsPerMap == Map.GetCurTownMapID() ? -1 : Map.GetNewTownIDByMapID();

        public int IsNeedChangeTownMapBySlotID(Dictionary<int, int> cosplayIds)
            => cosplayIds?.Keys.Select(slotId => slots.IsNeedChangeTownMapBySlotID(slotId)).FirstOrDefault(static map => map > 0, -1) ?? -1;

        /// <param name="fininsh">Told whether the town was changed.</param>
        public void GoSwitchTownMapBySlotID(int slotId, Action<bool> fininsh) => GoTo(slots.IsNeedChangeTownMapBySlotID(slotId), fininsh);

        public void GoSwitchTownMapBySlotID(Dictionary<int, int> cosplayIds, Action<bool> fininsh)
            => GoTo(slots.IsNeedChangeTownMapBySlotID(cosplayIds), fininsh);

        /// <summary>Opens a slot's area. For several slots the camera looks at the slot that stands for all of it.</summary>
        public int OpenMapAreaAndGetMoveSlotId(int slotId, int count)
        {
            var part = Map.GOOpenTownMapAreaBySlotID(slotId, false);
            // The events' slots lie around the restaurant, out of sight from its middle.
            bool isOutside = StoryDataManager.Instance.GetSlotById(slotId) is { cosplayTag: 0 };
            var area = count > 1 && !isOutside && part != MapPartName.None ? Map.GetTownMapAreaByMapPartName(Map.GetCurTownMapID(), part) : null;
            return area is { enterAreaPosSlotID: > 0 } ? area.enterAreaPosSlotID : slotId;
        }

        /// <summary>Whoever has only looked at costumes comes back to the town where he was.</summary>
        public void ComeBackTo(int map, Action then) => GoTo(map == Map.GetCurTownMapID() ? -1 : map, _ => then?.Invoke());

        /// <param name="cosplayIds">A costume for each slot. None is stored.</param>
        /// <param name="isNewCosplay">False puts the slots' own looks back.</param>
        /// <param name="cloudFlipFinish">Called behind the clouds: the time to hide what covers the town.</param>
        public void PreviewCosplayByList(
            Dictionary<int, int> cosplayIds, bool isNewCosplay, Action finish = null, string titleKey = "", bool isGlinting = false,
            Action cloudFlipFinish = null, BaseViewLogic fromView = null)
        {
            if (cosplayIds is not { Count: > 0 })
                return;
            if (!isNewCosplay)
            {
                PutOwnLooksBack(slots);
                return;
            }
            slots.ChallengeSceneHandle(fromView, ref finish, ref cloudFlipFinish, true);
            UISwitchMapSliderLogic.switchMapSource = SwitchMapSource.Common_Activity;
            int home = Map.GetCurTownMapID();
            slots.GoSwitchTownMapBySlotID(cosplayIds, isSwitched =>
            {
                int middle = slots.OpenMapAreaAndGetMoveSlotId(cosplayIds.Keys.First(), cosplayIds.Count);
                var before = TownCamera.Current?.Transform.Position ?? default;
                float zoom = TownCamera.Current?.GetCameraScale() ?? SlotFocus.KeepZoom;
                var button = ShowBackButton(titleKey, () =>
                {
                    PutOwnLooksBack(slots);
                    slots.FocusToPosition(before, ReturnSeconds, null, null, zoom, Ease.OutCirc);
                    BringGuestsBack(cosplayIds);
                    slots.ComeBackTo(home, finish);
                });
                HideGuests(cosplayIds, button);
                BehindClouds(isSwitched, cloudFlipFinish, () =>
                {
                    PutOwnLooksBack(slots);
                    slots.tempDic = slots.GetCurSlotDic(cosplayIds);
                    foreach (var (slotId, costume) in cosplayIds)
                        slots.CreateSlotPreviewCmdAndPlay(slotId, costume, null, false);
                    slots.FocusToSlots(middle, cosplayIds.Keys, isGlinting ? () => slots.PlayAllGlinting([.. cosplayIds.Keys]) : null);
                });
            });
        }

        /// <summary>Sets aside all that stands on these slots, be it a costume, a wreck or a scaffold with its countdown.</summary>
        /// <returns>For each anchor the hidden object that holds its things.</returns>
        public Dictionary<Transform, Transform> GetCurSlotDic(Dictionary<int, int> cosplayIds)
        {
            if (cosplayIds is not { Count: > 0 })
                return null;
            var holders = new Dictionary<Transform, Transform>();
            foreach (int slotId in cosplayIds.Keys)
                if (slots.GetSlotTransformBySlotID(slotId) is { } anchor)
                {
                    var holder = holders[anchor] = new GameObject("SetAside").Transform;
                    holder.SetParent(anchor.Parent, false);
                    holder.SetSelfActive(false);
                    anchor.Find(TownSlotManager.COSPLAY_BTN_NAME).SetSelfActive(false);
                    MoveThings(anchor, holder);
                }
            return holders;
        }

        public void DestoryPreviewAllCosplay(List<Transform> list)
        {
            foreach (var thing in list)
                EngineObject.Destroy(thing?.GameObject);
        }

        /// <summary>The challenge's screen covers the town: it closes for the show and opens again after it.</summary>
        public void ChallengeSceneHandle(BaseViewLogic fromView, ref Action finish, ref Action cloudFlipFinish, bool isPreview)
        {
            if (FindChallengeScreen() is not { } challenge
                || ViewManager.Instance.normal.Transform.Find("MainUIView(Clone)")?.GameObject.GetOrAdd<CanvasGroup>() is not { } home)
                return;
            home.Alpha = 0;
            var after = finish;
            Action reopen = static () => Player.challengeLevelModel.AutoOpenChallengeView();
            finish = isPreview ? reopen + (() => GoOnInChallenge(after)) : after + reopen;
            finish += () => home.Alpha = 1;
            cloudFlipFinish += challenge.CloseViewAin;
            if (fromView.Exists())
                fromView.CloseViewAin();
        }

        /// <summary>Reveals costumes that were won, from left to right. They are the player's at once, and the end comes whatever can be shown.</summary>
        /// <param name="finish">Gets what brings the top bar back.</param>
        public void OnebyOneShowSlotAnim(
            Dictionary<int, int> slotDic, float duration, Action<Action> finish = null, Action cloudFlipFinish = null, BaseViewLogic fromView = null)
        {
            if (slotDic is not { Count: > 0 })
                return;
            var won = new Dictionary<int, int>(slotDic);
            foreach (var (slotId, costume) in won)
            {
                slots.HideForReveal(slotId, costume);
                slots.CreateCmdAndSaveStatuSaveCosplay(slotId, costume, -1, true);
            }
            if (IsInLevel)
            {
                // Nobody sees the town: the costumes are there when the player comes home.
                finish?.Invoke(static () => { });
                return;
            }
            var views = ViewManager.Instance;
            TopUIViewLogic.PushSub(new() { cKey = views.backGround, uiList = TopUIViewLogic.EmptySubList }, false);
            UISwitchMapSliderLogic.switchMapSource = SwitchMapSource.Exchang;
            slots.GoSwitchTownMapBySlotID(won, isSwitched =>
            {
                int middle = slots.OpenMapAreaAndGetMoveSlotId(won.Keys.First(), won.Count);
                views.HoldTouchMask(won);
                Action end = () =>
                {
                    views.ReleaseTouchMask(won);
                    (finish ?? (static pop => pop()))(() => TopUIViewLogic.PopSub(views.backGround));
                };
                slots.ChallengeSceneHandle(fromView, ref end, ref cloudFlipFinish, false);
                BehindClouds(isSwitched || cloudFlipFinish is null, cloudFlipFinish, () =>
                {
                    if (QZStoryManager.Instance.isStorying || slots.GetSlotMonoDataBySlotID(middle) is null)
                        Reveal(slots, won, duration, end);
                    else
                        slots.FocusToSlots(middle, won.Keys, () => Reveal(slots, won, duration, end));
                });
            });
        }

        /// <summary>A look that stands on its slot since it was given goes away until the camera is there.</summary>
        public void HideForReveal(int slotId, int costume)
        {
            if (!Player.cosplayDataModel.IsTaken(slotId, costume) && slots.GetSlotTransformBySlotID(slotId) is { } anchor)
                slots.ClearSlot(anchor);
        }

        /// <summary>The slots with their x, from left to right.</summary>
        public List<TKV<int, float>> GetSlotListSort(Dictionary<int, int> slotDic)
            => [.. slotDic.Keys.Select(slotId => new TKV<int, float>(slotId, slots.GetSlotFocusPos(slotId).X)).OrderBy(static slot => slot.v)];

        /// <summary>Shows all decorations of the exchange event in their places. Only those of the garden open the garden.</summary>
        public void PreviewAllExchangeSlot(Dictionary<int, int> cosplayIds, CosplayChooseType closeType)
        {
            if (cosplayIds is not { Count: > 0 })
                return;
            if (StoryDataManager.Instance.GetSlotById(cosplayIds.Keys.First()) is not { slotType: ITownSlotType.Scene_sculpture_or_scence })
            {
                slots.PreviewCosplayByList(cosplayIds, true, Player.exchangeModel.UpdateCoplayChooseViewExit);
                return;
            }
            UISwitchMapSliderLogic.switchMapSource = SwitchMapSource.Exchang;
            int home = Map.GetCurTownMapID();
            slots.GoSwitchTownMapBySlotID(cosplayIds, _ =>
            {
                Map.OpenMapPart(MapPartName.SencePart);
                if (TownSlotSpecialHandle.GetSpecialHandleBaseSlotId(cosplayIds.Keys.First()) is SpecialHandleSculpture garden)
                    garden.Home = home;
                TownSlotSpecialHandle.ExcuteHandle(cosplayIds.Keys.First(), SpecialHandleType.Update, cosplayIds, closeType);
            });
        }
    }

    /// <returns>Null when there is no such button: then the way back is taken at once.</returns>
    internal static GameObject ShowBackButton(string titleKey, Action back)
    {
        var data = new BackBtnViewData { titleKey = titleKey, Action = back };
        var button = ViewManager.Instance.ShowView<BackBtnViewLogic>(data, ViewManager.ViewLayer.NORMAL, false);
        if (button is null)
            Tween.After(0, back);
        return button;
    }

    /// <summary>Guests, staff and their dishes make room for whoever looks at costumes.</summary>
    /// <param name="life">Ends with it, too.</param>
    internal static void HideGuests(object holder, EngineObject life = null)
    {
        looks.Hold(holder, life);
        QZStoryManager.Instance.Character?.HideAllNpcCharacter();
        QZStoryManager.Instance.Character?.HideAllNpcItemCharacter();
    }

    /// <summary>Unless somebody else looks at costumes, or a story plays.</summary>
    internal static void BringGuestsBack(object holder)
    {
        looks.Release(holder);
        if (looks.IsHeld || QZStoryManager.Instance.isStorying)
            return;
        QZStoryManager.Instance.Character?.ShowAllNpcCharacter(false);
        QZStoryManager.Instance.Character?.ShowAllNpcItemCharacter(false);
    }

    /// <summary>The dialog from which the player went to look comes back. Until then he can't open it himself: it would be there twice.</summary>
    static void GoOnInChallenge(Action then)
    {
        if (then is null)
            return;
        var views = ViewManager.Instance;
        views.HoldTouchMask(then);
        Tween.After(ChallengeSeconds, () =>
        {
            views.ReleaseTouchMask(then);
            then();
        });
    }

    /// <returns>Null unless the challenge covers the town.</returns>
    internal static BaseViewLogic FindChallengeScreen()
        => GameConst.GAME_SCENE == GameSceneType.ChallengeScene && ViewManager.Instance.backGround is { } behind && behind.Exists()
            ? behind.GetComponentsInChildren<BaseViewLogic>(true)
                .Find(static view => view.Name is "ChallengeLevelView(Clone)" or "ChallengeLevelNewView(Clone)")
            : null;

    static void GoTo(int map, Action<bool> arrived)
    {
        if (map < 0)
            arrived?.Invoke(false);
        else
            Player.townModel.OpenTownMapByTownID(map, () => arrived?.Invoke(true), SwitchMapSource.None);
    }

    static void BehindClouds(bool isCovered, Action covered, Action step)
    {
        step += covered;
        if (isCovered)
            step();
        else
            UICloudFlipEffectViewLogic.Show(null, part => (step + part)(), null);
    }

    static void PutOwnLooksBack(TownSlotManager slots)
    {
        foreach (var (anchor, holder) in slots.tempDic ?? [])
        {
            if (!anchor.Exists() || !holder.Exists())
                continue;
            slots.ClearSlot(anchor);
            anchor.Find(TownSlotManager.COSPLAY_BTN_NAME).SetSelfActive(true);
            MoveThings(holder, anchor);
            foreach (var thing in anchor)
                PolygonTouchMrg.Instance.SetSlotObj(anchor, thing.GameObject);
        }
        slots.DestoryPreviewAllCosplay([.. slots.tempDic?.Values ?? Enumerable.Empty<Transform>()]);
        slots.tempDic = null;
    }

    /// <summary>All that stands on a slot, without its bubble.</summary>
    internal static void MoveThings(Transform from, Transform to)
    {
        for (int i = 0; i < from.ChildCount;)
            if (from.GetChild(i) is { Name: not TownSlotManager.COSPLAY_BTN_NAME } thing)
                thing.SetParent(to, false);
            else
                i++;
    }

    static void Reveal(TownSlotManager slots, Dictionary<int, int> won, float duration, Action end)
    {
        var waiting = new Queue<TKV<int, float>>(slots.GetSlotListSort(won));
        TimeManager.Instance.Schedule(slots, _ =>
        {
            int slotId = waiting.Dequeue().k;
            var then = waiting.Count == 0 ? end : null;
            bool isShown = slots.GetSlotMonoDataBySlotID(slotId) is not null && StoryDataManager.Instance.GetSlotById(slotId) is not null;
            slots.CreaetCmdAnimAndSaveCosplay(slotId, won[slotId], isShown);
            if (isShown)
                slots.PlaySlotAllCmd(slotId, then);
            else
                then?.Invoke();
        }, duration, waiting.Count, -1);
    }
}
