/// <summary>
/// Phases of a thought; a portrait sends it away only during PLAY_IN or WAIT.
/// </summary>
public enum DialogImagineState { PLAY_IN, PLAY_OUT, WAIT, HIDE }
