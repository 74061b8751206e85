/*
 * Sells one item of the price list for the event's tokens. The market calls Fill with a row, and a
 * tap on the button has the model's Buy check and take the price. On success the purchase is
 * reported and Fly shows the goods on their way; otherwise an alert about missing leaves appears.
 * Fill must have run before a click, since the handlers use its row and market.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>An item on the market's stall.</summary>
public sealed class ExchangeItemNewViewLogic : Component
{
    const int LeftFromAlert = 3;
    /// <summary>
    /// How long touches are held after coins or money were bought.
    /// </summary>
    const float FlightSeconds = 1.2f;

    public GameObject AwardItem;
    public Image AwardIcon, ConfirmIcon;
    public Text AwardText, ConfirmText;
    public AniButton ConfirmButton;

    ExchangeRewardData rewardData;
    ExchangeNewViewLogic parent;

    static ExchangeModel Model => Player.exchangeModel;
    static ItemDataModel Items => Player.itemDataModel;

    /// <param name="unLockIdx">A costume's place on the road, or -1.</param>
    public static void EventDotMethod(int itemType, int itemId, int itemNum, int unLockIdx)
    {
        var report = new JObject { ["g_reward_type"] = itemType, ["g_reward_id"] = itemId, ["g_reward_detail"] = itemNum };
        // Costumes alone report a place; 0 is a valid one, hence the -1 for items.
        if (unLockIdx >= 0)
            report["g_reward_num"] = unLockIdx;
        AnalyticInit.Send("g_exchange_reward", report);
    }

    /// <param name="row">Null leaves its place on the stall empty.</param>
    public void Fill(ExchangeRewardData row, ExchangeNewViewLogic market)
    {
        (rewardData, parent) = (row, market);
        // A costume row hides the cell just as null does.
        GameObject.SetActive(row is { rewardType: ExchangeRewardData.Item });
        if (!GameObject.ActiveSelf)
            return;
        ConfirmIcon.Sprite = market.Load<Sprite>(Model.TokenIcon);
        ConfirmText.Value = $"{row.price}";
        AwardIcon.Sprite = market.Load<Sprite>(RewardPicture.NameOf(new() { id = row.itemId }));
        AwardText.Value = $"x{row.num}";
        ConfirmButton.SetSelfActive(row.repeatExchange != 0 || Model.CheckRewardCanExchange(row));
    }

    public void OnClickConfirm()
    {
        var row = rewardData;
        // Buy pays and gives in one step. With a price of 5, 4 tokens change nothing and bring the
        // alert, while 5 are spent down to 0.
        if (!Model.Buy(row))
        {
            ShowLack();
            return;
        }
        EventDotMethod(ExchangeRewardData.Item, row.itemId, row.num, -1);
        Fly(row);
        if (row.repeatExchange == 0)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ExchangeUpdateView, null);
    }

    static void ShowLack() => StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Leaves,
        static () => ExchangeNewViewLogic.EventDotMethod(ExchangeNewViewLogic.LevelReport, LeftFromAlert, 0, 0));

    /// <summary>
    /// Buy gave the item without notice, so this shows it arriving. Ids that are neither coin nor
    /// money and lie below Combo have no flight.
    /// </summary>
    void Fly(ExchangeRewardData row)
    {
        if (row.itemId is (int)EItemID.Coin or (int)EItemID.Money)
        {
            var type = row.itemId == (int)EItemID.Coin ? RewardType.SingleCoin : RewardType.SingMoney;
            Items.OpenRewardView(new() { id = row.itemId, num = row.num }, null, AwardItem.Transform, null, type, 1);
            // HoldTouches runs at once, as an argument; what it returns runs after the delay and
            // ends the hold.
            parent.After(FlightSeconds, parent.HoldTouches());
        }
        else if (row.itemId >= (int)EItemID.Combo)
        {
            parent.ShowPlayButton();
            // A copy flies, so the stall keeps its own picture. It hangs under the market and
            // therefore needs the original's position set.
            var copy = Instantiate(AwardItem, parent.Transform).Transform;
            copy.Position = AwardItem.Transform.Position;
            copy.Find("Effect_tuowei_common").SetSelfActive(true);
            EventManager.Instance.DispatchEvent(UserEventType.MAIN_COLLECT_ANI, new List<Transform> { copy });
        }
    }
}
