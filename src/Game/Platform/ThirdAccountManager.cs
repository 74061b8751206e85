namespace QTK;

/// <summary>Logs the player in elsewhere. A computer knows no such place yet: every login fails at once.</summary>
[StandIn]
public class ThirdAccountManager
{
    public virtual void FacebookLogin(Action<FacebookLoginData> callback) => callback?.Invoke(new());
}
