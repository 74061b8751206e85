/// <summary>The names are the beginnings of the animals' templates.</summary>
public enum AnimalType { Bird_ = 1, Dolphin_ = 2, Crab_ = 3, SeaTurtle_ = 4 }
