using System.Reflection;

namespace QTK;

public class NativeConfigVO : BaseVO
{
    /// <summary>Where players write to for help, as set when the game was built.</summary>
    public string supportMail = typeof(NativeConfigVO).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(static setting => setting.Key == "SupportMail").Value ?? "";
}
