/*
 * Keeps the player's one piggy bank, saved as JSON under a single key. InitModel restores it,
 * picks a table row if it has none and may open the first bank; CheckPiggyBankOpen opens the later
 * ones. Won levels add coins up to the row's limit. A bank ends by purchase or when a caller sees
 * its time run out, both through ClosePiggyBank. The limits are copies of the row's values, so
 * ResetPiggyData has to follow each choice of a row.
 */
using QTK;

/// <summary>A bank that every won level puts coins into, to be bought before its time runs out. The next one comes some levels later.</summary>
public sealed class PiggyBankModel : BaseModel
{
    public const string userPiggyBankKey = "USER_PIGGYBANK";
    const int Condition = 6;
    const int UsualLevelsBetween = 25;

    public UserPiggyBankVO userPiggyBankVo = new();
    public List<IPiggyBankVO> piggyBankVos = [];
    /// <summary>What the last level has put in, until the icon at home has shown it.</summary>
    public int SettlementAddCoinNum;

    /// <summary>
    /// Once the condition has been met it stays met for this model's lifetime; it is not saved.
    /// </summary>
    bool conditionAttain;

    public int FullCoinNum { get; private set; }
    /// <summary>What a new bank holds.</summary>
    public int CenterCoinNum { get; private set; }
    public int RemainTime { get; private set; }
    /// <summary>Coins for each won level.</summary>
    public int Coefficient { get; private set; }
    public int CurPiggyBankCoin => Bank.CurPiggyBankCoin;

    public bool AutoOpenView
    {
        get => Bank.isAutoOpenView;
        set
        {
            Bank.isAutoOpenView = value;
            SaveData();
        }
    }

    UserPiggyBankVO Bank => userPiggyBankVo;
    static long Now => TimeManager.Instance.GetTimeStamp(true);
    static int Stage => Player.gameDataModel.GetStageId(GameCSVType.MainLine);

    public override void InitModel()
    {
        (piggyBankVos, userPiggyBankVo) = (StaticDataManager.instance.PiggyBankList.list, new());
        Restore(userPiggyBankKey, Bank);
        EventManager.Instance.AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        InitPiggyBankData();
    }

    public void InitPiggyBankData()
    {
        // The text from before is compared at the end, so that storage is written only if
        // something changed.
        string before = Bank.ToJson();
        if (GetUserCurPiggyBankLevelInfo() is null)
            ChooseRow();
        ResetPiggyData();
        // A stored amount below the row's minimum is lifted to it.
        Bank.CurPiggyBankCoin = Math.Max(Bank.CurPiggyBankCoin, CenterCoinNum);
        // Only a player who has never had a bank gets one here; an openTime of 1 or more leaves
        // the rest to CheckPiggyBankOpen.
        if (GetConditionAttain() && Bank.openTime < 1)
            (Bank.openTime, Bank.isOpen) = (Now, true);
        if (Bank.ToJson() != before)
            SaveData();
    }

    /// <param name="type">2 for a player who has bought one before, else 1.</param>
    public IPiggyBankVO GetPiggyBankVo(int type) => piggyBankVos.Find(row => row.type == type
        && row.userTag.Equals(Player.userTagModel.GetUserTag(), StringComparison.OrdinalIgnoreCase) && ShopDataMode.SuitsPayer(row.UnivalenceUserTag));

    /// <summary>
    /// A row with Id 0 counts as no row.
    /// </summary>
    public IPiggyBankVO GetUserCurPiggyBankLevelInfo() => Bank.CurrentPBVo is { Id: not 0 } row ? row : null;

    public void ResetPiggyData()
    {
        // Without a row the former limits stay.
        if (GetUserCurPiggyBankLevelInfo() is { } row)
            (FullCoinNum, CenterCoinNum, RemainTime, Coefficient) = (row.MaxCollectCoin, row.MinCollectCoin, row.RemainTime, row.Coefficient);
    }

    /// <summary>
    /// The shop is asked on each call, so a bank can become unavailable again although the
    /// condition stays met.
    /// </summary>
    public bool GetConditionAttain()
        => (conditionAttain = conditionAttain || ConditionCtrl.GetConditionById(Condition)) && ProductModel.Instance.canUseServerShop;

    public bool judgePiggyBankOpen() => Bank.isOpen && GetConditionAttain();
    public bool judgeCurPiggyBankStateIsFull() => Bank.CurPiggyBankCoin >= FullCoinNum;
    public long GetCountDownTime()
    {
        // A start time that gets corrected is saved, or the countdown would begin anew after a
        // restart.
        if (TimeManager.BeginNow(ref Bank.openTime))
            SaveData();
        // Opened at 1000 with 600 to run, it has 100 left at 1500. The result is negative once the
        // time is over.
        return Bank.openTime + RemainTime - Now;
    }

    /// <summary>Opens a new bank when one is due.</summary>
    public void CheckPiggyBankOpen()
    {
        // With the last bank over at level 40 and a gap of 25, the next is due at level 65. The
        // initial -9999 lets the gap pass at once.
        if (Bank.isOpen || !GetConditionAttain()
            || Stage < Bank.LastOverPiggyBankLevel + StaticDataManager.instance.getConfigConstant("piggy_levelConfig", "").ToInt(UsualLevelsBetween))
            return;
        ChooseRow();
        ResetPiggyData();
        (Bank.CurPiggyBankCoin, Bank.openTime, Bank.isOpen, Bank.isAutoOpenView) = (CenterCoinNum, Now, true, true);
        SaveData();
    }

    /// <summary>Puts in the coins of a won level.</summary>
    public void CollectLevel()
    {
        SettlementAddCoinNum = Coefficient;
        ChangeCollectCoin(Coefficient);
    }

    public void ChangeCollectCoin(int coin)
    {
        // A full bank takes nothing more and does not ask to pop up again.
        if (judgeCurPiggyBankStateIsFull())
            return;
        // Summed as long, so that a large amount cannot overflow before it is limited.
        long sum = (long)Bank.CurPiggyBankCoin + coin;
        // With room for 100 and 95 inside, 10 more stores 100 and asks for the pop-up; 5 more
        // fills it exactly and does not.
        Bank.isAutoOpenView |= sum > FullCoinNum;
        Bank.CurPiggyBankCoin = (int)Math.Max(Math.Min(sum, FullCoinNum), CenterCoinNum);
        SaveData();
    }

    public void ClosePiggyBank()
    {
        // Several callers may end the same bank; only the first one resets it and raises the
        // event.
        if (!Bank.isOpen)
            return;
        (Bank.isOpen, Bank.isAutoOpenView, Bank.LastOverPiggyBankLevel, Bank.CurPiggyBankCoin) = (false, false, Stage, 0);
        SettlementAddCoinNum = 0;
        SaveData();
        EventManager.Instance.DispatchEvent(UserEventType.CLOSE_PIGGYBANK_EVENT, null);
    }

    public void ChangeBuyState(bool state)
    {
        Bank.hadBuy = state;
        SaveData();
    }

    /// <summary>The product that buys the bank, filled with its coins; null when there is none.</summary>
    public ShopVO GetCurPiggyBankProduct()
    {
        // No row, or no shop product for its StoreId, means nothing to sell.
        if (FindProduct() is not { } product)
            return null;
        (product.obtain, product.rewardList) = ($"{(int)EItemID.Coin}|{Bank.CurPiggyBankCoin}", null);
        return product;
    }

    /// <summary>Books a purchase if it is the bank's. The store gives the coins.</summary>
    public void VerifyOrderCallback(ShopVO shopVo)
    {
        if (shopVo is null || FindProduct()?.id != shopVo.id)
            return;
        // The purchase is noted first because it decides the type of row for the next bank. The
        // current row survives the closing, so its product can still be recognised afterwards.
        ChangeBuyState(true);
        ClosePiggyBank();
    }

    public void OnPurchaseComplete(int tag, object data)
    {
        if (Bank.isOpen && data is PayEventData { isSuccess: true } purchase)
            VerifyOrderCallback(purchase.shopVO);
    }

    public void SaveData() => SaveItem(userPiggyBankKey, Bank.ToJson());

    /// <summary>
    /// The result is null when no row suits the player's tags.
    /// </summary>
    void ChooseRow() => Bank.CurrentPBVo = GetPiggyBankVo(Bank.hadBuy ? 2 : 1);
    ShopVO FindProduct() => GetUserCurPiggyBankLevelInfo() is { } row ? Player.shopDataModel.GetShopVOById(row.StoreId) : null;
}
