/// <summary>Where the player is, for all that wants to pop up.</summary>
public enum CurrentSceneType { None, MAIN, STAGE, LOADING }
