using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>
/// The way to the game's server. Models hand it their changes, and it uploads them now and then; at a login it decides whose game counts. Without a
/// server the game plays on, and the changes wait.
/// </summary>
public sealed class ServerManager : Singleton<ServerManager>
{
    const float OnlineStampSeconds = 60;
    const int PauseSeconds = 30;

    public readonly ServerModel serverModel;
    public readonly OrderedDictionary<string, IRespond> RespondDic = new()
    {
        [ServerKey.GoodsData] = new GoodsRespond(),
        [ServerKey.UnlockSlotData] = new UnlockSlotRespond(),
        [ServerKey.Skins] = new SkinsRespond(),
        [ServerKey.PhotoData] = new PhotoRespond(),
        [ServerKey.UnlockCharacterData] = new CharacterRespond(),
        [ServerKey.RecipeData] = new RecipeRespond(),
        [ServerKey.HeadIconID] = new HeadIconRespond(),
        [ServerKey.NickName] = new NickNameRespond(),
        [ServerKey.GuideData] = new GuideRespond(),
        [ServerKey.GameStageData] = new GameStageRespond(),
        [ServerKey.CurrentTownID] = new TownIDRespond(),
        [ServerKey.CurrentTownReward] = new TownRewardRespond(),
        [ServerKey.BuildingTask] = new TaskRespond(),
        [ServerKey.ChapterId] = new ChapterRespond(),
        [ServerKey.ProsperityLevel] = new ProsperityRespond(),
        [ServerKey.openarea] = new OpenAreaRespond(),
    };

    public bool isLoginSuccess;
    /// <summary>The two games have been compared, and the rebuild is over if there was one.</summary>
    public bool isProcessingFinish;
    /// <summary>The player has left the loading screen.</summary>
    public bool isEnterGame;
    /// <summary>Changes are kept for the server.</summary>
    public bool CacheUploadedData;
    public bool CanUploadData;
    /// <summary>The server's game needs files that are still being fetched.</summary>
    public bool IsLogbackin;
    /// <summary>The server's archive is replacing this game: nothing is queued or sent meanwhile.</summary>
    public bool IsSyncServerData;
    /// <summary>The server wants a newer game.</summary>
    public bool IsMandatoryUpgrade;
    public int maxCacheNum = 500;
    public float maxUploadInterval = 900;
    public int maxRetryNum = 3;
    public int CurRetryNum;
    public ServerDataSync localDataSync;

    internal readonly UploadQueue Queue;
    internal readonly ServerErrors Errors;

    readonly UpdateDataMsg updateDataMsg = new();
    readonly LoginGetIDMsg getIDMsg = new();
    readonly LoginMsg loginMsg = new();
    readonly ReceiptMsg receiptMsg = new();
    readonly GetDataMsg getDataMsg = new();
    readonly SignMsg signMsg = new();
    readonly FacebookBindingMsg facebookBindMsg = new();
    readonly FacebookUnBindingMsg facebookUnBindMsg = new();
    readonly ActivityListMsg getActivityMsg = new();
    readonly GameNoticeMsg gameNoticeMsg = new();
    readonly LoginCallBack loginCallback = new();
    readonly UploadCallBack uploadCallback = new();
    readonly GetDataCallBack getDataCallback = new();
    readonly SignCallBack signCallback = new();

    Action<bool> UploadBack;
    bool signsOutAfterRebuild;
    bool modelDataInit;
    bool hasTriedLogin;
    long mServerTime;
    long lastFrameAt;
    float mDeltaTime, intervalTime, onlineTime;

    ServerManager()
    {
        serverModel = new(updateDataMsg);
        Queue = new(serverModel, updateDataMsg);
        Errors = new(this);
    }

    public UpdateDataMsg UpdataMsg => updateDataMsg;
    public bool IsLoginSuccess => isLoginSuccess;
    public bool IsProcessingFinish => isProcessingFinish;
    /// <summary>What another computer has done is known here, or no server can tell.</summary>
    public bool IsCompared => isProcessingFinish || hasTriedLogin && !IsSyncServerData && !IsLoggingIn;
    public bool IsEnterGame { get => isEnterGame; set => isEnterGame = value; }
    /// <summary>Seconds since 1970 by the server's clock; 0 until it has answered.</summary>
    public long ServerTime => mServerTime + serverModel.TimeDifference;

    internal ServerDataVO Record => serverModel.serverDataVO;

    static NetManager Net => NetManager.Instance;

    bool IsQueuing => CacheUploadedData && !IsSyncServerData;
    bool IsLoggingIn => Net.IsUnderWay(loginMsg) || Net.IsUnderWay(receiptMsg);

    public override void OnSingletonInit()
    {
        serverModel.InitModel();
        EventManager.Instance.AddEventListener(UserEventType.BACK_HOT_DOWNLOAD_SUCCEED, Logbackin);
        EventManager.Instance.AddEventListener(UserEventType.LOGIN_GAME_PROCESSING_FINISH, (_, _) =>
        {
            if (signsOutAfterRebuild)
                GoOnSigningOut();
        });
    }

    public void Init()
    {
        if (StaticDataManager.instance.getConfigConstant("DataSyncInterval", "").ToInt() is > 0 and var seconds)
            maxUploadInterval = seconds;
    }

    public void InitServerData()
    {
        serverModel.InitUploadData();
        serverModel.InitGameData();
        Queue.NoteBefore();
        // What is paid while the game loads must reach the server too, or its counts would take it away again.
        CacheUploadedData |= serverModel.ArchiveID > 0 && serverModel.SyncServerFinish;
    }

    public void InitModelOver() => modelDataInit = true;

    public void Update(float dt)
    {
        if (!modelDataInit)
            return;
        if ((mDeltaTime += dt) >= 1)
            (mServerTime, mDeltaTime) = (mServerTime > 0 ? mServerTime + 1 : 0, mDeltaTime - 1);
        AskTimeAfterPause();
        if ((intervalTime += dt) >= maxUploadInterval)
        {
            intervalTime = 0;
            SendServerVoToServer();
        }
        localDataSync?.OnUpdate();
        if ((onlineTime += dt) >= OnlineStampSeconds)
        {
            onlineTime = 0;
            Player.userDataModel.SetLastOnlineTime();
        }
    }

    public void SetServerTime(long _time) => mServerTime = _time > 0 ? _time : mServerTime;

    public void SetTimeDifference(int _difference)
    {
        if (mServerTime > 0)
            serverModel.TimeDifference = _difference;
    }

    /// <summary>The login at the very start, which only asks who the player is.</summary>
    public void LoginGameGetUserID()
    {
        if (Net.IsNet)
            Ask(getIDMsg, static data =>
            {
                if (data is not JObject reply)
                    Log.E("把服务器数据转换为客户端数据失败，服务器数据为：" + data + " (the server's data can't be read)");
                else if (reply["id"] is { } id)
                    SDKManager.Instance.analyticManager.SetAccount(id.ToString());
            });
    }

    /// <summary>The player goes in: now this game and the server's must agree.</summary>
    public void BringUpToDate()
    {
        if (!serverModel.SyncServerFinish)
            SyncServerDataByLoadingView();
        else if (!isLoginSuccess)
        {
            LoginGameGetServerData();
            Player.userDataModel.SaveActivityMark();
        }
    }

    /// <summary>From now on changes are queued, also when there is no network.</summary>
    public void LoginGameGetServerData()
    {
        (CacheUploadedData, hasTriedLogin) = (true, true);
        if (Net.IsNet && !IsSyncServerData && !IsLoggingIn)
            Net.Send(loginMsg, LoginCallback);
        Player.prosperityLevelModel.UpdateEnergyAddTime();
    }

    /// <summary>Queues a change, unless it changes nothing. The value is copied.</summary>
    /// <param name="immediately">Has no effect: ask for an upload with <see cref="SendServerVoToServer"/>.</param>
    public void UpdateDataToServer(string dataKey, object data, bool immediately = false)
    {
        if (!IsQueuing || !Record.IsChangedBy(dataKey, ServerRecords.TokenOf(data)))
            return;
        Queue.Add(dataKey, data);
        if (updateDataMsg.cacheNum >= maxCacheNum)
            SendServerVoToServer();
    }

    /// <summary>Sets one of the small texts that the server keeps. They travel together with the next upload.</summary>
    public void SaveServerItem(string key, string value)
    {
        if (!IsQueuing)
            return;
        if (GetServerItem(key) is { } known && known == value)
            return;
        var prefs = Record.Find(ServerKey.ServerPrefs)?.DeepClone() as JObject ?? [];
        prefs[key] = value;
        Record.KeepBefore(ServerKey.ServerPrefs, Record.Find(ServerKey.ServerPrefs));
        Record.ServerPrefsChange = true;
        serverModel.AddOrUpdateCache(ServerKey.ServerPrefs, prefs);
    }

    /// <summary>Null when the server has no such text.</summary>
    public string GetServerItem(string key) => (Record.Find(ServerKey.ServerPrefs) as JObject)?[key] is JValue text ? (string)text : null;

    public void UpdateServerItemToServer()
    {
        if (IsQueuing)
            Queue.AddPrefs();
    }

    /// <summary>A value as it stands on the server once all changes have arrived; null when there is none.</summary>
    public object GetServerDataByKey(string serverKey) => GetServerDataByKeyAndVo(serverKey, Record);

    public object GetServerDataByKeyAndVo(string serverKey, ServerDataVO dataVo) => ServerRecords.ValueOf(dataVo?.Find(serverKey));

    /// <summary>Reads a value of the archive in a model's own form; the default when it is not of that form.</summary>
    public T GetDataByJson<T>(object _data)
    {
        if (_data is T or null)
            return _data is T same ? same : default;
        foreach (string text in (string[])[Json.Write(_data), _data.ToString()])
            try
            {
                return Json.Read<T>(text);
            }
            catch (JsonException)
            {
                // The value may be a text that holds JSON.
            }
        return default;
    }

    public int GetServerType(string typeKey) => ArchiveRules.GetServerType(typeKey);
    public int GetChangeType(string typeKey) => ArchiveRules.GetChangeType(typeKey);

    public bool CanSendData() => isLoginSuccess && CanUploadData && !IsLogbackin && !IsSyncServerData && Net.IsNet;

    /// <summary>Uploads now, or after the request that is under way. Who is not logged in is logged in instead.</summary>
    public void SendServerVoToServer()
    {
        if (TryUpload())
            CurRetryNum++;
    }

    /// <summary>The same, and tells once whether everything that was queued has reached the server.</summary>
    public void SendDataBack(Action<bool> callback)
    {
        UploadBack = callback;
        if (!TryUpload() && (isLoginSuccess || !IsLoggingIn))
            ReportUpload(CanSendData());
    }

    public void GetUserServerData() => AskLoggedIn(getDataMsg, getDataCallback.CallBack);
    public void UserSignIn() => AskLoggedIn(signMsg, signCallback.CallBack);

    /// <param name="activityId">Empty for all.</param>
    public void GetActivityList(string activityId)
    {
        getActivityMsg.activityId = activityId;
        AskLoggedIn(getActivityMsg, data =>
        {
            uploadCallback.CallBack(data);
            ActivityManager.Instance.GetActivityCallback(data);
        });
    }

    /// <param name="activityId">The id of the run.</param>
    public void CloseActivity(string activityId)
    {
        if (activityId.IsNotNullAndEmpty())
            AskLoggedIn(new ActivityAlterMsg { activityId = activityId }, static data => ActivityManager.Instance.CloseActivityCallback(data));
    }

    /// <summary>For the developer menu: a new run of an event begins now, for three days unless told otherwise.</summary>
    /// <param name="activityId">The kind of event, such as "1015".</param>
    public void StartActivity(string activityId, long? seconds = null)
        => AskLoggedIn(new ActivityStartMsg(activityId, seconds), static data => ActivityManager.Instance.GetActivityCallback(data));

    /// <summary>A claim that does not arrive is sent again after the next login.</summary>
    public void SendMailClaim(long mailID)
    {
        Player.mailModel.SetClaimReported(mailID, false);
        AskLoggedIn(new MailMsg(mailID), _ => Player.mailModel.SetClaimReported(mailID, true));
    }

    public void GetGameNotice()
    {
        if (Net.IsNet)
            Ask(gameNoticeMsg, TakeNotice);
    }

    /// <summary>The player has signed in to an account that this game is not tied to yet.</summary>
    public bool IsBindingFacebook() => Player.facebookModel is var account && account.isFBLogin() && account.GetFBLoginID() != account.GetFBindingID();

    /// <summary>Ties the game to the player's account, once the server has all of it.</summary>
    public void FacebookBinding()
    {
        NetLoadingViewLogic.Show(Net.Timeout);
        SendDataBack(isUploaded =>
        {
            if (isUploaded)
                SendFacebookBinding();
            else
                FailBinding();
        });
    }

    public void SendFacebookBinding() => SendBinding(null, null);

    public void FacebookUnBinding()
    {
        if (!CanSendData())
        {
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("Facebook_Server_Away"));
            return;
        }
        NetLoadingViewLogic.Show(Net.Timeout);
        Net.Send(facebookUnBindMsg, UnBindingCallback);
    }

    public void FacebookUnBindingLocal()
    {
        Player.facebookModel.ForgetAccount();
        LoginGameGetServerData();
    }

    /// <returns>Null when no reply has come. A refusal has been reacted to already.</returns>
    public ServerBackData OnCommonResponse(MsgBase msg, WebRequest webRequest) => ServerReplies.Check(this, msg, webRequest);

    public string ParsingServerData(WebRequest request) => ServerReplies.Decipher(request);
    public void ServerCallbackAnalytic(string _name, long _starTime, long _code, string _error) => ServerReplies.Report(_name, _starTime, _code, _error);
    public void ModifyTheErrorData(ServerBackData backData) => Errors.EmptyRecord(backData);
    public void ShowVersionUpgradeView() => IsMandatoryUpgrade = true;

    public void ErrorHandling(ServerBackData backData)
    {
        if (backData is not null)
            Errors.Handle(backData);
    }

    /// <summary>Reads a reply's archive. The player's id and the time without advertisements take effect at once.</summary>
    public ServerDataVO ParseServerData(string jsonData)
    {
        var flat = ServerRecords.TryParse(jsonData) as JObject;
        if (flat is null && jsonData.IsNotNullAndEmpty())
            Log.E("把服务器数据转换为客户端数据失败，服务器数据为：" + jsonData + " (the server's data can't be read)");
        var archive = ServerRecords.ArchiveOf(flat ??= []);
        (archive.Token, archive.TimeDifference) = (Record.Token, Record.TimeDifference);
        if (flat["id"] is { } id)
            Player.userDataModel.UserId = id.ToString();
        if ((long?)flat["adFree"] is { } until)
            Player.userADDataModel.SetRemovedTimestamp(until);
        AnalyticInit.ServerDataParsing(2, 0, 0);
        return archive;
    }

    public string ParseClientData(ServerDataVO dataVo) => ServerRecords.ToFlat(dataVo);
    public int GetServerLevelId(ServerDataVO archive) => ArchiveChoice.LevelOf(archive);
    public bool CheckServerDataIsNew(ServerDataVO archive) => ArchiveChoice.IsFurther(archive);

    /// <summary>The game that has come further replaces the other.</summary>
    public void DataSelectionProcessing(ServerDataVO archive)
    {
        if (archive is not null && !IsSyncServerData)
            ArchiveChoice.Settle(archive);
    }

    /// <summary>Asks the player, and then builds the whole game anew from the mirror.</summary>
    public void SyncServerDataByLoadingView() => Rebuild.Offer();

    /// <summary>Applies an archive key by key while the game goes on. What changes the town's picture is left to the rebuild.</summary>
    public void SyncServerDataToLocal(ServerDataVO archive, bool isSyncTask)
    {
        if (archive is not { ServerVos.Count: > 0 })
            return;
        localDataSync = new();
        var keys = archive.Entries.Select(static entry => entry.ServerKey).Where(RespondDic.ContainsKey);
        foreach (string key in keys.Where(key => key != ServerKey.Skins && (isSyncTask || key != ServerKey.BuildingTask))
            .OrderBy(static key => key == ServerKey.BuildingTask))
            // Read from the mirror when the step runs: the player may have earned something since.
            localDataSync.AddAction(() => RespondDic[key].Process(GetServerDataByKey(key) ?? GetServerDataByKeyAndVo(key, archive)));
        localDataSync.SetEndCallback(localSyncOver);
        localDataSync.OnStart();
    }

    /// <summary>Counts that agree are left alone, or every upload would make counters jump ahead of the rewards that fly to them.</summary>
    public void SyncServerItemDataToLocal(ServerDataVO archive)
    {
        if (archive?.Find(ServerKey.GoodsData) is JObject counts
            && counts.Properties().Any(static count => Player.itemDataModel.GetItemNum(count.Name.ToInt()) != (long)count.Value))
            RespondDic[ServerKey.GoodsData].Process(counts.DeepClone());
    }

    public void localSyncOver() => localDataSync = null;

    internal void UploadAfter(float seconds) => this.After(seconds, SendServerVoToServer);

    /// <summary>The server's time stands still while the game is minimised or the computer sleeps. Any answer puts it right.</summary>
    void AskTimeAfterPause()
    {
        long now = WallClock.UnixSeconds;
        if (lastFrameAt > 0 && Math.Abs(now - lastFrameAt) > PauseSeconds)
            LoginGameGetUserID();
        lastFrameAt = now;
    }

    void Ask(MsgBase msg, Action<object> take) => Net.Send(msg, (sent, request) =>
    {
        if (OnCommonResponse(sent, request) is { IsSuccess: true } reply)
            take(reply.data);
    });

    void AskLoggedIn(MsgBase msg, Action<object> take)
    {
        if (CanSendData())
            Ask(msg, take);
    }

    /// <returns>Whether an upload is on its way.</returns>
    bool TryUpload()
    {
        bool canSend = CanSendData();
        if (canSend && !Queue.HasChanges && !Record.IsUnsettled)
            return false;
        (intervalTime, updateDataMsg.cacheNum) = (0, 0);
        if (canSend && !Net.IsWaiting(updateDataMsg))
            Net.Send(updateDataMsg, SendCallback);
        // Not behind the loading screen or the first story: a login may end in a rebuild.
        else if (!isLoginSuccess && (hasTriedLogin || isEnterGame) && Net.IsNet)
            LoginGameGetServerData();
        return canSend;
    }

    void SendCallback(MsgBase msg, WebRequest request)
    {
        var reply = OnCommonResponse(msg, request);
        if (reply is not { IsSuccess: true })
        {
            ReportUpload(false);
            if (reply is null && CurRetryNum < maxRetryNum)
                SendServerVoToServer();
            return;
        }
        CurRetryNum = 0;
        uploadCallback.CallBack(reply.data);
        // Whoever asked while this one was under way waits for the next.
        if (!Net.IsWaiting(updateDataMsg))
            ReportUpload(!IsSyncServerData);
    }

    void ReportUpload(bool isUploaded)
    {
        var report = UploadBack;
        UploadBack = null;
        report?.Invoke(isUploaded);
    }

    void LoginCallback(MsgBase msg, WebRequest request)
    {
        if (OnCommonResponse(msg, request) is not { IsSuccess: true } reply || IsSyncServerData)
        {
            ReportUpload(false);
            return;
        }
        var sent = Queue.Unconfirmed((long?)(reply.data as JObject)?[ServerKey.Archive] ?? 0);
        AskReceipt(sent, 0, sent.Count + 1, reply.data);
    }

    /// <summary>
    /// What another computer has built on must not count as news here. The server has stored the first so many of these records, or all, or none: the
    /// last one is asked for first, then the middle of what is open. Without an answer the next upload begins with a login.
    /// </summary>
    void AskReceipt(List<ServerVO> sent, int stored, int refused, object archive)
    {
        if (refused - stored == 1)
        {
            if (stored > 0)
                Queue.Acknowledge(sent[stored - 1].id);
            GoIn(archive);
            return;
        }
        int asked = refused > sent.Count ? sent.Count : (stored + refused) / 2;
        receiptMsg.mPayload = [sent[asked - 1]];
        Net.Send(receiptMsg, (_, receipt) =>
        {
            if (ServerReplies.Read(receipt) is not { } reply)
                ReportUpload(false);
            else if (reply.IsSuccess)
                AskReceipt(sent, asked, refused, archive);
            else
                AskReceipt(sent, stored, asked, archive);
        });
    }

    void GoIn(object archive)
    {
        Log.I("<color=#ff0000>登录服务器成功</color> (signed in)");
        isLoginSuccess = true;
        EventManager.Instance.DispatchEvent(UserEventType.LOGIN_GAME_SERVER_SUCCEED, null);
        loginCallback.CallBack(archive);
        foreach (long mail in Player.mailModel.UnreportedClaims)
            SendMailClaim(mail);
        if (UploadBack is not null && !(CanSendData() && TryUpload()))
            ReportUpload(CanSendData());
    }

    void Logbackin(int tag, object data)
    {
        if (!IsLogbackin)
            return;
        Log.I("资源更新完成重新登录游戏，获取最新的数据 (updated: signs in again for the newest data)");
        IsLogbackin = false;
        serverModel.SetServerDataVo(new());
        Queue.Restart(0);
        LoginGameGetServerData();
    }

    static void TakeNotice(object data)
    {
        if (data is not JObject notice)
            return;
        var profile = Player.userDataModel;
        profile.gameNoticeTitle = (string)notice["title"] ?? profile.gameNoticeTitle;
        profile.gameNoticeContent = (string)notice["content"] ?? profile.gameNoticeContent;
        profile.isPopVersionUpdate = (bool?)notice["upgrade"] ?? profile.isPopVersionUpdate;
        if ((bool?)notice["upgrade"] is true)
            EventManager.Instance.DispatchEvent(UserEventType.VERSION_UPDATE_POP, null);
    }

    void SendBinding(long? compared, bool? replaces)
    {
        facebookBindMsg.Compared = compared;
        // What follows the question, or comes in its place, has no curtain yet.
        if (compared is not null)
            NetLoadingViewLogic.Show(Net.Timeout);
        Net.Send(facebookBindMsg, (msg, request) => BindingCallback(msg, request, replaces));
    }

    /// <summary>The account has another game. Until the player agrees that one of the two goes, nothing changes.</summary>
    /// <param name="agreed">Whether it replaces this one, as he was told. If it is the other way round by now, he is asked again.</param>
    void ChooseGame(ServerDataVO theirs, bool? agreed)
    {
        bool replaces = ArchiveChoice.WouldReplace(theirs);
        if (agreed is null ? !ArchiveChoice.IsWorthAsking(theirs) : agreed == replaces)
        {
            SendBinding(theirs.ArchiveID, replaces);
            return;
        }
        ViewManager.Instance.ShowView<CommonAlertViewLogic>(new CommonAlertViewData
        {
            AlertType = 2,
            content = LocalizedLang.GetUIValueByKey(replaces ? "Facebook_Other_Further" : "Facebook_This_Further", [$"{GetServerLevelId(theirs)}"]),
            CancelBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Facebook_Cancel_Button),
            SureBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Facebook_Confirm_Button),
            CancelCallback = Player.facebookModel.ForgetAccount,
            SureCallback = () => ChooseGame(theirs, replaces),
        }, ViewManager.ViewLayer.MESSAGE, true);
    }

    void BindingCallback(MsgBase msg, WebRequest request, bool? replaces)
    {
        var reply = OnCommonResponse(msg, request);
        if (reply is not { IsSuccess: true })
        {
            if (reply is not null)
            {
                MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.FBBindFail, isForcePop = true }, 0);
                MainPopManager.Instance.PopShowUpdate(false);
            }
            FailBinding();
            return;
        }
        EventManager.Instance.DispatchEvent(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        if (reply.data is JObject other && !other.ContainsKey(ServerKey.FirstBind))
        {
            ChooseGame(ServerRecords.ArchiveOf(other), replaces);
            return;
        }
        Log.I("<color=#ff0000>qwm--FB绑定成功:</color> (account linked)");
        if ((bool?)(reply.data as JObject)?[ServerKey.FirstBind] is true)
            Player.facebookModel.SaveFirstBindingRewardState(true);
        Player.facebookModel.SaveFBindingSucceedID();
        if (!IsSyncServerData)
        {
            // Of two games that are equally far the one counts that was chosen.
            Record.HasLost |= replaces is true;
            loginCallback.CallBack(reply.data);
        }
        EventManager.Instance.DispatchEvent(UserEventType.FACEBOOK_BIND_SUCCESS, null);
    }

    /// <summary>A rebuild that has come between sends the binding itself when it is over.</summary>
    void FailBinding()
    {
        EventManager.Instance.DispatchEvent(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        if (!IsSyncServerData)
            ViewManager.Instance.ShowView<FacebookLoginFailViewLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    void UnBindingCallback(MsgBase msg, WebRequest request)
    {
        EventManager.Instance.DispatchEvent(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        var reply = OnCommonResponse(msg, request);
        if (reply?.code == (int)NetCode.TokenDeactivatedError)
        {
            // Another computer has played since. The login that follows brings its game.
            UploadBack = _ => GoOnSigningOut();
            return;
        }
        if (reply is not { IsSuccess: true })
        {
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("Facebook_Server_Away"));
            return;
        }
        Log.I("<color=#ff0000>qwm--FB解绑成功:</color> (account unlinked)");
        Player.facebookModel.ForgetAccount();
        uploadCallback.CallBack(reply.data);
        LoginGameGetServerData();
    }

    void GoOnSigningOut()
    {
        signsOutAfterRebuild = IsSyncServerData;
        if (!IsSyncServerData)
            FacebookUnBinding();
    }
}
