/// <summary>What an actor's clips are doing.</summary>
public enum ChaAniState { NONE, WAIT, WALK, SIT_WAIT, OTHER, FREEZE }
