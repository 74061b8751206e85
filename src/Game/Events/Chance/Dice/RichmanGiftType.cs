/// <summary>
/// Names the stall's offers; their values index RichmanGiftItemLogic.Picture.
/// </summary>
public enum RichmanGiftType { Gift_DoubleDice, Gift_GoldRoad, Gift_GoldDice }
