using QTK;

/// <summary>The account under which a game can be played on several computers: signed out, signed in, or tied to the game.</summary>
public class FacebookModel : BaseModel
{
    const int PromptCondition = 13;
    const int UsualCoins = 100, UsualPrompts = 5;
    const long RewardMail = 202010160;

    public readonly string facebookKey = "FACEBOOK_DATA";

    public FacebookVO facebookVO = new();

    /// <summary>What the server gave for the pass phrase. To be set together with the login id.</summary>
    public string Token
    {
        get => DeviceId.Unlock(facebookVO.token);
        set
        {
            facebookVO.token = DeviceId.Lock(value);
            SaveUserData();
        }
    }

    public override void InitModel()
    {
        facebookVO = new();
        Restore(facebookKey, facebookVO);
    }

    public void SaveUserData() => SaveItem(facebookKey, facebookVO.ToJson());

    public string GetFBLoginID() => facebookVO.facebookLoginID;
    public string GetFBindingID() => facebookVO.facebookBindSuccessID;
    public bool isFBLogin() => GetFBLoginID().IsNotNullAndEmpty();
    public bool isFBBinding() => GetFBindingID().IsNotNullAndEmpty();

    public void SetThirdLoginType(ThirdLoginType loginType)
    {
        facebookVO.thirdLoginType = loginType;
        SaveUserData();
    }

    public void SetFBLoginID(string id)
    {
        facebookVO.facebookLoginID = id;
        SaveUserData();
        EventManager.Instance.DispatchEvent(UserEventType.FB_LOGIN, null);
    }

    public void SaveFBindingSucceedID()
    {
        facebookVO.facebookBindSuccessID = facebookVO.facebookLoginID;
        SaveUserData();
    }

    /// <summary>Signs out. Whoever hears of it finds the game untied as well.</summary>
    public void ForgetAccount()
    {
        (facebookVO.facebookBindSuccessID, facebookVO.token) = ("", "");
        SetFBLoginID("");
    }

    /// <summary>The coins for the first binding, and how often the prompt may open by itself.</summary>
    public int[] getFacebookBindingConfig()
        => StaticDataManager.instance.getConfigConstant("FacebookLogin", "").Split('|') is [var coins, var prompts]
            ? [coins.ToInt(UsualCoins), prompts.ToInt(UsualPrompts)]
            : [UsualCoins, UsualPrompts];

    public bool JudgePopFacebookLogin()
        => ConditionCtrl.GetConditionById(PromptCondition) && !isFBLogin() && facebookVO.popLoginViewCount < getFacebookBindingConfig()[1]
            && facebookVO.lastAutoPopLoginDayID != TimeManager.GetTodayDayID();

    public void AutoPopFacebookLoginView()
    {
        ViewManager.Instance.ShowView<FacebookLoginViewLogic>(null, ViewManager.ViewLayer.POP, true);
        facebookVO.lastAutoPopLoginDayID = TimeManager.GetTodayDayID();
        facebookVO.popLoginViewCount++;
        SaveUserData();
    }

    /// <summary>The thank-you comes by mail.</summary>
    public void SaveFirstBindingRewardState(bool state) => Player.mailModel.AddMailVOToSqlite_activity(new()
    {
        MailID = RewardMail,
        TriggerType = 1,
        TriggerLevel = 1,
        DurationTime = 30,
        TriggerTaskID = 1,
        StartTime = "20201016000000",
        Content = "Facebook_Mail_Content",
        Content_from = "Facebook_Mail_From",
        RewardObtain = $"1;{(int)EItemID.Coin};{getFacebookBindingConfig()[0]}",
        rewardSource = (int)InfoReportSource.FacebookBind,
    });
}
