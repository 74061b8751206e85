/// <summary>Where screens and pools keep what is out of use for a while.</summary>
public static class IdleObjects
{
    public const string Name = "CacheObjecParent";

    /// <summary>Made when it is first asked for, and again after a change of scene: keep it, and ask whether it still exists.</summary>
    public static GameObject Parent => GameObject.Find(Name) ?? new GameObject(Name);
}
