/*
 * Runs the chest on the screen of a won level; the view owns the widgets and timers, and this
 * class holds the progress. BeginChest prepares the bar and lets Fill move it from the old share
 * to the new one. A chest that isn't full goes straight to EndChest, which shows the view's
 * buttons. A full one passes through OpenChest and Burst and then waits for a button; both buttons
 * lead to GiveCoins, which pays first and reaches EndChest after the animation. Fill must be
 * called every frame, and BeginChest once before it.
 */
using System.Globalization;
using QTK;

/// <summary>The chest that every win fills a little. A full one bursts open and pays coins.</summary>
public sealed class SuccessChest(SuccessViewLogic results)
{
    const float FillAfter = 0.12f;
    const float FlySeconds = 0.467f;
    const float BurstAfter = 0.5f;
    const float BubbleSeconds = 2;
    const string ChestVideo = "12";

    static readonly Color doubledColor = new(252 / 255f, 244 / 255f, 23 / 255f, 1);

    /// <summary>The chest that this win counts for; null when all have been opened.</summary>
    public IStarBoxVO coinRewardBoxConfig;
    /// <summary>
    /// Shares of the chest before and after this win. endProgress isn't capped, and 1 or more means
    /// full.
    /// </summary>
    public float starProgress, endProgress, curProgressTime;
    public bool canProgress;
    /// <summary>The chest's video was watched: no more advertising on this screen.</summary>
    public bool hasWatchAd;

    static OwedItemVO ChestCoins => LevelRewards.ChestCoins;

    /// <summary>Every frame.</summary>
    public void Fill()
    {
        if (!canProgress)
            return;
        curProgressTime += Clock.Delta;
        // With 3 of 5 wins before, the bar runs from 0.6 to 0.8 and stands at 0.7 after half of
        // progressTime. The clamp catches the last frame, which overshoots.
        results.BoxProgress.Value = Math.Clamp(starProgress + (endProgress - starProgress) * curProgressTime / results.progressTime, 0, 1);
        if (curProgressTime <= results.progressTime)
            return;
        // Switched off before the chest ends or opens, so that happens once and not again in the
        // next frame.
        canProgress = false;
        ShowSteps(Player.successBoxModel.LastLevelReward.boxProgress + 1);
        if (endProgress < 1)
            EndChest();
        else
            OpenChest();
    }

    /// <summary>Tells for a while what is in the chest.</summary>
    public void OnClickBoxIcon()
    {
        // Nothing is shown without a chest or with an empty reward list. Presses while the bubble
        // is up are ignored, so no second timer can hide it early.
        if (coinRewardBoxConfig?.GetRewardList() is not [var coins, ..] || results.RewardBubble.ActiveSelf)
            return;
        string text = string.Create(CultureInfo.InvariantCulture, $"x{coins.num}");
        results.RewardBubble.SetActive(true);
        results.RewardBubble.GetComponentInChildren<Text>().Value = text;
        // The bubble widens with its text: "x50" has 3 characters and gets 15 * 3 + 68 = 113.
        results.RewardBubble.RectTransform.SetSize(new(15 * text.Length + 68, 68));
        results.After(BubbleSeconds, () => results.RewardBubble.SetActive(false));
    }

    public void OnClickConfirmReward()
    {
        // A press after a button has counted ends here, before anything is reported or paid.
        if (!TakeChestButtons())
            return;
        ReportClaim("1");
        GiveCoins(BurstAfter);
    }

    /// <summary>Twice the coins for a video.</summary>
    public void OnClickDoubleBtn()
    {
        // The buttons are only tested here and taken further down: if they were taken first,
        // OnClickConfirmReward would turn away and pay nothing when no video is shown.
        if (!results.ConfirmBtn.Interactable)
            return;
        bool isShown = RewardVideo.Show(ChestVideo, () =>
        {
            hasWatchAd = true;
            ReportClaim("2");
            GiveCoins(0.3f, true);
            // Follows GiveCoins, so the number is read after PayChest has run.
            results.BoxRewardCount.Color = doubledColor;
            results.BoxRewardCount.Value = string.Create(CultureInfo.InvariantCulture, $"X{ChestCoins.num}");
        }, () =>
        {
            // The video brought no reward, so the plain coins are given without further delay.
            ReportClaim("1");
            GiveCoins(0);
        });
        // Once a video is shown, both buttons are locked until one of its callbacks gives the
        // coins. Without one, the press counts as a plain claim.
        if (isShown)
            TakeChestButtons();
        else
            OnClickConfirmReward();
    }

    public void BeginChest()
    {
        var reward = Player.successBoxModel.LastLevelReward;
        // Outside the main line a win counts for no chest.
        coinRewardBoxConfig = SuccessViewLogic.IsMainLine ? reward.box : null;
        foreach (var part in (GameObject[])[results.BoxComplete, results.FlyBox, results.OpenBoxAnim.GameObject, results.BoxBoomFx, results.BoxBoomSmallFx,
            results.OpenBoxNode, results.RewardBubble])
            part.SetActive(false);
        results.BoxProgressNode.SetActive(coinRewardBoxConfig is not null);
        if (coinRewardBoxConfig is null)
        {
            // The buttons come when the filling would have ended, so the screen keeps its rhythm
            // without a chest.
            results.After(FillAfter + results.progressTime, () => results.ShowButtons());
            return;
        }
        // The cast keeps the division from dropping the fraction: 3 / 5 in whole numbers would be
        // 0.
        starProgress = MathF.Min(1, reward.boxProgress / (float)coinRewardBoxConfig.Count);
        endProgress = (reward.boxProgress + 1) / (float)coinRewardBoxConfig.Count;
        results.BoxProgress.Value = starProgress;
        ShowSteps(reward.boxProgress);
        results.DoubleBoxBtn.Transform.ScaleTo(1.05f, 0.6).SetEase(Ease.Flash).SetLoops(-1, Loop.Yoyo);
        results.After(FillAfter, () => canProgress = true);
    }

    void OpenChest()
    {
        // Nothing to give: a table may hold such a chest.
        if (ChestCoins is null)
        {
            EndChest();
            return;
        }
        if (!SDKManager.Instance.IsRewardVideoReady())
        {
            // A single button moves to the middle between the two: from x = -100 and 100 to 0.
            results.ConfirmBtn.Transform.LocalPosition = (results.ConfirmBtn.Transform.LocalPosition + results.DoubleBoxBtn.Transform.LocalPosition) / 2;
            results.DoubleBoxBtn.SetSelfActive(false);
        }
        AnalyticInit.OnEvent("g_successview_box_open", SerializeHelper.ToJson(new Dictionary<string, int>
        {
            ["g_level_id"] = GameViewLogicData.Instance.StageData.m_mainStage?.stage ?? 0,
            ["g_task_id"] = Player.townTaskModel.curTaskID,
            ["g_prosperity_level"] = ProsperityLevelManager.Instance.GetCurProsperityLevel(),
        }));
        // Read before any payment, as the labels offer both the plain number and twice as much: 50
        // gives X50 and +100.
        int coins = ChestCoins.num;
        results.BoxComplete.SetActive(true);
        results.OpenBoxNode.SetActive(true);
        LocalizedLang.SetUITextLocalization(results.RewardClaimText, LangTypeKey.Claim_sign);
        results.DoubleRewardImg.Sprite = results.Load<Sprite>(Player.itemDataModel.GetIItemVOById(coinRewardBoxConfig.GetRewardList()[0].id)?.icon ?? "");
        results.DoubleRewardNum.Value = string.Create(CultureInfo.InvariantCulture, $"+{2 * coins}");
        results.BoxRewardCount.Value = string.Create(CultureInfo.InvariantCulture, $"X{coins}");
        results.FlyBox.SetActive(true);
        // The box starts on the icon of the bar, so BoxProgressNode needs a child called BoxIcon.
        results.FlyBox.Transform.Position = results.BoxProgressNode.Transform.Find("BoxIcon").Position;
        var (from, to) = (results.FlyBox.Transform.Position, results.OpenBoxAnim.Transform.Position);
        results.FlyBox.Transform.ScaleTo(2, FlySeconds);
        // The middle point lies one unit above the straight line, which makes the flight an arc.
        results.FlyBox.Transform.MoveAlong([from, (from + to) / 2 + Vector3.UnitY, to], FlySeconds, PathKind.Smooth).SetEase(Ease.Linear).OnComplete(() =>
        {
            // FlyBox is gone from here on, so the opening can't be played a second time on the
            // same screen.
            EngineObject.Destroy(results.FlyBox);
            results.OpenBoxAnim.SetSelfActive(true);
            results.OpenBoxAnim.Play();
            results.After(BurstAfter, Burst);
        });
    }

    void Burst()
    {
        PlaySound("sound_level_gold");
        results.BoxBoomFx.SetActive(true);
        results.BoxBoomSmallFx.SetActive(true);
        // An automatic run has nobody to press, so it claims the plain coins itself.
        if (SuccessViewLogic.IsRobotPlaying)
            OnClickConfirmReward();
    }

    /// <summary>Only one of the chest's buttons counts, and only once.</summary>
    bool TakeChestButtons()
    {
        if (!results.ConfirmBtn.Interactable)
            return false;
        // The view's own video is locked too, so it can't start while the chest's coins are on
        // their way.
        results.ConfirmBtn.Interactable = results.DoubleBoxBtn.Interactable = results.Video.isCanPlayVideo = false;
        return true;
    }

    /// <summary>The coins are the player's at once; then they fly to their counter.</summary>
    void GiveCoins(float wait, bool isDoubled = false)
    {
        // The payment comes before all waiting, so leaving early costs no coins. The new item
        // carries the amount that PayChest returns and serves for the show.
        var coins = new ItemVO { id = ChestCoins.id, num = LevelRewards.PayChest(isDoubled) };
        results.PlayEnterExitAnim("SuccessView_OpenBoxNode_over_ani", results.OpenBoxNode.GetComponent<Animation>());
        // A wait of 0 still becomes 0.01 seconds, so the show is put off a moment rather than
        // started within the click.
        results.After(MathF.Max(wait, 0.01f), () =>
        {
            Player.itemDataModel.OpenRewardView(coins, null, results.OpenBoxAnim.Transform);
            results.After(0.3f, () =>
            {
                results.OpenBoxNode.SetActive(false);
                EndChest();
            });
        });
    }

    /// <summary>
    /// Every way through a chest ends here. The action is dropped after its call, so it runs once,
    /// and before the buttons appear.
    /// </summary>
    void EndChest()
    {
        results.takeAwayAction?.Invoke();
        results.takeAwayAction = null;
        results.ShowButtons();
    }

    /// <summary>
    /// Needs a chest; Fill gets here only after BeginChest has found one.
    /// </summary>
    void ShowSteps(int wins) => results.BoxProgressText.Value = string.Create(CultureInfo.InvariantCulture, $"{wins}/{coinRewardBoxConfig.Count}");

    static void ReportClaim(string type) => AnalyticInit.OnEvent("g_successview_box_close", $$"""{"g_claim_type":"{{type}}"}""");

    static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);
}
