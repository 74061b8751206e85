namespace QTK;

/// <summary>What a mark stands for: the object's most telling component, an element that is named, or a component that is.</summary>
public enum BindType { DefaultVantorElement, Element, Component }
