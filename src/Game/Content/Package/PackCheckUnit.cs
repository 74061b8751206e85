public sealed class PackCheckUnit
{
    /// <summary>"main" for the main package.</summary>
    public string pack_type = "";
    public List<string> exclude = [];
    public List<string> build_out = [];
}
