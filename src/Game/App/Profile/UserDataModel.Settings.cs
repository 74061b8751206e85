/*
 * Reads and changes single fields of the saved profile, and passes some of them on to the server
 * and to analytics. Nearly all setters go through Change, which does nothing for an equal value
 * and otherwise stores the whole profile at once through SaveUserData. The profile object is null
 * until InitModel has run: the members with a null check can be used before that, the others
 * can't. The dog's name has a path of its own: OfferPetName has DrawPetName pick one, queues a
 * question for the home screen, and SetCharacterName then opens the view that asks.
 */
using QTK;

/// <summary>The profile's single marks. Every change is kept at once.</summary>
public sealed partial class UserDataModel
{
    /// <summary>Their stories ask for the player's name and for the dog's.</summary>
    public const int PlayerNamingTask = 1, DogNamingTask = 2;

    public bool IsFirstEnterGame
    {
        // The pattern also fails on a missing profile, so the answer is false before InitModel.
        get => userDataVo is { isFirstEnterGame: true };
        set
        {
            // Without a profile there is no field to refer to, and the value is dropped.
            if (userDataVo is not null)
                Change(ref userDataVo.isFirstEnterGame, value);
        }
    }

    public string UserId
    {
        get => userDataVo?.userId;
        set
        {
            // Stands before the comparison in Change, so analytics gets the account even when the
            // id is the one already saved. An empty id is stored but not handed over.
            if (value.IsNotNullAndEmpty())
                SDKManager.Instance.analyticManager.SetAccount(value);
            Change(ref userDataVo.userId, value);
        }
    }

    public string UserName
    {
        get => userDataVo?.userName ?? "";
        set
        {
            // Only a real change goes to the server, while analytics below hears of every
            // assignment. SyncNickNameServerData changes the field directly, so a name that came
            // from the server isn't sent back to it.
            if (Change(ref userDataVo.userName, value))
                SaveNickNameToServer(value);
            AnalyticInit.OnUserSet("g_user_name", value);
        }
    }

    /// <summary>The player's picture.</summary>
    public int CharacterID
    {
        get => userDataVo?.characterID ?? 0;
        set
        {
            if (Change(ref userDataVo.characterID, value))
                SaveHeadToServer(value);
        }
    }

    public string PetName
    {
        // A missing name reads as "", which lets DrawPetName test its length without a null check.
        get => userDataVo?.petName ?? "";
        set
        {
            Change(ref userDataVo.petName, value);
            // Unlike the player's name, the dog's is sent even when it hasn't changed.
            ServerManager.Instance.SaveServerItem(ServerKey.PetName, value);
        }
    }

    public void SetFinishEnterGame(bool isFinish, bool needSave = true)
    {
        // Without needSave the mark changes in memory only, and reaches the disk with the next
        // save of the profile, whichever field causes that.
        if (needSave)
            Change(ref userDataVo.isFinishEnterGame, isFinish);
        else
            userDataVo.isFinishEnterGame = isFinish;
    }

    public void SetIsPlayFirstStory(bool isPlay) => Change(ref userDataVo.isPlayFirstStory, isPlay);
    public void SetIsFirstEnterMain(bool isFirst) => Change(ref userDataVo.isFirstEnterMain, isFirst);
    public void SetSecondEnterGame(bool isSecond) => Change(ref userDataVo.isSecondEnterGame, isSecond);
    public void SetIsOpenAI(bool isOpen) => Change(ref userDataVo.isOpenAI, isOpen);
    public bool IsOpenStarBox() => userDataVo.isOpenStarBox;
    public void SetStarBoxOpenState(bool isOpen) => Change(ref userDataVo.isOpenStarBox, isOpen);
    public bool IsOpenThemeChip() => userDataVo.isOpenThemeChip;
    public void SetThemeChipOpenState(bool isOpen) => Change(ref userDataVo.isOpenThemeChip, isOpen);
    public bool IsNoticeReward() => userDataVo.isNoticeReward;
    public void SetIsNoticeReward(bool isClaimed) => Change(ref userDataVo.isNoticeReward, isClaimed);
    /// <summary>
    /// Called without an argument it clears the mark that CheckGameInstallVersionUpdate sets.
    /// </summary>
    public void SetVersionUpdateReward(bool isPop = false) => Change(ref userDataVo.isVersionUpdate, isPop);
    /// <summary>
    /// True from the start that found a newer version until ResetGameNoticeVersion empties the
    /// field.
    /// </summary>
    public bool IsPopNotice() => userDataVo.gameNoticeVersion.IsNotNullAndEmpty();
    public void ResetGameNoticeVersion() => Change(ref userDataVo.gameNoticeVersion, "");
    public string GetHotRwardVersion() => userDataVo.hotRewardVersion;
    public void SaveHotRewardVersion(string version) => Change(ref userDataVo.hotRewardVersion, version);
    public long getRegisterTime() => userDataVo.lastRegisterTime;
    /// <summary>
    /// InitModel takes 0 for a new player and starts the first steps again, so a known player needs
    /// another value here.
    /// </summary>
    public void setRegisterTime(long time) => Change(ref userDataVo.lastRegisterTime, time);
    public void SetExchangeSign(long sign) => Change(ref userDataVo.exchangeSign, sign);
    public bool isRated() => userDataVo.isRated;
    public void setIsRated(bool isRated) => Change(ref userDataVo.isRated, isRated);
    public int GetOpenRateLevel() => userDataVo.openRateLevel;
    public void SetOpenRateLevel(int level) => Change(ref userDataVo.openRateLevel, level);
    public int GetExchangeLevel() => userDataVo.openExchangeLevel;
    public void SetExchangeLevel(int level) => Change(ref userDataVo.openExchangeLevel, level);
    public bool isVibrate() => userDataVo.isVibrate;
    public void setVibrate(bool isOn) => Change(ref userDataVo.isVibrate, isOn);
    public bool isADRemoved() => userDataVo.isADRemoved;
    public void setADRemoved(bool isRemoved) => Change(ref userDataVo.isADRemoved, isRemoved);
    public bool isPurchased() => userDataVo.isPurchased;
    public void setPurchased(bool isPurchased) => Change(ref userDataVo.isPurchased, isPurchased);
    public void FacebookFansClaim() => Change(ref userDataVo.fbFansClaim, true);

    public void SetLastOnlineTime()
    {
        if (userDataVo is not null)
            Change(ref userDataVo.lastOnlineTime, TimeManager.Instance.GetTimeStamp(true));
    }

    /// <summary>The town that the player is in.</summary>
    public void SaveCurTownMap(int townID)
    {
        // Ids below 1 are ignored, which keeps the rule of InitModel that the town is at least 1.
        if (townID > 0)
            Change(ref userDataVo.curTownMapID, townID);
    }

    /// <summary>Gives the dog some name, if he has none.</summary>
    public bool DrawPetName()
    {
        if (PetName.Length > 0)
            return false;
        // The property's setter saves the name and sends it to the server, so nothing more is to
        // be done here.
        PetName = StaticDataManager.instance.GetUserNameByRandom(false, 1);
        return true;
    }

    /// <summary>Whoever left while the dog was being named finds some name, and may change it as soon as home is quiet.</summary>
    public void OfferPetName()
    {
        // The mark is saved with the profile, so the question outlives a restart. By then the dog
        // has a name and DrawPetName returns false.
        if (DrawPetName())
            Change(ref userDataVo.isPetNameDrawn, true);
        // Tested apart from the draw, so that a mark left from an earlier start asks again. Only
        // the callback clears it; until that has run, each call of OfferPetName queues the
        // question.
        if (userDataVo.isPetNameDrawn)
            MainPopManager.Instance.Turns.Ask(HomeTurn.PetName, () => SetCharacterName(true, () => Change(ref userDataVo.isPetNameDrawn, false), 1));
    }

    /// <summary>Asks for the player's name, or the dog's.</summary>
    /// <param name="isChangeName">There is one already, so the player may leave it at that.</param>
    /// <param name="type">1 for the dog.</param>
    public void SetCharacterName(bool isChangeName, Action callBack = null, int type = 0)
    {
        // The same 1 for the dog is used by the NameInUse function that InitModel sets, so the two
        // must agree.
        var data = new CharacterNameViewData { IsChangeName = isChangeName, CallBack = callBack, ChangeNameType = type };
        ViewManager.Instance.ShowView<CharacterNameViewLogic>(data, ViewManager.ViewLayer.POP, true);
    }

    /// <summary>
    /// Takes the field by reference, so that one method can compare and write any of them. Returns
    /// true only if the value was new, which callers use to decide about the server: "Ann" over
    /// "Ann" gives false and saves nothing.
    /// </summary>
    bool Change<T>(ref T mark, T value)
    {
        if (Equals(mark, value))
            return false;
        // Must come before the save, which writes out the whole profile as it stands.
        mark = value;
        SaveUserData();
        return true;
    }
}
