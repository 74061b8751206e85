using QTK;

/// <summary>The constants in force, kept once values have come from afar.</summary>
public sealed class UserConfigModel : BaseModel
{
    public readonly string userConstantConfigKey = "USER_CONSTANT_CONFIG_DATA";

    public Dictionary<string, string> userConstantConfig;

    public override void InitModel()
    {
        userConstantConfig = [];
        Restore(userConstantConfigKey, text => userConstantConfig = DicFromJson<string, string>(text));
    }

    public void SaveUserConstantConfigData()
    {
        if (userConstantConfig is not null)
            SaveItem(userConstantConfigKey, DicToJson(userConstantConfig));
    }
}
