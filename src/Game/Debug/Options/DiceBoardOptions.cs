using QTK;

[OptionCategory("基础数据修改走格子", "Dice board")]
public sealed class DiceBoardOptions : DeveloperOptions
{
    static RichmanModel Board => Player.richmanModel;
    static RichManGiftModel Gifts => Player.richManGiftModel;

    [Option("普通格子数", "Dice")]
    public int RichmanGridNormalNum { get => Board.GetOwnGeneralItemCount(); set => Board.AddOwnGeneralItemCount(value - RichmanGridNormalNum); }

    [Option("金骰子数", "Golden dice")]
    public int RichmanGoldDiceNum
    {
        get => Board.GetDiceGoldCount();
        set => Player.itemDataModel.ChangeItemNum((int)EItemID.GoldDice, value - RichmanGoldDiceNum);
    }

    [Option("开启新的一期", "New run of the stall")]
    public void OpenNewRichmanGift() => Gifts.OpenNewPeriedRichGift("1,30", $"{TimeManager.Instance.GetTimeStamp(true)}");

    [Option("黄金之路", "Lay the golden road")] public void GrantRichmanGoldRoad() => Gifts.GrantGoldRoad();

    [Option("清除信息", "Forget the stall")]
    public void ClearRichmanGiftData()
    {
        Gifts.richManGiftVO = new();
        Gifts.SaveUserPBData();
    }
}
