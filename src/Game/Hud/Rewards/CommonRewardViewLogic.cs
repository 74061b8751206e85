/*
 * Flies one to ten icons from a starting point to a counter, then closes and calls the opener
 * back. OnEnter takes the target from the data or asks for the top bar's counters by event; the
 * answer has to come before the dispatch returns, since the target is checked right after.
 * PlayCollectCoinAnim picks the kind and queues the icons, and Launch sends them off one after
 * another. Arrive gets each icon's index: the first starts the count, the last releases the
 * pop-ups and schedules the close.
 */
using System.Globalization;
using QTK;

/// <summary>
/// Lets a reward fly to the counter that keeps it, which counts it up. The player has it already; this only shows it, and nothing pops up meanwhile.
/// </summary>
[PrefabPath("CommonRewardView")]
public sealed class CommonRewardViewLogic : BaseViewLogic
{
    /// <summary>Which item a reward is, where on the top bar it lands, and what flies there.</summary>
    readonly record struct Kind(EItemID Item, int Place, string Target, int Model, string Icon = null);

    const int MostCoins = 10;
    const float FlySeconds = 0.9f;
    const float NextAfter = 0.13f;
    const float CloseAfter = 0.5f;
    const int BowPoints = 11;
    /// <summary>A reward that starts almost straight above or below its target flies in a curve to the side.</summary>
    const float Above = 0.5f;

    /// <summary>
    /// RewardType is the index into this table, so its order has to match the enum. Places go in
    /// threes, for the target, its figure and the bar: energy uses 9, 10 and 11.
    /// </summary>
    static readonly Kind[] kinds =
    [
        new(EItemID.Coin, 0, "GoldIcon", 0),
        new(EItemID.Coin, 0, "GoldIcon", 1),
        new(EItemID.Money, 3, "MoneyIcon", 1, "ui_commo_big_diamond"),
        new(EItemID.Money, 3, "MoneyIcon", 1, "ui_common_BigGemMore"),
        new(EItemID.Coin, 0, "GoldIcon", 1, "common_gold_big_new"),
        new(EItemID.ProsperousNums, 6, "MoneyIcon", 2),
        new(EItemID.Energy, 9, "EntertainIconBg", 3),
        new(EItemID.Star, 12, "StarIcon", 1, "ui_common_star"),
    ];

    /// <summary>A coin, something larger, prosperity, energy.</summary>
    public List<GameObject> GoldPrefabList = [];
    /// <summary>Sparks where the first one lands.</summary>
    public GameObject GoldFollowPrefab;
    public Transform InitialPosition;

    [NotCopied] public CommonRewardViewData Data;
    /// <summary>
    /// The amount the player has with the reward included, how many icons fly, and the number of
    /// the next one to start.
    /// </summary>
    [NotCopied] public int coinNum, showNum, coinIndex;

    readonly Queue<Transform> icons = [];
    Kind kind;
    Transform target;
    Text counter;
    TopUIViewLogic topBar;

    bool IsCoin => kind.Item == EItemID.Coin;

    public override void OnEnter()
    {
        Data = DataOrNew<CommonRewardViewData>();
        MainPopManager.Instance.HoldPopUps(this);
        GoldFollowPrefab.SetActive(false);
        foreach (var model in GoldPrefabList)
            model.SetActive(false);
        if (Data.rewardVo is null)
        {
            ExitView();
            return;
        }
        if (Data.endTrans.Exists())
            PlayCollectCoinAnim(null);
        else
            DispatchEvent(UserEventType.SETTLEMENT_COIN_COLLECT_ANIM, (Action<object[]>)PlayCollectCoinAnim);
        // The opener has named no target.
        if (!target.Exists())
            ExitView();
    }

    /// <param name="datas">The top bar's counters: each with its figure and the bar.</param>
    public void PlayCollectCoinAnim(object[] datas)
    {
        // A type beyond the table yields a default Kind, which is taken for None and replaced by
        // plain coins. This counts on None being the enum's zero.
        kind = kinds.ElementAtOrDefault((int)Data.rewardType) is { Item: not EItemID.None } known ? known : kinds[0];
        coinNum = Player.itemDataModel.GetItemNum((int)kind.Item);
        // A target from the data leaves counter and topBar empty, so no figure is counted up by
        // this view.
        if (Data.endTrans.Exists())
            target = Data.endTrans;
        else if (datas?[kind.Place] is Transform place)
        {
            target = place.Find(kind.Target) ?? place;
            (counter, topBar) = (datas[kind.Place + 1] as Text, datas[kind.Place + 2] as TopUIViewLogic);
        }
        // 25 coins fly as 10 icons and 4 as 4. The other models fly as a single icon that bears
        // the number.
        showNum = kind.Model == 0 ? Math.Min(Data.rewardVo.num, MostCoins) : 1;
        if (showNum < 1)
        {
            // Clears the target so that OnEnter, which checks it next, closes the view.
            target = null;
            return;
        }
        var from = Data.posStar == default ? InitialPosition.Position : Data.posStar;
        for (int i = 0; i < showNum; i++)
            icons.Enqueue(MakeIcon(from));
        Launch();
    }

    public void ExitView()
    {
        GoldFollowPrefab.SetActive(false);
        CloseView(false);
        // Also called when there was nothing to fly, so the opener can go on either way.
        Data.callBack?.Invoke();
    }

    /// <summary>
    /// A type beyond the table gives model 0, which agrees with the fallback in
    /// PlayCollectCoinAnim. The list needs an entry for each model from 0 to 3.
    /// </summary>
    public GameObject GetGoldPrefab(RewardType type) => GoldPrefabList[kinds.ElementAtOrDefault((int)type).Model];

    Transform MakeIcon(Vector3 from)
    {
        var icon = CloneGamemObject(GetGoldPrefab(Data.rewardType), Transform, default).Transform;
        icon.Position = from;
        if (kind.Icon is not null && icon.Find("awardContent/awardIcon")?.GetComponent<Image>() is { } picture)
        {
            picture.Sprite = Load<Sprite>(kind.Icon);
            picture.SetNativeSize();
        }
        if (kind.Model == 0)
            return icon;
        // Only an int 2 in first place matches, and only for model 1; otherwise the single label
        // is shown.
        bool isDouble = kind.Model == 1 && Data.paramsArgs is [2, ..];
        Write(icon.Find("awardContent/singleText"), !isDouble);
        Write(icon.Find("awardContent/doubleText"), isDouble);
        return icon;
    }

    void Write(Transform label, bool isShown)
    {
        label.SetSelfActive(isShown);
        if (isShown && label.Exists())
            label.GetComponent<Text>().Value = string.Create(CultureInfo.InvariantCulture, $"x{Data.rewardVo.num}");
    }

    void Launch()
    {
        if (!target.Exists())
            ExitView();
        // An empty queue ends the chain of launches; from then on the last Arrive leads to the
        // close.
        if (!target.Exists() || !icons.TryDequeue(out var icon))
            return;
        int index = coinIndex++;
        icon.SetSelfActive(true);
        var path = UIAnimationExtend.GetBeizerList(icon.Position, BendOf(icon.Position, index), target.Position, BowPoints, true);
        icon.DoLocalMovePathAnim(path, FlySeconds, 0, Arrive, index, Ease.InOutSine, true);
        Shrink(icon);
        // Ten coins start 0.13 seconds apart: the last leaves at about 1.17, lands at 2.07, and
        // the view closes at 2.57. Every third one makes a sound.
        this.After(NextAfter, () =>
        {
            if (index % 3 == 0)
                PlaySound(IsCoin ? "sound_coins_fly" : "sound_feiwu");
            Launch();
        });
    }

    /// <summary>The control point of a coin's curve. Three curves take turns, so that the coins spread.</summary>
    Vector3 BendOf(Vector3 from, int index)
    {
        var way = target.Position - from;
        if (!Data.isClockwise)
            return new(from.X + 50 / Display.PixelsPerUnit, from.Y + 50 / Display.PixelsPerUnit, 0);
        bool isBelow = MathF.Abs(way.X) < Above;
        // With the target 4 to the right and 2 up, the bends lie at (1, 1.5), (3, 0.5) and (2.4,
        // 1.6) from the start. With it only 0.2 to the right, X becomes -0.6, 0 and 0.6 instead,
        // as a share of so small a distance would not spread the coins.
        return (index % 3) switch
        {
            0 => new(from.X + (isBelow ? -0.6f : 0.25f * way.X), from.Y + 0.75f * way.Y, 0),
            1 => new(from.X + (isBelow ? 0 : 0.75f * way.X), from.Y + 0.25f * way.Y, 0),
            _ => new(from.X + (isBelow ? 0.6f : 0.6f * way.X), from.Y + 0.8f * way.Y, 0),
        };
    }

    void Shrink(Transform icon)
    {
        if (icon.Find("awardContent") is not { } content)
            return;
        switch (kind.Item)
        {
            case EItemID.ProsperousNums:
                // Growing and holding take 0.9 seconds, as long as the flight, so it vanishes at
                // the target. The last 0.2 seconds fit into CloseAfter.
                new Sequence().Append(content.ScaleTo(1.2f, 0.1)).AppendInterval(0.8).Append(content.ScaleTo(0, 0.2));
                break;
            case EItemID.Energy:
                content.ScaleTo(0.1f, 1);
                break;
            default:
                if (kind.Model == 0)
                    break;
                // Has to be a float: an int or a double in second place does not match, and the
                // scale stays 1.
                float scale = Data.paramsArgs is [_, float given, ..] ? given : 1;
                icon.LocalScale = new(scale, scale, 1);
                content.ScaleTo(0.4f * scale, FlySeconds).SetEase(Ease.InOutSine);
                break;
        }
    }

    void Arrive(int index)
    {
        // A single icon is first and last at once, so both blocks run for it.
        if (index == 0)
            Greet();
        if (index >= showNum - 1)
        {
            ShowAmount();
            MainPopManager.Instance.ReleasePopUps(this);
            this.After(CloseAfter, ExitView);
        }
        PlaySound(IsCoin ? "sound_coins_get" : "sound_xiangqian");
        if (kind.Item == EItemID.ProsperousNums || !target.Exists())
            return;
        // A bounce takes 0.134 seconds but coins land 0.13 apart, so the one before is ended
        // first.
        target.KillTweens(true);
        new Sequence().Append(target.ScaleTo(0.9f, 0.067).SetEase(Ease.InOutSine)).Append(target.ScaleTo(1, 0.067).SetEase(Ease.InOutSine));
    }

    /// <summary>When the first of the flying things arrives, the counter begins to rise.</summary>
    void Greet()
    {
        // The reward is already in coinNum, so the count starts below it: 500 after a gain of 30
        // runs from 470 to 500.
        int gain = Data.rewardVo.num;
        if (topBar.Exists() && IsCoin)
            topBar.PlayCoinAddedAnim(coinNum - gain, coinNum, 1);
        else if (topBar.Exists() && kind.Item == EItemID.Money)
            topBar.PlayMoneyAddedAnim(coinNum - gain, coinNum, 1);
        if (!target.Exists())
            return;
        GoldFollowPrefab.Transform.Position = target.Position;
        GoldFollowPrefab.SetActive(true);
    }

    /// <summary>Coins and diamonds count up by themselves.</summary>
    void ShowAmount()
    {
        // The "or" belongs to the pattern, so a missing counter rules out both items.
        if (counter.Exists() && kind.Item is EItemID.Energy or EItemID.Star)
            DispatchEvent(UserEventType.ITEM_UPDATE, (int)kind.Item);
    }

    static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);
}
