/// <summary>What an account elsewhere answers to a login.</summary>
public sealed class FacebookLoginData
{
    public string id, photoUrl, token;
    public bool isLoginSuccess;
}
