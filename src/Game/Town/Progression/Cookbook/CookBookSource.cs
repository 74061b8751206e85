/// <summary>Where a recipe is found.</summary>
public enum CookBookSource { SOURCE_TASK = 1, SOURCE_MAIN_LEVEL, SOURCE_CHALLENGE_LEVEL, SOURCE_ACTIVITY }
