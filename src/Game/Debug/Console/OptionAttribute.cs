/// <summary>Puts a member of <see cref="DeveloperOptions"/> into the developer menu.</summary>
/// <param name="label">As the testers know it; empty for the member's name.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class OptionAttribute(string label, string english) : Attribute
{
    public string Label => label;
    public string English => english;
}
