/*
 * Ends the results screen in a single pass. GoCollect starts it, and FlyWhenSeen waits for a clear
 * view and then dispatches an event that hands PlayCollectAnimFinish to the top bar. When the bar
 * calls that with its counters, star, coins and diamonds set off; otherwise nothing flies. Both
 * ways meet in Finish, which draws a curtain, and behind it Leave picks the next level, the
 * challenge map or home. The flags only go from false to true, so one object serves one results
 * screen.
 */
using QTK;

/// <summary>What was won flies to its counters, and the player goes on: into the next level, or home.</summary>
public sealed class ResultsFlyOut(SuccessViewLogic results)
{
    const float ExitSeconds = 0.4f;
    const float StarSeconds = 0.5f;
    const float CellSeconds = 0.7f;
    const float NextCell = 0.2f;
    const float CurtainAfter = 0.2f;
    const float LookAgainAfter = 0.1f;

    /// <summary>The way out was chosen; nothing on this screen answers any more.</summary>
    public bool isLeaving;
    /// <summary>
    /// Set when the top bar hands over its counters. FlyWhenSeen reads it right after the event, so
    /// the answer has to come during the dispatch.
    /// </summary>
    bool isFlying;
    bool isFinished;

    static GameDataModel Progress => Player.gameDataModel;

    /// <summary>
    /// Collecting, declining the video and having watched it can each lead here; isLeaving lets
    /// only the first through, so that PayWin runs once.
    /// </summary>
    public void GoCollect()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        LevelRewards.PayWin();
        if (!results.clickHome && results.btnType == SuccessViewLogic.BTNType.Next_Normal)
            NextPresses.ReportNext();
        // Comes before FlyWhenSeen, so that the first look at IsCovered is taken after the
        // advertisement was asked for.
        results.Video.ShowInterstitial();
        ViewManager.Instance.HoldTouchMask(results);
        FlyWhenSeen();
    }

    /// <summary>What flies, and the next level's opening, wait until the player has put the postcard away.</summary>
    void FlyWhenSeen()
    {
        if (SDKManager.Instance.IsCovered)
        {
            results.After(LookAgainAfter, FlyWhenSeen);
            return;
        }
        results.DispatchEvent(UserEventType.PLAY_COLLECT_ANIM, (Action<object[]>)PlayCollectAnimFinish);
        // Without a top bar there is nowhere to fly to.
        if (!isFlying)
            Finish();
    }

    /// <summary>The top bar tells where its star, coins and diamonds are.</summary>
    public void PlayCollectAnimFinish(object[] datas)
    {
        if (datas is not [Transform star, Transform gold, Transform money, ..])
            return;
        isFlying = true;
        results.exchangeLogic?.PlayAnimation(ExchangeSettlementViewAniEnum.Ani_over);
        var cells = results.collectDic.FindAll(static cell => cell.ItemVo.id is (int)EItemID.Coin or (int)EItemID.Money);
        cells.Sort(static (a, b) => a.ItemVo.id.CompareTo(b.ItemVo.id));
        PlayFlyAnim(cells, star.Find("StarIcon"), gold.Find("GoldIcon"), money.Find("MoneyIcon"));
    }

    void PlayFlyAnim(List<SettlementElementLogic> list, Transform startTran, Transform goldTran, Transform moneyTran)
    {
        foreach (var cell in results.collectDic)
            results.PlayEnterExitAnim(SuccessViewLogic.over2AnimName, cell.animation);
        results.PlayEnterExitAnim(SuccessViewLogic.overAnimName, results.ViewAnimation);
        results.After(ExitSeconds, () =>
        {
            if (SuccessViewLogic.IsMainLine)
                FlyStar(startTran);
            // Nobody waits for the star: without coins or diamonds the end begins while it is
            // still in the air.
            if (list.Count == 0)
                Finish();
            for (int i = 0; i < list.Count; i++)
            {
                // Taken out of the loop for the delayed call, which runs when i has already
                // reached list.Count.
                var cell = list[i];
                bool isLast = i == list.Count - 1;
                // Three cells start after 0.01, 0.2 and 0.4 seconds, and each flies for 0.7, so
                // they land at about 0.71, 0.9 and 1.1.
                results.After(MathF.Max(0.01f, i * NextCell), () => FlyCell(cell, cell.ItemVo.id == (int)EItemID.Coin ? goldTran : moneyTran, isLast));
            }
        });
    }

    void FlyStar(Transform target)
    {
        AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_1");
        results.PiggyBankIcon?.PlayAim(false);
        results.StartIcon.ScaleTo(0.16f, StarSeconds).SetEase(Ease.InSine);
        List<Transform> star = [results.StartEffect, results.StartIcon];
        CurveMoveList.GetEntity().StartMove(StarSeconds, 0, results.StartIcon.Position + Vector3.UnitY, target.Position, star, landed =>
        {
            landed.SetSelfActive(false);
            // Effect and icon land separately. Only the icon goes on from here, or sound, bounce
            // and update would come twice.
            if (landed != results.StartIcon)
                return;
            AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_2");
            Hit(target);
            results.DispatchEvent(UserEventType.ITEM_UPDATE, (int)EItemID.Star);
        }, null, true);
    }

    void FlyCell(SettlementElementLogic cell, Transform target, bool isLast)
    {
        bool isCoin = cell.ItemVo.id == (int)EItemID.Coin;
        var flying = results.CloneGamemObject(isCoin ? results.CoinEffectModel : results.MoneyEffectModel, results.Transform, default).Transform;
        flying.LocalScale = new(1.2f);
        flying.Position = cell.Transform.Position;
        flying.SetSelfActive(true);
        if (isCoin)
            AudioManager.Instance.PlayEffect("sound_coins_fly");
        CurveMoveList.GetEntity().StartMove(CellSeconds, 0, new(flying.Position.X + 2, flying.Position.Y + 2, 0), target.Position, [flying], landed =>
        {
            EngineObject.Destroy(landed.GameObject);
            if (isCoin)
                AudioManager.Instance.PlayEffect("sound_coins_get");
            Hit(target);
            results.DispatchEvent(UserEventType.ITEM_UPDATE, cell.ItemVo.id);
            // The first coins to land start the end, even with diamonds still flying; without
            // coins the last diamonds do. Later calls stop at isFinished.
            if (isCoin || isLast)
                Finish();
        }, null, true);
    }

    /// <summary>A counter bounces when something lands on it.</summary>
    static void Hit(Transform counter)
    {
        // Cells can land 0.2 seconds apart while a bounce takes 0.25, so the old one is ended
        // before the next begins.
        counter.KillTweens(true);
        counter.PunchScale(new(0.3f, 0.3f, 0), 0.25, 1);
    }

    /// <summary>Once, however many things are still in the air.</summary>
    void Finish()
    {
        if (isFinished)
            return;
        isFinished = true;
        var kitchen = results.collectDic.FindAll(static cell => ItemVO.GetItemType(cell.ItemVo.id) >= EItemType.Cookbook);
        // A recipe carries its own id in num, so it is sent as 1; otherwise recipe 12 would count
        // as twelve.
        if (kitchen.Count > 0)
            results.DispatchEvent(UserEventType.COOK_BOOK_PROP_ANIM, kitchen.Select(static cell => new ItemVO
            {
                id = cell.ItemVo.id, num = cell.ItemVo.id == (int)EItemID.CookBook ? 1 : cell.ItemVo.num,
            }).ToArray());
        results.After(CurtainAfter, () => UILOGO2Logic.Show(results.resLoader ??= new(), Leave));
    }

    /// <summary>Behind the curtain.</summary>
    void Leave()
    {
        bool wantsNext = results.btnType == SuccessViewLogic.BTNType.Next_Normal && !results.clickHome;
        results.CloseView(false);
        if (!SuccessViewLogic.IsMainLine)
        {
            LeaveChallenge(wantsNext);
            return;
        }
        GameConst.GAME_SCENE = GameSceneType.MainScene;
        // The record has already moved on: stage 2 means that the first was just won, and a stage
        // that doesn't exist means that none is left.
        int stage = Progress.GetGameDataVO(GameCSVType.MainLine).stage;
        // The word game alone has no town to go home to.
        if ((wantsNext || GameConst.GAME_TYPE == GameConstType.SUB) && Progress.IsExistStage(stage))
        {
            Progress.DoPlayStageLogic();
            return;
        }
        // Whoever has won the very first level sees home for the first time.
        if (stage == 2)
            EventManager.Instance.DispatchEvent(UserEventType.ENTER_TOWN, null);
        CookBookManager.Instance.CookBookFunctionOpen();
        Player.npcEmployModel.NpcEmployGuide();
        // Has to come before GoHome, which dispatches MAIN_AUTO_POP_SHOW; the pop-ups are then
        // already asked for.
        ResultsPopUps.CheckMainPoPPanel();
        GoHome();
        if (!Progress.IsExistStage(stage))
            MainPopManager.Instance.Turns.Ask(HomeTurn.Ending, CommonCompleteViewLogic.showLevelOver);
    }

    /// <summary>
    /// Only the robot goes straight into another level, and only up to MaxChallengeLevel. A player
    /// who wants the next one gets the map, and stays there while the challenge is open.
    /// </summary>
    static void LeaveChallenge(bool wantsNext)
    {
        if (wantsNext && RobotPassLevelController.IsAutoPassLevel && Progress.challengeVO.level_id <= Player.challengeLevelModel.MaxChallengeLevel)
        {
            Progress.DoPlayStageLogic();
            return;
        }
        GameConst.GAME_SCENE = GameSceneType.ChallengeScene;
        ResultsPopUps.CheckMainPoPPanel();
        Player.challengeLevelModel.OpenChallengeView(false);
        // The older map may have run out during the level.
        if (!wantsNext || !Player.challengeLevelModel.ChallengeIsOpen)
            GoHome();
    }

    /// <param name="from">1 out of a level, 2 out of its results.</param>
    public static void GoHome(int from = 2)
    {
        var events = EventManager.Instance;
        events.DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData { isUpdata = true });
        events.DispatchEvent(UserEventType.STAGE_TO_HOMESCENE_END, from);
        // Changed last, so that whoever answers the two events can still read which line was
        // played.
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
    }
}
