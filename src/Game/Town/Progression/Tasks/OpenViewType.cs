/// <summary>What may follow a task's story.</summary>
public enum OpenViewType { NORMAL = -1, REST_STORY, QUICK_TIME, RECIPE, FOOD, PHOTO, CHARACTER, BUILD_SLOT }
