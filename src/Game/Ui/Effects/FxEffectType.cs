/// <summary>Where an effect is at home: all of one kind can be cleared away together.</summary>
public enum FxEffectType { InGame, OutGame, Map }
