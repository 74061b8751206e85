/*
 * Answers IUserManager where there is no service to ask. Both sign-ins call back before they
 * return, with a fresh answer whose isLoginSuccess is false, and neither touches the callback
 * properties.
 */
namespace QTK;

/// <summary>Without a phone every sign-in fails at once.</summary>
public sealed class UserManager : MonoSingleton<UserManager>, IUserManager
{
    public Action<LoginCompletData> LoginFirebaseComplete { get; set; }
    public Action<LoginFacebookCompleteData> LoginFacebookComplete { get; set; }
    public Action<UpdateUserCollectionData> UpdateUserCollectionComplete { get; set; }

    public void LoginFirebase(Action<LoginCompletData> onComplete) => onComplete?.Invoke(new());
    public void LoginFacebook(Action<LoginFacebookCompleteData> onComplete) => onComplete?.Invoke(new());
    public bool isFacebookLogin() => false;
    public bool isFirebaseLogin() => false;
}
