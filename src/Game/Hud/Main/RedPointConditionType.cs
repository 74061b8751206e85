/// <summary>What a red dot on a button can stand for.</summary>
public enum RedPointConditionType
{
    Condition_None, Condition_HasNewNpcSlot, Condition_CosplayBtn, Condition_TopMenuBtn, Condition_PuzzlePassBtn, Condition_MonthCardBtn, Condition_Prosperity,
}
