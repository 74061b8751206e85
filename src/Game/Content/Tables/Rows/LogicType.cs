/// <summary>How a condition's tests go together.</summary>
public enum LogicType { Or, And }
