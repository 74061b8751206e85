namespace LevelMaker;

/// <summary>What every tenth level brings.</summary>
enum Surprise { None, Collect, HiddenWord, GoldLetter }
