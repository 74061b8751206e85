/// <summary>What opens by itself at home. When several wait, the first here goes first.</summary>
public enum HomeTurn { Ending, PetName, Recipe, Points, Market, DayGift, Prosperity, Staff, NewDay, PopUps }
