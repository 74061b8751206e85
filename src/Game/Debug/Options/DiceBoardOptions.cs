/// <summary>
/// Changes the dice of the board event and the state of its stall of offers. Ordinary dice are
/// counted by the board's own model, golden dice are a common item, and the stall has a model of
/// its own, which is why the three are set in different ways.
/// </summary>
[OptionCategory("<color=#00ff00>基础数据修改走格子</color>", "Dice board")]
public sealed class DiceBoardOptions : DeveloperOptions
{
    const string Stall = "-----大富翁-礼包-----";

    static RichmanModel Board => Player.richmanModel;
    static RichManGiftModel Gifts => Player.richManGiftModel;

    [Option("普通格子数", "Dice")]
    public int RichmanGridNormalNum
    {
        get => Board.GetOwnGeneralItemCount();
        set
        {
            // The model takes an amount to add, so the difference is passed: with 12 dice, typing
            // 20 adds 8 and typing 5 adds -7.
            Board.AddOwnGeneralItemCount(value - RichmanGridNormalNum);
            Log.W("命令设置走格子活动普通格子数成功:" + value + " (dice board: dice)");
        }
    }

    [Option("金骰子数", "Golden dice")] public int RichmanGoldDiceNum { get => CountOf(EItemID.GoldDice); set => SetCount(EItemID.GoldDice, value, null); }

    /// <summary>
    /// The present time stamp is passed as text at each press, while the first argument stays the
    /// same.
    /// </summary>
    [OptionCategory(Stall, "Dice stall"), Option("开启新的一期", "Begin a new run")]
    public void OpenNewRichmanGift() => Gifts.OpenNewPeriedRichGift("1,30", $"{QTK.TimeManager.Instance.GetTimeStamp(true)}");

    [OptionCategory(Stall), Option("黄金之路", "Lay the golden road")] public void GrantRichmanGoldRoad() => Gifts.GrantGoldRoad();

    [OptionCategory(Stall), Option("清除信息", "Forget the stall")]
    public void ClearRichmanGiftData()
    {
        // The empty object must be in place before saving, as otherwise the old state would be
        // written again. Without the save, the stall would be forgotten only in memory.
        Gifts.richManGiftVO = new();
        Gifts.SaveUserPBData();
    }
}
