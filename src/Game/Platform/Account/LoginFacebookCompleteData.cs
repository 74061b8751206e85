/*
 * Holds a Facebook sign-in's answer for IUserManager; a fresh one means failure.
 */
namespace QTK;

public sealed class LoginFacebookCompleteData
{
    public bool isLoginSuccess;
    public string id, photoUrl, token;
}
