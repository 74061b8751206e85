namespace QTK;

/// <summary>The player's settings. Every change is kept at once and takes effect at once.</summary>
public sealed class UserDefault : BaseModel
{
    const string userDefaultKey = "USER_DEFAULT_INFO";

    static readonly UserDefault _instance = new();

    /// <summary>Set by the platform's services. Without them there are no notices.</summary>
    public static INoticeService Notices;

    UserVO userInfo;

    static UserDefault() => Frame.Resetting += static () => (_instance.userInfo, Notices) = (null, null);

    public static UserDefault Instance => GetInstance();

    public static UserDefault GetInstance()
    {
        if (_instance.userInfo is null)
            _instance.ParseDataFromDB();
        return _instance;
    }

    public override void ParseDataFromDB()
    {
        userInfo = new UserVO();
        Restore(userDefaultKey, userInfo);
    }

    public void SaveUserInfo() => SaveItem(userDefaultKey, userInfo.ToJson());

    public bool IsMusicOn() => userInfo.isMusicOn;
    public bool IsEffectOn() => userInfo.isEffectOn;
    public bool IsNoticeOn() => userInfo.isNoticeOn && Notices?.GetPushState() is true;

    public void SetMusicSwitch(bool isOn)
    {
        if (Change(ref userInfo.isMusicOn, isOn))
            AudioManager.Instance.SetMusicSwitch(isOn);
    }

    public void SetEffectSwitch(bool isOn)
    {
        if (Change(ref userInfo.isEffectOn, isOn))
            AudioManager.Instance.SeEffectSwitch(isOn);
    }

    /// <summary>Whoever asks for notices that the device forbids has it ask for leave, also when the switch was on before.</summary>
    public void SetNoticeSwitch(bool isOn)
    {
        if (Change(ref userInfo.isNoticeOn, isOn) || isOn && !IsNoticeOn())
            Notices?.SetPushState(isOn, "default");
    }

    public void SetNoticeContent(string time, string tagKey, string tagDesc) => Notices?.SetNotification(time, tagKey, tagDesc);
    public void RemoveNoticeContent(string tagKey) => Notices?.RemoveNotification(tagKey);

    public string GetUserId() => userInfo.userId;
    public void SetUserId(string uid) => Change(ref userInfo.userId, uid);
    public string GetOpenId() => userInfo.openId;
    public void SetOpenId(string openId) => Change(ref userInfo.openId, openId);
    public string GetLanguage() => userInfo.language;
    public void SetLanguage(string lan) => Change(ref userInfo.language, lan);

    /// <summary>Sets the language unless one was chosen before, and tells which it is.</summary>
    public string InitLanguage(string lan)
    {
        if (userInfo.language.IsNullOrEmpty())
            SetLanguage(lan);
        return userInfo.language;
    }

    public string GetABTestGroup() => userInfo.ABTestGroup;
    public void SetABTestGroup(string group)
    {
        userInfo.ABTestGroup = group;
        SaveUserInfo();
    }

    bool Change<T>(ref T setting, T value)
    {
        if (Equals(setting, value))
            return false;
        setting = value;
        SaveUserInfo();
        return true;
    }
}
