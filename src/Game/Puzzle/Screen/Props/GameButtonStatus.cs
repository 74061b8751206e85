/// <summary>What a prop's button shows that pressing it will cost.</summary>
public enum GameButtonStatus { GBS_NONE, GBS_COIN, GBS_VIDEO, GBS_COUNT, GBS_ADD }
