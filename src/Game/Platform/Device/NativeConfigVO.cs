using System.Reflection;

namespace QTK;

public class NativeConfigVO : BaseVO
{
    /// <summary>Where players write to for help, as set when the game was built.</summary>
    public string supportMail = typeof(NativeConfigVO).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(static setting => setting.Key == "SupportMail").Value ?? "";
    /// <summary>A link to share for each package name.</summary>
    public List<UserKV_string_string> shareUrl_android = [], shareUrl_ios = [];
    public string praiseUrl_android = NativeManager.PRAISE_URL_ANDROID;
    public List<UserKV_string_string> praiseUrl_ios = [];
}
