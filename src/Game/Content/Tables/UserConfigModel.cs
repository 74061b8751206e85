using Newtonsoft.Json.Linq;
using QTK;

/// <summary>The constants in force. Only those that came from the server are saved, so that a newer table reaches every player.</summary>
public sealed class UserConfigModel : BaseModel
{
    public readonly string userConstantConfigKey = "USER_CONSTANT_CONFIG_DATA";

    public Dictionary<string, string> userConstantConfig;

    Dictionary<string, string> remote = [];

    public override void InitModel()
    {
        remote = [];
        Restore(userConstantConfigKey, text => remote = Read(text));
        userConstantConfig = new(remote);
    }

    /// <summary>They win over the table from now on, in later runs too.</summary>
    public void TakeRemote(Dictionary<string, string> values)
    {
        foreach (var (key, value) in values)
            userConstantConfig[key] = remote[key] = value;
        SaveUserConstantConfigData();
    }

    public void SaveUserConstantConfigData() => SaveItem(userConstantConfigKey, Json.Write(remote));

    /// <summary>A plain object, or a list of keys beside a list of values.</summary>
    Dictionary<string, string> Read(string text)
        => (Json.Read<JObject>(text)?["keys"] is JArray ? DicFromJson<string, string>(text) : Json.Read<Dictionary<string, string>>(text)) ?? [];
}
