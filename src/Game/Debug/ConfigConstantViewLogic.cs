/*
 * Searches the user constants for keys that contain the typed text, case-sensitively, and writes
 * the matches both to the view and to the clipboard.
 */
using System.Text;
using QTK;

/// <summary>For developers: looks constants up by a part of their keys, and copies what it finds.</summary>
[PrefabPath("ConfigConstantView")]
public sealed class ConfigConstantViewLogic : BaseViewLogic
{
    public Text lbSuccess;
    public InputField InputField;
    public Text lbResult;

    public override void OnEnter() => lbSuccess.Value = StaticDataManager.instance.isServerConfigUpdate ? "常量下发成功" : "常量下发失败";

    public void OnClickSearch()
    {
        string query = InputField.Value;
        Log.I($"qwm--查询常量字段:[{query}] (looks up a constant)");
        // Each key contains the empty string, so an empty query would list them all; the last
        // result stays instead.
        if (query.IsNullOrEmpty())
            return;
        var found = new StringBuilder();
        foreach (var (key, value) in StaticDataManager.instance.userConfigModel.userConstantConfig)
            if (key.Contains(query, StringComparison.Ordinal))
                found.Append($"{key}\n{value}\n\n");
        // Without a match, both become empty.
        lbResult.Value = Device.Current.Clipboard = found.ToString();
    }

    public void OnClickClose() => CloseView(false);
}
