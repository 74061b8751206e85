/// <summary>Marks an object that was put into a scene only to be tried out.</summary>
public sealed class ScenenTest : Component;
