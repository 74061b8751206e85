using System.Collections;
using QTK;

/// <summary>Takes a claimed chest's cells to where each reward is kept. It outlives the chest, and always ends with touches and pop-ups free.</summary>
sealed class ChestFlight
{
    const float FlySeconds = 0.6f;
    const float PickerDelay = 1.3f;
    /// <summary>A cell that nobody reports as landed counts as landed after this.</summary>
    const float LongestFlight = 4;
    /// <summary>The picker shows a slot's newest costume.</summary>
    const int NewestCostume = 10000;
    const int SceneEventSource = 9;

    readonly List<AwardItemLogic> cells;
    readonly HashSet<AwardItemLogic> flying;
    readonly TaskView_openbox_nodeData chest;
    readonly EItemChgReason reason;
    readonly ResLoader loader = new();

    /// <summary>Lifts the cells off the chest, which may close then.</summary>
    public ChestFlight(List<AwardItemLogic> awardList, TaskView_openbox_nodeData chest, EItemChgReason reason)
    {
        (cells, flying, this.chest, this.reason) = ([.. awardList], [.. awardList], chest, reason);
        foreach (var cell in cells)
        {
            cell.Transform.KillTweens(true);
            cell.Transform.SetParent(ViewManager.Instance.canvas.Transform, true);
            cell.Text.FadeTo(0, 0.3);
            if (cell.spriteName.IsNotNullAndEmpty())
                cell.SetSprite(loader.LoadSync<Sprite>(cell.spriteName));
        }
    }

    static TouchManager Host => TouchManager.Instance;

    public void Start()
    {
        ViewManager.Instance.HoldTouchMask(this);
        Host.StartRoutine(Fly());
    }

    IEnumerator Fly()
    {
        yield return Wait.Seconds(0.1f);
        if (cells.Count == 0)
            AfterLastLanding(false);
        bool pickerWaits = !chest.isUseOutData && !cells.TrueForAll(cell => RewardPicture.IsCostume(cell.ItemVo));
        foreach (var cell in cells)
        {
            yield return Wait.Seconds(0.2f);
            Host.After(LongestFlight, () => Land(cell));
            if (RewardPicture.IsCostume(cell.ItemVo))
                Host.After(pickerWaits ? PickerDelay : 0, () => TryOn(cell));
            else
                Host.After(0, () => Send(cell));
        }
    }

    void TryOn(AwardItemLogic cell)
    {
        var costume = (ItemRewardVO)cell.ItemVo;
        var choice = new CosplayChoose_PreviewOwn { slotId = costume.id, isFocus = true };
        if (!chest.isUseOutData)
        {
            choice.previewCosplayId = NewestCostume;
            ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false);
        }
        else if (Player.cosplayDataModel.IsTaken(costume.id, costume.itemValue))
        {
            TownSlotManager.Instance.CreateSlotPreviewCmdAndPlay(costume.id, costume.itemValue, null, false);
            choice.selectCosplayIndex = costume.itemValue;
            ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false);
        }
        Land(cell);
    }

    void Send(AwardItemLogic cell)
    {
        var reward = cell.ItemVo;
        Player.itemDataModel.GetItem(reward.id, reward.num, reason, chest.reportTag);
        if (IsProsperity(cell) && chest.reportTag == InfoReportSource.SceneEventGet)
            ProsperityLevelManager.Instance.EventDotMethod(SceneEventSource, reward.num);
        if (reward.id == (int)EItemID.Coin)
        {
            cell.SetSelfActive(false);
            Player.itemDataModel.OpenRewardView(reward, () => Land(cell), cell.Transform, null, RewardType.SingleCoin, 1);
            return;
        }
        var counter = CounterOf((EItemID)reward.id);
        if ((counter ?? PlayButton()) is not { } target)
        {
            cell.Transform.ScaleTo(0, 0.3).SetEase(Ease.InBack).OnComplete(() => Land(cell));
            return;
        }
        ComponentUtil.CreateGameObject(loader.LoadSync<GameObject>(reward.id == (int)EItemID.Money ? "Effect_tuowei_zhuanshi_1" : "Sign_tuowei"),
            cell.Transform)
            .Transform.SetAsFirstSibling();
        AudioManager.Instance.PlayEffect("sound_feiwu");
        cell.Transform.ScaleTo(0.6f, 0.7);
        var middle = cell.Transform.Position + new Vector3(-1, counter is null ? -1 : 1, 0);
        CurveMoveList.GetEntity().StartMove(FlySeconds, 0.05f, middle, target.Position, [cell.Transform], _ =>
        {
            AudioManager.Instance.PlayEffect("sound_xiangqian");
            if (target.Exists())
                ComponentUtil.SequenceScalAnim(target, RewardMotion.kvpPropBtn);
            Land(cell);
        });
    }

    void Land(AwardItemLogic cell)
    {
        if (!flying.Remove(cell))
            return;
        bool isCostume = RewardPicture.IsCostume(cell.ItemVo);
        if (!isCostume)
            EventManager.Instance.DispatchEvent(UserEventType.ITEM_UPDATE, cell.ItemVo.id);
        cell.DestroyGameObjGracefully();
        if (flying.Count == 0)
            AfterLastLanding(isCostume);
    }

    /// <summary>A day's gift leads back to the tasks, unless a costume has just opened the picker.</summary>
    void AfterLastLanding(bool wasCostume)
    {
        if (chest.boxType >= 1 || wasCostume)
        {
            End();
            return;
        }
        Host.After(0.3f, () => TaskViewLogic.Show(null, null));
        Host.After(0.3f, End);
    }

    void End()
    {
        loader.Dispose();
        ViewManager.Instance.ReleaseTouchMask(this);
        MainPopManager.Instance.ReleasePopUps(this);
        if (chest.JudgeCloseShowViewCount)
            EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
        if (cells.Exists(IsProsperity))
            EventManager.Instance.DispatchEvent(UserEventType.PLAY_ANIM_PROSPERITY, (Func<bool>)ProsperityLevelManager.Instance.JudgeIsCanUpgrade);
    }

    /// <summary>Null for items that the top bar doesn't count.</summary>
    static Transform CounterOf(EItemID item)
    {
        Transform icon = null;
        EventManager.Instance.DispatchEvent(UserEventType.PLAY_COLLECT_ANIM, (Action<object[]>)(nodes => icon = (item, nodes) switch
        {
            (EItemID.Star, [Transform stars, _, _, _]) => stars.FindChildRecursion("StarIcon"),
            (EItemID.Money, [_, _, Transform diamonds, _]) => diamonds.FindChildRecursion("MoneyIcon"),
            (EItemID.ProsperousNums, [_, _, _, Transform prosperity]) => prosperity.FindChildRecursion("BoomingIcon"),
            _ => null,
        }));
        return icon;
    }

    static Transform PlayButton()
    {
        Transform button = null;
        EventManager.Instance.DispatchEvent(UserEventType.SIGNIN_PROP_FLY, (Action<object>)(node => button = node as Transform));
        return button;
    }

    static bool IsProsperity(AwardItemLogic cell) => !RewardPicture.IsCostume(cell.ItemVo) && cell.ItemVo.id == (int)EItemID.ProsperousNums;
}
