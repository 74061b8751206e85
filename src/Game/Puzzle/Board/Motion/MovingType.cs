/// <summary>
/// Selects the curve by which MovingItem eases towards a fixed point.
/// </summary>
public enum MovingType { Line, SpeedUp, SlowDown }
