/*
 * Keeps the callback of each sign-in until the matching complete method receives a message, reads
 * its JSON and calls back. Text that can't be read is replaced by a fresh answer, whose
 * isLoginSuccess is false, so the caller hears of a failure instead of waiting on. The Firebase
 * state is remembered here from the last readable answer, while the Facebook state is asked of the
 * bridge each time.
 */
using Newtonsoft.Json;

namespace QTK;

/// <summary>Its answers come as messages to its own object.</summary>
public sealed class UserManager_Android : MonoSingleton<UserManager_Android>, IUserManager
{
    readonly BridgeClass _jcFacebook = new("com.apphost.bridge.FacebookManager");

    public bool isInFirebaseLoginProcess, isFirebaseLoginSuccess;

    public Action<LoginCompletData> LoginFirebaseComplete { get; set; }
    public Action<LoginFacebookCompleteData> LoginFacebookComplete { get; set; }
    public Action<UpdateUserCollectionData> UpdateUserCollectionComplete { get; set; }

    /// <summary>
    /// Messages come to this object, so it has to be made known to the bridge as a receiver.
    /// </summary>
    public override void OnSingletonInit() => Bridge.AddReceiver(GameObject);

    public void LoginFirebase(Action<LoginCompletData> onComplete) => (LoginFirebaseComplete, isInFirebaseLoginProcess) = (onComplete, true);
    public void LoginFacebook(Action<LoginFacebookCompleteData> onComplete) => LoginFacebookComplete = onComplete;
    public bool isFacebookLogin() => _jcFacebook.CallStatic<bool>("isLogin");
    public bool isFirebaseLogin() => isFirebaseLoginSuccess;

    public void LoginFirebaseOnComplete(string msg)
    {
        var answer = Read<LoginCompletData>(msg, "登陆firebase 返回数据解析错误 (Firebase's answer can't be read)");
        if (answer is not null)
        {
            (isInFirebaseLoginProcess, isFirebaseLoginSuccess) = (false, answer.isLoginSuccess);
            Log.I("登陆firebase 返回数据解析成功 (Firebase's answer was read)");
        }
        LoginFirebaseComplete?.Invoke(answer ?? new());
    }

    public void LoginFacebookOnComplete(string msg)
    {
        var answer = Read<LoginFacebookCompleteData>(msg, "登陆facebook 返回数据解析错误 (the account's answer can't be read)");
        if (answer is not null)
            Log.I("登陆facebook成功 返回数据解析成功 (signed in with the account)");
        LoginFacebookComplete?.Invoke(answer ?? new());
    }

    public void UpdateCollectionComplete(string msg)
    {
        if (Read<UpdateUserCollectionData>(msg, "上传服务器数据 返回解析错误 (the upload's answer can't be read)") is { } answer)
            Log.I($"上传服务器数据反馈 {answer.success} (whether the upload has worked)");
    }

    /// <summary>The text itself stays out of the log: it may hold a token.</summary>
    static T Read<T>(string msg, string complaint) where T : class
    {
        try
        {
            // Text that yields no object, such as a JSON null, is thrown as a JsonException, so it
            // takes the same way out as broken JSON: one logged line, then null.
            return Json.Read<T>(msg ?? "") ?? throw new JsonException();
        }
        catch (JsonException fault)
        {
            // Only the exception's type is logged, because a JsonException's message can quote the
            // value on which it failed.
            Log.E($"{complaint} {fault.GetType().Name}");
            return null;
        }
    }
}
