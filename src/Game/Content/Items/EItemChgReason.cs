/// <summary>Why a count of items has changed.</summary>
public enum EItemChgReason
{
    None = 0,
    GPT_ELEMENT_LETTER = 1,
    GPT_ELEMENT_WORD = 2,
    GPT_COMBO_NORMAL = 3,
    GPT_COMBO_WORD = 4,
    GPT_COMBO_LETTER = 5,
    WatchAD = 6,
    RewardGameOver = 9,
    UIGuid = 14,
    SuccessBox = 22,
    CutStock = 6000,
    CutCoin = 7000,
    CutMoney = 9000,
}
