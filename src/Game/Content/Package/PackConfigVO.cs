/// <summary>What a package of the game says about itself.</summary>
public sealed class PackConfigVO
{
    public string PackType = "";
    public string PackMode = "";
    public string ResMode = "";
    public string Language = "en";

    public static PackConfigVO Load() => PackConfigText.Fill(new PackConfigVO());
}
