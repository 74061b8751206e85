using QTK;

/// <summary>Takes the cells of a chest or list that closes to where each reward is kept. The player has the rewards already.</summary>
sealed class CellFlight : IDisposable
{
    const float FlySeconds = 0.6f;

    readonly ResLoader loader = new();
    readonly bool isNew;

    /// <summary>Lifts the cells off their screen, which may close then.</summary>
    /// <param name="isNew">False if the counters show these items already.</param>
    public CellFlight(IEnumerable<AwardItemLogic> cells, bool isNew = true)
    {
        this.isNew = isNew;
        foreach (var cell in cells)
        {
            cell.Transform.KillTweens(true);
            cell.Transform.SetParent(ViewManager.Instance.canvas.Transform, true);
            cell.Text.FadeTo(0, 0.3);
            if (cell.spriteName.IsNotNullAndEmpty())
                cell.SetSprite(loader.LoadSync<Sprite>(cell.spriteName));
        }
    }

    public void Dispose() => loader.Dispose();

    /// <summary>To its counter, or into the Play button if the top bar doesn't count it. Where neither is in sight, it goes where it is.</summary>
    public void Send(AwardItemLogic cell, Action land)
    {
        var reward = cell.ItemVo;
        var counter = CounterOf((EItemID)reward.id);
        if (isNew && reward.id == (int)EItemID.Coin && counter is not null)
        {
            cell.SetSelfActive(false);
            Player.itemDataModel.OpenRewardView(reward, land, cell.Transform, null, RewardType.SingleCoin, 1);
            return;
        }
        if ((counter ?? PlayButton()) is not { } target)
        {
            cell.Transform.ScaleTo(0, 0.3).SetEase(Ease.InBack).OnComplete(land);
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
            land();
        });
    }

    /// <summary>Null for items that the top bar doesn't count, or not at this place.</summary>
    static Transform CounterOf(EItemID item)
    {
        (TopUIInfoType Part, string Icon)? counter = item switch
        {
            EItemID.Coin => (TopUIInfoType.COIN, "GoldIcon"),
            EItemID.Star => (TopUIInfoType.STAR, "StarIcon"),
            EItemID.Money => (TopUIInfoType.MONEY, "MoneyIcon"),
            EItemID.ProsperousNums => (TopUIInfoType.BOOMING, "BoomingIcon"),
            _ => null,
        };
        return counter is var (part, icon) && ViewManager.viewLogicList.OfType<TopUIViewLogic>().FirstOrDefault() is { } bar
            && bar.m_AllSubVisible.GetValueOrDefault(part) ? bar.GetSubView(part).Transform.FindChildRecursion(icon) : null;
    }

    /// <summary>Null where it is out of sight.</summary>
    static Transform PlayButton()
    {
        Transform button = null;
        EventManager.Instance.DispatchEvent(UserEventType.SIGNIN_PROP_FLY, (Action<object>)(node => button = node as Transform));
        return button is { GameObject.ActiveInTree: true } && button.GetComponentInParent<MainUIViewLogic>() is not { m_SubVisible: false } ? button : null;
    }
}
