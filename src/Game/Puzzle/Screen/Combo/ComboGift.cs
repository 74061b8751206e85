/*
 * Plays the opening of the combo bar's gift as a chain of timed steps. OpenComboBox reads the
 * reward, moves the gift to the middle and opens it, ThrowCoins lets the coins jump out, and
 * HandOver sends them on. IsWordDone is asked anew along the way, since the word may be filled in
 * while the show runs; its answer in HandOver decides between the open word and the player's
 * counter.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The gift on the combo bar opens: its coins go to the player, or onto a word that is still open.</summary>
public sealed class ComboGift : ScreenPart
{
    const int MostCoins = 8;
    /// <summary>From the gift's first move to its last coin.</summary>
    const float GiftSeconds = 2.7f;
    const float NextCoin = 0.07f;
    const string FlipCoin = "Effect_SettlementView_jinbi_flip";

    public ComboViewLogic ComboView;
    /// <summary>The gift opens in the middle of the screen.</summary>
    public GameObject ComboboxCoinParent;

    public override void Begin() => Hear(Level.ComboBox_Open, OpenComboBox);

    void OpenComboBox(int tag, object data)
    {
        Dispatch(Level.CheckCreateComboWord);
        var pay = Stage.m_mainStage.comboPlayData?.GetComboReward();
        if (Stage.GetComboRewardVo() is not { } reward || pay is null)
        {
            Log.I("宝箱数据为空！！！ (the gift is empty)");
            return;
        }
        // Covers the whole show: with eight coins, 0.3 + 0.33 seconds to open, 0.07 * 8 + 0.4 for
        // the jumps and 0.07 * 7 + 0.5 to the counter make 2.58, just under GiftSeconds. Longer
        // delays below need a longer stay here.
        Stage.StayFor(GiftSeconds);
        Dispatch(Level.ChangeDogAnim, StateType.ShowOffState);
        AudioManager.Instance.PlayEffect("sound_level_award", 0.5f, ignoreOther: true);
        if (IsWordDone(reward))
            LevelRewards.PayGift();
        var gift = ComboView.ComboBox.Exists()
            ? PlayAt("effect_ui_jinbici_baoxiang", ComboView.ComboBox.Transform.Position, 2.3f, 0.25f)
            : null;
        if (gift is not null)
        {
            gift.Transform.MoveTo(Transform.Position, 0.5).SetEase(Ease.InSine);
            gift.Transform.ScaleTo(1, 0.5).SetEase(Ease.OutBack);
        }
        else
            Log.I("宝箱动画为空！！！ (the gift has no animation)");
        Screen.After(0.3f, () =>
        {
            ComboView.OpenGift();
            gift?.GetComponentInChildren<Animation>()?.Play();
            // A finished word gets a coin for each one paid, up to eight: 5 stay 5, 20 become 8.
            // An open word gets one per letter.
            int count = IsWordDone(reward) ? Math.Min(MostCoins, pay.Count) : reward.Word.Length;
            Log.I($"combo box fill :{IsWordDone(reward)} coin count:{count}");
            Screen.After(0.33f, () => ThrowCoins(reward, pay, count));
        });
    }

    /// <summary>The coins jump out of the gift one after another, and then all go where they belong.</summary>
    void ThrowCoins(ComboRewardWordVo reward, ComboRewardVo pay, int count)
    {
        var coins = new List<GameObject>(count);
        var middle = ComboboxCoinParent.Transform.Position;
        for (int i = 0; i < count; i++)
        {
            if (PlayAt(FlipCoin, middle, 6, 0.4f) is not { } coin)
                continue;
            coin.Transform.GetChild(0).GameObject.SetActive(true);
            coin.Transform.ScaleTo(1.2f, 0.3).SetEase(Ease.InSine).SetDelay(NextCoin * i);
            // Spreads the coins evenly around the middle: for eight, i = 0 gives -1.75 and i = 7
            // gives 1.75; a single coin stays at 0.
            float aside = (i - (count - 1) / 2f) * 0.5f;
            coin.Transform.JumpTo(middle + new Vector3(aside, 0.4f, 0), 0.8f, 1, 0.3).SetDelay(NextCoin * i);
            coins.Add(coin);
        }
        Screen.After(NextCoin * count + 0.4f, () => HandOver(reward, pay, coins));
    }

    void HandOver(ComboRewardWordVo reward, ComboRewardVo pay, List<GameObject> coins)
    {
        Log.I("combo box fill flyover:" + IsWordDone(reward));
        if (!IsWordDone(reward))
        {
            Dispatch(Level.BoxFlyItem2Letter, coins);
            return;
        }
        LevelRewards.PayGift();
        Record.AddGamePlayFinishTime(Board.m_stage.stage, (int)GamePlayType.GPT_COMBO_WORD);
        // No flight will end here to send the update, so it goes out at once.
        if (coins.Count == 0 || !Screen.GoldIcon.Exists())
        {
            coins.ForEach(static coin => coin.GetComponent<ParticlePlayHelper>().RecycleFx());
            Dispatch(UserEventType.ITEM_UPDATE, pay.Type);
            return;
        }
        for (int i = 0; i < coins.Count; i++)
        {
            // The callback runs after the loop, when the shared i has moved on, so coin and isLast
            // are fixed for each pass. Delays rise with i, so the last coin also lands last and
            // the update goes out once.
            var (coin, isLast) = (coins[i], i == coins.Count - 1);
            coin.Transform.MoveTo(Screen.GoldIcon.Position, 0.5).SetEase(Ease.InSine).SetDelay(i * NextCoin).OnComplete(() =>
            {
                coin.GetComponent<ParticlePlayHelper>().RecycleFx();
                if (isLast)
                    Dispatch(UserEventType.ITEM_UPDATE, pay.Type);
            });
        }
    }

    /// <summary>No word is left for the coins to lie on.</summary>
    bool IsWordDone(ComboRewardWordVo reward) => reward.Word.IsNullOrEmpty() || Board.m_fillWordList.Contains(reward.Word);
}
