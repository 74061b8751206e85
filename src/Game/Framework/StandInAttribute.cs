/// <summary>Marks what has its final name and signature, so that it can be called, but does not do its work yet.</summary>
[AttributeUsage(AttributeTargets.All, Inherited = false)]
public sealed class StandInAttribute : Attribute;
