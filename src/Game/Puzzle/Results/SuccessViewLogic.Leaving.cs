/*
 * Pays what is owed, flies star, coins and diamonds to the top bar and then moves on behind a
 * curtain. GoCollect starts it and asks the top bar for its places; PlayCollectAnimFinish takes
 * the answer and starts the flights. The first coin to land, the last thing to land, or the lack
 * of anything to fly calls Finish, which drops the curtain and runs Leave. isLeaving, isFlying and
 * isFinished keep the steps from running twice, while btnType and clickHome decide between the
 * next level and home.
 */
using QTK;

// What was won flies to its counters, and the player goes on: into the next level, or home.
public sealed partial class SuccessViewLogic
{
    const float ExitSeconds = 0.4f;
    const float StarSeconds = 0.5f;
    const float CellSeconds = 0.7f;
    const float NextCell = 0.2f;
    const float CurtainAfter = 0.2f;

    public Transform StartIcon;
    public Transform StartEffect;
    public GameObject CoinEffectModel, MoneyEffectModel;

    /// <summary>The way out was chosen; nothing on this screen answers any more.</summary>
    bool isLeaving;
    /// <summary>
    /// Tells GoCollect that the top bar has answered and the flights will call Finish.
    /// </summary>
    bool isFlying;
    bool isFinished;

    void GoCollect()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        // Paid before anything moves, so the animations only show what the player already has.
        Pay();
        if (!clickHome && btnType == BTNType.Next_Normal)
        {
            // Counts a chosen Next and keeps the number in the store; going home doesn't count.
            SaveNexts(Store.Get(NextsKey).ToInt() + 1);
            AnalyticInit.OnEvent("FunctionNext", """{"TapNext":1}""");
        }
        ShowInterstitial();
        ViewManager.Instance.SetTouchMaskVisible(true);
        // The top bar gets the callback as data and has to call it before this dispatch returns,
        // because isFlying is checked right after.
        DispatchEvent(UserEventType.PLAY_COLLECT_ANIM, (Action<object[]>)PlayCollectAnimFinish);
        // Without a top bar there is nowhere to fly to.
        if (!isFlying)
            Finish();
    }

    /// <summary>The top bar tells where its star, coins and diamonds are.</summary>
    public void PlayCollectAnimFinish(object[] datas)
    {
        // Anything but three leading Transforms leaves isFlying false, and GoCollect finishes
        // without flights.
        if (datas is not [Transform star, Transform gold, Transform money, ..])
            return;
        isFlying = true;
        // Only coins and diamonds have a counter to fly to. Sorting by id keeps the same kinds
        // together, one after the other.
        var cells = collectDic.FindAll(static cell => cell.ItemVo.id is (int)EItemID.Coin or (int)EItemID.Money);
        cells.Sort(static (a, b) => a.ItemVo.id.CompareTo(b.ItemVo.id));
        PlayFlyAnim(cells, star.Find("StarIcon"), gold.Find("GoldIcon"), money.Find("MoneyIcon"));
    }

    void PlayFlyAnim(List<SettlementElementLogic> list, Transform startTran, Transform goldTran, Transform moneyTran)
    {
        // Every cell plays its exit, also those that don't fly; the flights wait until that is
        // over.
        foreach (var cell in collectDic)
            PlayEnterExitAnim(over2AnimName, cell.animation);
        PlayEnterExitAnim(overAnimName, ViewAnimation);
        Schedule(_ =>
        {
            if (IsMainLine)
                FlyStar(startTran.Position);
            // With no cell to land, nobody else would call Finish. The star's flight isn't waited
            // for.
            if (list.Count == 0)
                Finish();
            for (int i = 0; i < list.Count; i++)
            {
                var cell = list[i];
                // Worked out here and not in the callback, because i is shared by the whole loop
                // and would have its end value by then.
                bool isLast = i == list.Count - 1;
                // Cells leave 0.2 seconds apart: the first after 0.01, the second after 0.2, the
                // third after 0.4.
                Schedule(_ => FlyCell(cell, cell.ItemVo.id == (int)EItemID.Coin ? goldTran : moneyTran, isLast), 0, 1, MathF.Max(0.01f, i * NextCell));
            }
        }, 0, 1, ExitSeconds);
    }

    void FlyStar(Vector3 target)
    {
        PlaySound("sound_main_xingxinghuafei_1");
        foreach (var ranking in (RankingTypeBaseModel[])[Player.rankingModel, Player.easterPreheatModel])
            ranking.AddLocalPlayerScore(1);
        StartIcon.ScaleTo(0.16f, StarSeconds).SetEase(Ease.InSine);
        // Effect and icon move together and land separately, so the sound and the counter wait for
        // the icon and come once.
        CurveMoveList.GetEntity().StartMove(StarSeconds, 0, StartIcon.Position + Vector3.UnitY, target, [StartEffect, StartIcon], landed =>
        {
            landed.SetSelfActive(false);
            if (landed != StartIcon)
                return;
            PlaySound("sound_main_xingxinghuafei_2");
            DispatchEvent(UserEventType.ITEM_UPDATE, (int)EItemID.Star);
        }, null, true);
    }

    void FlyCell(SettlementElementLogic cell, Transform target, bool isLast)
    {
        bool isCoin = cell.ItemVo.id == (int)EItemID.Coin;
        var flying = CloneGamemObject(isCoin ? CoinEffectModel : MoneyEffectModel, Transform, default).Transform;
        flying.LocalScale = new(1.2f);
        flying.Position = cell.Transform.Position;
        flying.SetSelfActive(true);
        if (isCoin)
            PlaySound("sound_coins_fly");
        // The control point lies up and to the right of the start, which bends the flight.
        CurveMoveList.GetEntity().StartMove(CellSeconds, 0, new(flying.Position.X + 2, flying.Position.Y + 2, 0), target.Position, [flying], landed =>
        {
            Destroy(landed.GameObject);
            if (isCoin)
                PlaySound("sound_coins_get");
            // Clears a punch left from the arrival before, so quick landings don't build upon each
            // other's scale.
            target.KillTweens(true);
            target.PunchScale(new(0.3f, 0.3f, 0), 0.25, 1);
            DispatchEvent(UserEventType.ITEM_UPDATE, cell.ItemVo.id);
            // The first coin already goes on, without waiting for what follows; the last cell does
            // so when there were no coins.
            if (isCoin || isLast)
                Finish();
        }, null, true);
    }

    /// <summary>Once, however many things are still in the air.</summary>
    void Finish()
    {
        if (isFinished)
            return;
        isFinished = true;
        // Relies on the order of EItemType: Cookbook and all types after it count as kitchen
        // things.
        var kitchen = collectDic.FindAll(static cell => ItemVO.GetItemType(cell.ItemVo.id) >= EItemType.Cookbook);
        if (kitchen.Count > 0)
            DispatchEvent(UserEventType.COOK_BOOK_PROP_ANIM, kitchen.Select(static cell => new ItemVO
            {
                id = cell.ItemVo.id, num = cell.ItemVo.id == (int)EItemID.CookBook ? 1 : cell.ItemVo.num,
            }).ToArray());
        Schedule(_ => UILOGO2Logic.Show(resLoader ??= new(), Leave), 0, 1, CurtainAfter);
    }

    /// <summary>Behind the curtain.</summary>
    void Leave()
    {
        // Read before the view closes, since the choice is still needed afterwards.
        bool wantsNext = btnType == BTNType.Next_Normal && !clickHome;
        CloseView(false);
        if (!IsMainLine)
        {
            LeaveChallenge(wantsNext);
            return;
        }
        GameConst.GAME_SCENE = GameSceneType.MainScene;
        int stage = Progress.GetGameDataVO(GameCSVType.MainLine).stage;
        // A wanted next level must exist. If not, the player goes home and is told there that the
        // levels are over.
        if (wantsNext && Progress.IsExistStage(stage))
        {
            Progress.DoPlayStageLogic();
            return;
        }
        // Whoever has won the very first level sees home for the first time.
        if (stage == 2)
            EventManager.Instance.DispatchEvent(UserEventType.ENTER_TOWN, null);
        Player.npcEmployModel.NpcEmployGuide();
        GoHome();
        if (wantsNext)
            CommonCompleteViewLogic.showLevelOver();
    }

    /// <summary>
    /// An automatic run plays on at once. Otherwise the challenge view opens, and home is prepared
    /// as well if the player didn't ask for the next.
    /// </summary>
    static void LeaveChallenge(bool wantsNext)
    {
        if (wantsNext && RobotPassLevelController.IsAutoPassLevel)
        {
            Progress.DoPlayStageLogic();
            return;
        }
        GameConst.GAME_SCENE = GameSceneType.ChallengeScene;
        Player.challengeLevelModel.OpenChallengeView(false);
        if (!wantsNext)
            GoHome();
    }

    static void GoHome()
    {
        var events = EventManager.Instance;
        events.DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData { isUpdata = true });
        events.DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, false);
        events.DispatchEvent(UserEventType.STAGE_TO_HOMESCENE_END, 2);
        // Puts the game type back to the main line, so a finished challenge doesn't decide what is
        // played from home.
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
    }
}
