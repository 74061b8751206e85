using QTK;

/// <summary>Takes the cells of a chest or list that closes to where each reward is kept. The player has the rewards already.</summary>
sealed class CellFlight : IDisposable
{
    const float FlySeconds = 0.6f;

    readonly ResLoader loader = new();

    /// <summary>Lifts the cells off their screen, which may close then.</summary>
    public CellFlight(IEnumerable<AwardItemLogic> cells)
    {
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

    /// <summary>To its counter, or into the Play button if the top bar doesn't count it.</summary>
    public void Send(AwardItemLogic cell, Action land)
    {
        var reward = cell.ItemVo;
        if (reward.id == (int)EItemID.Coin)
        {
            cell.SetSelfActive(false);
            Player.itemDataModel.OpenRewardView(reward, land, cell.Transform, null, RewardType.SingleCoin, 1);
            return;
        }
        var counter = CounterOf((EItemID)reward.id);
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
}
