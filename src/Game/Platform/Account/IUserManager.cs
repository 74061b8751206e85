namespace QTK;

/// <summary>A second way to sign in, to a service that keeps the player's data itself. The game goes by <see cref="ThirdAccountManager"/>.</summary>
public interface IUserManager
{
    Action<LoginCompletData> LoginFirebaseComplete { get; set; }
    Action<LoginFacebookCompleteData> LoginFacebookComplete { get; set; }
    Action<UpdateUserCollectionData> UpdateUserCollectionComplete { get; set; }

    void LoginFirebase(Action<LoginCompletData> onComplete);
    void LoginFacebook(Action<LoginFacebookCompleteData> onComplete);
    void SetString(string key, string value) { }
    void SetCollection(string key, string jsonStr) { }
    bool isFacebookLogin();
    bool isFirebaseLogin();
}
