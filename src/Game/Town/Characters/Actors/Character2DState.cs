/// <summary>TURNING walks and turns at once; ROTATING turns on the spot; ROTATING_MOVEING turns while somebody else moves the actor.</summary>
public enum Character2DState { WAIT, MOVING, TURNING, ROTATING, ROTATING_MOVEING }
