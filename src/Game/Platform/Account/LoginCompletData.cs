using Newtonsoft.Json.Linq;

namespace QTK;

public sealed class LoginCompletData
{
    public bool isLoginSuccess;
    /// <summary>What the account has stored.</summary>
    public JObject value;
}
