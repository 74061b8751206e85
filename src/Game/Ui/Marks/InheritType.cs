namespace QTK;

/// <summary>What a written class builds on.</summary>
public enum InheritType { BaseViewLogic, Component }
