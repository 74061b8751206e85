/*
 * Draws one level's row in the prosperity list and runs its unlocking and claiming. updateView
 * stores the row's data, then ShowRewards fills the award cells and ShowState sets the locked,
 * claimable or claimed look. An upgrade event plays the unlocking clip on the matching row, and a
 * click on the claim button takes the reward, plays its clip and sends the prizes flying. Both
 * clips end by calling ShowState again, which puts the row back in step with the data. A claimed
 * costume leads on to the costume picker, with the list hidden meanwhile.
 */
using QTK;

/// <summary>A level on the prosperity screen: locked, ready to be claimed, or ticked off.</summary>
[PrefabPath("ProsperityLevelInfoItem")]
public sealed class ProsperityLevelInfoItemLogic : BaseTableItem
{
    const string LockClip = "ProsperityLevelInfoItem_lock_ani", ClaimClip = "ProsperityLevelInfoItem_clam_ani";
    const float ClaimedAlpha = 0.6f;
    const int ItemsInFirstRow = 2;

    public Animation itemUnlockAni;
    /// <summary>What slides in and out.</summary>
    public CanvasGroup contentNode;
    public GameObject lockBgNode, unLockBgNode, ForGuideNode, ClamBtn, Btn, LockIcon, DuiGouIcon, BgGlow, curBgNode;
    public AniButton LockTipBtn;
    public Transform DaGouEffectNode, lockEffect, FlyProsIconNode;
    public Transform SpecialRewardNode, rewardListTwoRow_one, rewardListTwoRow_two, rewardListOneRow_one;
    public GameObject normalRewardTwoRowNode, normalRewardOneRowNode;
    public ProsperityDigits BoomingLvNode;

    [NotCopied] public IProsperityVO data;

    /// <summary>The rewards that are shown.</summary>
    readonly List<ProsperityAwardItemLogic> awards = [];

    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;
    /// <summary>
    /// The screen is two parents up from the cell. The cast fails if the cell is placed in another
    /// kind of view.
    /// </summary>
    ProsperityLevelInfoViewLogic Screen => (ProsperityLevelInfoViewLogic)parentViewLogic.parentViewLogic;
    int curLevel => ((TableData)tableData).curLevel;

    /// <returns>Null without a view to load through.</returns>
    public static ProsperityAwardItemLogic CreateAwardItem(ItemVO vo, AMoreRewardData? specialData, Transform parent, BaseViewLogic parentViewLogic,
        bool cosplayUseBigImage)
    {
        if (!parentViewLogic.Exists() || parentViewLogic.Load<GameObject>("ProsperityAwardItem") is not { } template)
            return null;
        var cell = parentViewLogic.CloneGamemObject(template, parent, default).GetComponent<ProsperityAwardItemLogic>();
        // The flag goes in before InitView, which already chooses the costume's picture by it.
        cell.SetCosplayUseBigImage(cosplayUseBigImage);
        cell.InitView(vo, specialData, parentViewLogic);
        return cell;
    }

    /// <summary>Shows or hides an effect under a node; it is made when it is first shown.</summary>
    public static Transform SetEffectShow(bool value, Transform parent, string effectName, BaseViewLogic viewLogic)
    {
        if (!parent.Exists())
            return null;
        var effect = parent.Find(effectName);
        // The clone is given the effect's name, so the next Find meets it and no second one is
        // made. Hiding an effect that was never shown makes nothing and returns null.
        if (effect is null && value && viewLogic.Load<GameObject>(effectName) is { } template)
            effect = viewLogic.CloneGamemObject(template, parent, default).Name(effectName).Transform;
        effect?.SetSelfActive(value);
        return effect;
    }

    public static bool JudgeIsCosplayLock(int slotId, int cosplayId) => Player.cosplayDataModel.isCosplayLock(slotId, cosplayId);

    public override void OnEnter() => AddEventListener(UserEventType.UPGRADE_PROSPERITY_ITEM_UPDATE, UpdateItemUpgradeShow);

    public override void updateView(int idx, TableCellData data1)
    {
        var row = (TableData)data1;
        data = row.data;
        // While the screen reloads its cells, rows far from the current level are not redrawn: at
        // level 10 with a maximum of 6, level 16 is drawn and level 17 is not. data is set before
        // this return, so the upgrade event still compares against the right level.
        if (Screen.itemCellReloadData && Math.Abs(data.ID - row.curLevel) > row.maxCellTotalNum)
            return;
        // The names are written on each redraw, because NameForRewardGuide may have changed them
        // on this cell.
        GameObject.Name = row.isFirstCosplayReward ? "Guide_Prosperity_CosplayItem" : $"Level{data.ID}";
        ForGuideNode.Name = row.isFirstCosplayReward ? "Guide_Prosperity_CosplayItem_Bg" : "forGuide";
        (contentNode.GameObject.Name, Btn.Name) = (nameof(contentNode), nameof(Btn));
        BoomingLvNode.Show(data.ProsperityLevel, this);
        ShowRewards();
        ShowState();
    }

    /// <summary>The guide finds what it points at by these names.</summary>
    public void NameForRewardGuide() => (contentNode.GameObject.Name, ForGuideNode.Name, Btn.Name)
        = ("Guide_Prosperity_RewardItem", "Guide_Prosperity_RewardItem_Bg", "Guide_Prosperity_RewardItem_btn");

    /// <summary>
    /// After dt seconds the row slides in from 300 to -10 while it fades in, then settles at 0,
    /// which takes 0.4 seconds in all.
    /// </summary>
    public void EnterAnimation(float dt)
    {
        var row = contentNode.RectTransform;
        (row.AnchoredPosition, contentNode.Alpha) = (new(300, 0), 0);
        new Sequence().AppendInterval(dt).Append(row.AnchoredMoveXTo(-10, 0.2)).Join(contentNode.FadeTo(1, 0.2))
            .Append(row.AnchoredMoveXTo(0, 0.2)).SetTarget(this);
    }

    /// <summary>
    /// The way in, reversed: a short pull to -10, then out to 300. The fade joins only the second
    /// move.
    /// </summary>
    public void ExitAnimation(float dt) => new Sequence().AppendInterval(dt).Append(contentNode.RectTransform.AnchoredMoveXTo(-10, 0.2))
        .Append(contentNode.RectTransform.AnchoredMoveXTo(300, 0.2)).Join(contentNode.FadeTo(0, 0.2)).SetTarget(this);

    public void UpdateItemUpgradeShow(int tag, object dataParams)
    {
        // This compares references, so the event must carry the very object the row holds. Rows
        // with another level switch their mark off here, which moves the mark to the new level.
        curBgNode.SetActive(dataParams == data);
        if (dataParams == data && GameObject.ActiveSelf)
            UnlockAnimation();
    }

    public void UnlockAnimation()
    {
        AudioManager.Instance.PlayEffect("sound_fanrongdu_jiesuo");
        LockTipBtn.Interactable = false;
        // The lock and the claim button are both visible during the clip; ShowState decides
        // afterwards which of them stays.
        foreach (var part in (GameObject[])[ClamBtn, LockIcon, BgGlow])
            part.SetActive(true);
        SetEffectShow(true, lockEffect, "Effect_ui_locknode_1", this);
        this.PlayClip(itemUnlockAni, LockClip);
        // The callback comes 0.35 seconds before the clip's full length, and ShowState then stops
        // the clip, so its tail is not played.
        this.HoldTouchesFor(itemUnlockAni[LockClip].Length - 0.35, () =>
        {
            SetEffectShow(false, lockEffect, "Effect_ui_locknode_1", this);
            ShowState();
        });
    }

    public void OnClickLockTipBtn()
    {
        // An unfinished task is named first. A level without a task, or with its task done, gets
        // the general text.
        TipViewLogic.Show(data.TaskID > 0 && !Player.townTaskModel.IsTaskCompleteById(data.TaskID)
            ? ProsperityProgressPanel.TaskHint(data)
            : LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Tips2));
        ProsperityReports.Tip(1);
    }

    public void OnClickClamBtn()
    {
        // Claim gives null when there is nothing to hand out, and the pattern then fails: no
        // report, no clip, no flight.
        if (Prosperity.Claim(data) is not var (costumes, points))
            return;
        ProsperityReports.Claimed();
        float length = itemUnlockAni[ClaimClip].Length;
        unLockBgNode.SetActive(true);
        _awardItemLevelRewardEffect(true);
        // The awards fade to 0.6 over the length of the clip, so they reach the look that
        // ShowState sets at its end.
        _setAwardStatus(ClaimedAlpha, length);
        this.PlayClip(itemUnlockAni, ClaimClip);
        this.After(0.8, Tick);
        this.HoldTouchesFor(length, () =>
        {
            _awardItemLevelRewardEffect(false);
            // The row is put in its final state before the prizes leave from it. The costume
            // picker is handed to the points' flight as its callback, so it does not open here
            // directly.
            ShowState();
            FlyItems();
            Screen.FlyProsperityIconAct(FlyProsIconNode, points, () => TryOn(costumes));
        });
    }

    public ProsperityAwardItemLogic GetAwardItemLogicFormParant(Transform parent, ItemVO itemVO, AMoreRewardData? specialData, int index)
    {
        // Calls for one parent must go upward from index 0, as each hides the children after its
        // own. With three cells and two rewards, call 0 leaves only the first on, and call 1 adds
        // the second while the third stays off.
        for (int i = index; i < parent.ChildCount; i++)
            parent.GetChild(i).SetSelfActive(i == index);
        var cell = index < parent.ChildCount ? parent.GetChild(index).GetComponent<ProsperityAwardItemLogic>() : null;
        cell?.InitView(itemVO, specialData, this);
        cell ??= CreateAwardItem(itemVO, specialData, parent, this, false);
        cell.SetSpecialTextShow(false);
        return cell;
    }

    public void _setAwardStatus(float alpha, float timer) => awards.ForEach(award => award.ProsperityHadGotRewardStatus(alpha, timer));
    public void _awardItemLevelRewardEffect(bool value) => awards.ForEach(award => award.SetLevelRewardNodeVis(value));

    void ShowRewards()
    {
        var (items, specials) = (data.getItemRewardsList(), data.getSpecialRewardList());
        // One or two items fit the single row. With three, items 0 and 1 go to the first of two
        // rows and item 2 becomes index 0 of the second.
        bool hasTwoRows = items.Count > ItemsInFirstRow;
        normalRewardTwoRowNode.SetActive(hasTwoRows);
        normalRewardOneRowNode.SetActive(items.Count > 0 && !hasTwoRows);
        SpecialRewardNode.SetSelfActive(items.Count == 0);
        // Only the list is emptied; the cells stay under their parents and are filled again.
        awards.Clear();
        for (int i = 0; i < items.Count; i++)
            awards.Add(i >= ItemsInFirstRow
                ? GetAwardItemLogicFormParant(rewardListTwoRow_two, items[i], null, i - ItemsInFirstRow)
                : GetAwardItemLogicFormParant(hasTwoRows ? rewardListTwoRow_one : rewardListOneRow_one, items[i], null, i));
        // A special reward is shown only for a level without items, and only the first of them.
        if (items.Count == 0 && specials is [var special, ..])
            awards.Add(GetAwardItemLogicFormParant(SpecialRewardNode, null, special, 0));
    }

    void ShowState()
    {
        // At current level 5, level 6 is locked, while level 5 is claimable as long as isGotReward
        // is 0 and claimed once it is not.
        bool isReached = curLevel >= data.ID, isClaimed = isReached && data.isGotReward != 0;
        // Whatever a clip has moved is back in its place.
        itemUnlockAni.Stop();
        itemUnlockAni.Sample("rest", 0);
        DuiGouIcon.SetActive(isClaimed);
        unLockBgNode.SetActive(isClaimed);
        lockBgNode.SetActive(!isClaimed);
        ClamBtn.SetActive(isReached && !isClaimed);
        LockIcon.SetActive(!isReached);
        LockTipBtn.Interactable = !isReached;
        BgGlow.SetActive(false);
        curBgNode.SetActive(curLevel == data.ID);
        // A time of 0 sets the alpha at once and also ends a fade that is still running.
        _setAwardStatus(isClaimed ? ClaimedAlpha : 1, 0);
    }

    void Tick()
    {
        var effect = SetEffectShow(true, DaGouEffectNode, "effect_ui_dagou", this);
        // The effect is hidden, not destroyed, so SetEffectShow can find it and show it again.
        this.PlayClip(effect.GetComponent<Animation>(), "effect_ui_dagou_ani", () => effect.SetSelfActive(false));
    }

    /// <summary>Coins and diamonds go to their counters; the others have none here.</summary>
    void FlyItems()
    {
        foreach (var award in awards)
        {
            // Each flight takes its own hold on touches and is handed the release. Other items
            // only announce that their count changed, and a special reward has no ItemVo, so it
            // passes both branches.
            if (award.ItemVo?.id is (int)EItemID.Coin or (int)EItemID.Money)
                Player.itemDataModel.OpenRewardView(award.ItemVo, this.HoldTouches(), award.Transform, null,
                    award.ItemVo.id == (int)EItemID.Coin ? RewardType.SingleCoin : RewardType.SingMoney, 1);
            else if (award.ItemVo is { } item)
                ItemDataModel.NotifyChanged(item.id);
        }
    }

    /// <summary>The list comes back after the picker, in the town where the prize was claimed, unless the shop has led the player elsewhere.</summary>
    static void TryOn(List<AMoreRewardData> costumes)
    {
        // Null or an empty list ends here; of several costumes only the first is offered.
        if (costumes is not [var costume, ..])
            return;
        // The town is noted before the picker opens, because the player may be in another one when
        // it closes.
        int home = TownMapCtrl.Instance.GetCurTownMapID();
        var source = new CosplayChoose_Prosperity
        {
            slotId = costume.reward_id, selectCosplayIndex = costume.reward_num, unlock = true, isFocus = true,
            switchMapSource = SwitchMapSource.Prosperity,
            closeCallBack = wayOut =>
            {
                // Any way out but 0 closes the list for good. With 0 the list is shown again after
                // the return to the noted town, provided it still exists.
                if (wayOut != 0)
                    Prosperity.CloseProsLevelInfoView();
                else if (Prosperity.prosLevelInfoView.Exists())
                    TownSlotManager.Instance.ComeBackTo(home, static () => Prosperity.SetProsLevelInfoViewVis(true));
            },
        };
        // The list is hidden only once the picker is really there; otherwise the player would be
        // left with neither.
        if (ViewManager.Instance.ShowView<CosplayChoseViewLogic>(source, ViewManager.ViewLayer.NORMAL, false).Exists())
            Prosperity.SetProsLevelInfoViewVis(false);
    }
}
