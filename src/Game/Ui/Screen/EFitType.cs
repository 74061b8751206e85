namespace QTK;

/// <summary>Whether a panel keeps clear of the screen's edges or reaches into them.</summary>
public enum EFitType { IN, OUT }
