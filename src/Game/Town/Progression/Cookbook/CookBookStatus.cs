/// <summary>The life of a recipe: missing, for sale, waiting for its foods, just made, made and looked at.</summary>
public enum CookBookStatus { NONE = 1, NONECANBUY, OWN_NOT_LEARN, NEW_LEARN, OWN_LEARN }
