/// <summary>What is being edited.</summary>
public enum EditLevelType { None, Rotate, Move, MulLevel, CollectItem }
