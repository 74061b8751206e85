/*
 * Shows each dish with its energy cost and its reward, and treats the guest to the one that is
 * pressed. OnClickCookie either sends the player to the energy shop or takes the energy, books the
 * reward and, after a short wait, places the order and closes the hub. Balances change at once in
 * Spend and Reward, while the flights are only for show. Delayed steps can outlast the panel, so
 * they use values taken beforehand or check that their objects still exist.
 */
using QTK;

/// <summary>Two dishes that a guest would like. One on the house costs energy, and the guest pays it back in coins and prosperity.</summary>
[PrefabPath("NPCStoryEatView")]
public sealed class NPCStoryEatViewLogic : ChatPanelLogic
{
    public const int Energy = (int)EItemID.Energy;
    /// <summary>
    /// Names the source of the prosperity, not an amount.
    /// </summary>
    const int ProsperityFromOrder = 1;

    public List<GameObject> oneCookieNodeList = [];
    public List<Image> cookieImageList = [];
    public List<Text> lbCookieNameList = [];
    public List<Text> lbPowerNumList = [];
    public List<GameObject> coinRewardNodeList = [];
    public List<Text> lbCoinRewardNumList = [];
    public List<GameObject> prosperRewardNodeList = [];
    public List<Text> lbProsperRewardNumList = [];
    public GameObject powerPrefabTuoWei;
    public GameObject desPowerNumPrefab;

    NPCStoryViewLogicData guest;
    /// <summary>A guest is treated once.</summary>
    bool clicking;

    public override void OnEnter()
    {
        guest = Hub?.Data ?? Player.npcStoryModel._GetNPCStoryData();
        // Runs over the nodes and not the dishes, so that spare nodes are hidden when the guest
        // has fewer dishes, or none.
        for (int k = 0; k < oneCookieNodeList.Count; k++)
        {
            oneCookieNodeList[k].SetSelfActive(k < guest.cookbookVOList.Count);
            if (guest.cookbookVOList.ElementAtOrDefault(k) is not { } recipe)
                continue;
            cookieImageList[k].Sprite = Load<Sprite>(recipe.PicName);
            LocalizedLang.SetUITextLocalization(lbCookieNameList[k], recipe.EnName);
            lbPowerNumList[k].Value = $"x{recipe.OrderCost}";
            ShowCount(coinRewardNodeList[k], lbCoinRewardNumList[k], Total(recipe.OrderRewardList, EItemID.Coin));
            ShowCount(prosperRewardNodeList[k], lbProsperRewardNumList[k], Total(recipe.OrderRewardList, EItemID.ProsperousNums));
        }
        ChatReports.SendWithProgress("g_order_open");
    }

    public void OnClickCookie(int cookieIndex)
    {
        // Counts from 0; an index without a dish is ignored.
        if (clicking || guest.cookbookVOList.ElementAtOrDefault(cookieIndex) is not { } recipe)
            return;
        // Not cleared again: both branches below end by closing the hub, and a second press before
        // that must not pay twice.
        clicking = true;
        int energy = Player.itemDataModel.GetItemNum(Energy);
        // Exactly enough will do: a dish for 5 can be had with 5 energy, while 4 leads to the
        // shop.
        if (energy < recipe.OrderCost)
        {
            AskForEnergy(recipe.OrderCost, energy);
            return;
        }
        Spend(recipe.OrderCost, lbPowerNumList[cookieIndex].Transform.Parent.Position);
        Reward(recipe, cookieIndex);
        AnalyticInit.Send("g_order_finish", new
        {
            g_food_id = recipe.ID,
            g_energy_cost = recipe.OrderCost,
            g_prosperity_level = ProsperityLevelManager.Instance.GetCurProsperityLevel(),
        });
        var hub = Hub;
        var release = this.HoldTouches();
        Tween.After(0.8, () =>
        {
            // Touches come back first, whatever has become of the hub. The order is placed even if
            // the hub is gone, since the energy has been paid.
            release();
            NpcManager.Instance.SpecialGuestOrder(guest._characterID, recipe.ID);
            if (hub.Exists())
                hub.CloseAfterTreat(true);
        });
    }

    /// <summary>Closing the energy shop leads back here.</summary>
    void AskForEnergy(int cost, int energy)
    {
        // The callback holds nothing of this panel, which is closed by then. It opens a new hub
        // from StoryViewData and goes straight on to the dishes.
        var data = new EnergyViewData { isConsume = true, consumeNum = cost, CallBackClose = static () => Player.npcStoryModel.ShowNPCStoryView(true) };
        ViewManager.Instance.ShowView<EnergyViewLogic>(data, ViewManager.ViewLayer.NORMAL, true);
        AnalyticInit.Send("g_order_energyNotEnough", new { g_energy_num = energy });
        // False leaves the guest unfed, so that OnExit can still offer the treat in the bubble.
        Hub?.CloseAfterTreat(false);
    }

    void Spend(int cost, Vector3 button)
    {
        Player.itemDataModel.Spend(Energy, cost, InfoReportSource.UINpcStoryEat);
        AudioManager.Instance.PlayEffect("sound_feiwu");
        DispatchEvent(UserEventType.TOPUI_STAR_FLY, new StarFlyData
        {
            flyType = StarFlyData.FlyType.Type_Power,
            Scale = 0.3f,
            EndPos = button,
            effect_task_star_tuowei_1 = powerPrefabTuoWei,
            OnCompleteCallback = _ =>
            {
                // The flight may end after the panel has closed, and then there is nothing to put
                // the number on.
                if (!this.Exists())
                    return;
                var number = CloneGamemObject(desPowerNumPrefab, Transform, default).Transform;
                number.Position = button + new Vector3(0.5f, 0, 0);
                number.Find("AddDown").GetComponent<Text>().Value = $"-{cost}";
            },
        });
    }

    /// <summary>Paid now, and shown when the hub has gone and the guest is in sight.</summary>
    void Reward(ICookBookVO recipe, int k)
    {
        int coins = Total(recipe.OrderRewardList, EItemID.Coin);
        int prosperity = Total(recipe.OrderRewardList, EItemID.ProsperousNums);
        if (coins > 0)
            Grant((int)EItemID.Coin, coins, InfoReportSource.UINpcStoryEat);
        if (prosperity > 0)
            GrantProsperity(prosperity, ProsperityFromOrder, InfoReportSource.UINpcStoryEat);
        // Both starting points are worked out now, because the flights begin at 1.3 seconds and
        // the hub, with these lines, is told to close at 0.8.
        var (coinsFrom, prosperityFrom) = (Start(coinRewardNodeList[k]), Start(prosperRewardNodeList[k]));
        Tween.After(1.3, () =>
        {
            Fly(EItemID.Coin, coins, coinsFrom);
            Fly(EItemID.ProsperousNums, prosperity, prosperityFrom);
        });
    }

    /// <summary>
    /// The guest's place in the world is turned into one on the UI. If the guest has no transform
    /// any more, the reward's own line serves instead.
    /// </summary>
    Vector3 Start(GameObject line) => guest.npcTransform.Exists() ? ComponentUtil.WorldPointToUIPoint(guest.npcTransform.Position) : line.Transform.Position;

    public void OnClickBack()
    {
        AnalyticInit.OnEvent("g_order_back", "");
        BackToHub();
    }
}
