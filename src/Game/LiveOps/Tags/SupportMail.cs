using System.Reflection;
using QTK;

/// <summary>Where players write to for help, as set when the game was built. Those who pay may have addresses of their own.</summary>
static class SupportMail
{
    internal static string For(UserTag tag)
        => tag switch { UserTag.whale => Setting("SupportMailWhale"), UserTag.fish or UserTag.dolphin => Setting("SupportMailPayer"), _ => null }
            ?? Setting("SupportMail") ?? "";

    static string Setting(string name) => typeof(SupportMail).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(setting => setting.Key == name && setting.Value.IsNotNullAndEmpty())?.Value;
}
