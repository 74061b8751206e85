/// <summary>
/// Sorts a story's news icons into tasks, recipes and food.
/// </summary>
public enum StoryNewIconType { TASK, RECIPE, FOOD }
