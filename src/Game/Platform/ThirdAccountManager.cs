namespace QTK;

/// <summary>Logs the player in elsewhere. A computer knows no such place yet: every login fails at once.</summary>
[StandIn]
public class ThirdAccountManager
{
    public ThirdLoginType WantLoginUseType;

    public virtual void FacebookLogin(Action<FacebookLoginData> callback) => callback?.Invoke(new());
    public virtual void AppleIDLogin(Action<FacebookLoginData> callback) => callback?.Invoke(new());
}
