/*
 * Sorts the player into segments by origin, video watching, payments, wins and costume purchases,
 * and keeps the tags with their counts in userTagVO, the record these methods share. InitModel
 * restores that record and listens for watched videos; AddTag, AddTagAmount, AddTag_PassStage and
 * the costume methods then feed the counts and pick a new tag when a limit is crossed. A new tag
 * goes into the record before it is reported, because SwitchUserTagEvent reads it from there.
 * UploadUserTagToServer and LogicCheckUserTag exchange the tags with the server as a list whose
 * order both must share. Limits come from configuration constants, and several comparisons rest on
 * the numeric order of UserTag.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>What kind of player this is. Offers, events and constants are chosen by it.</summary>
public class UserTagModel : BaseModel
{
    const string userTagKey = "USER_TAG_KEY";
    const string Natural = nameof(UserTag.natural);
    /// <summary>The kinds of tags, as reports number them.</summary>
    const int SourceKind = 1, SwitchKind = 2, PassStageKind = 3, CosplayKind = 4;

    public UserTagVO userTagVO = new();

    UserTag Current => Enum.TryParse(GetUserTag(), out UserTag tag) ? tag : UserTag.None;
    /// <summary>
    /// In switchTag, natural means that nothing has replaced the source tag yet, so it is turned
    /// into an empty text here and GetUserTag falls back to sourceTag.
    /// </summary>
    string Switched => userTagVO.switchTag == Natural ? "" : userTagVO.switchTag ?? "";

    public override void InitModel()
    {
        Restore(userTagKey, userTagVO);
        EventManager.Instance.AddEventListener(EventManager.EVENT_VIDEO_SUCCESS, VideoSuccess);
        EventManager.Instance.AddEventListener(EventManager.EVENT_UPDATE_MAIL_ID, UpdateMailID);
    }

    public void SaveUserPBData() => SaveItem(userTagKey, RecordJson.Write(userTagVO));
    public string GetUserTag() => Switched.Length > 0 ? Switched : userTagVO.sourceTag;
    public bool IsPayUser() => Current is UserTag.fish or UserTag.dolphin or UserTag.whale;

    /// <summary>Takes over which advertisement the player came from. That may become known late.</summary>
    public void setOneLinkUserTag()
    {
        // Once conversion data has been read, the flag ends all later calls. Until then each call
        // asks again, and meanwhile the player is reported as natural.
        if (userTagVO.setOnelink)
            return;
        string text = SDKManager.Instance.analyticManager.GetOneLinkConversionData();
        if (Read<AFConversionVO>(text) is not { } origin)
        {
            ReportNaturalSource();
            return;
        }
        // Set before TakeSource, which saves the record and so keeps the flag with the tag.
        userTagVO.setOnelink = true;
        TakeSource(origin.campaign.IsNullOrEmpty() ? Natural : judgHightPriceUser(origin.campaign) ? nameof(UserTag.potential) : nameof(UserTag.valueless));
        OnEventOneLinkData(origin, text);
    }

    public void setDeepLinkUserTag()
    {
        if (userTagVO.setDeeplink)
            return;
        string link = SDKManager.Instance.analyticManager.GetDeeplink();
        // The tag is the last dot-separated part that starts with "ut", without those letters:
        // "a.b.utpotential" gives "potential". A link without a known tag changes nothing and
        // leaves setDeeplink false, so a later call tries again.
        if (link.IsNullOrEmpty())
            ReportNaturalSource();
        else if (link.Split('.').LastOrDefault(static part => part.StartsWith("ut", StringComparison.Ordinal))?.Replace("ut", "") is var tag && IsTag(tag))
        {
            userTagVO.setDeeplink = true;
            TakeSource(tag);
        }
    }

    /// <summary>
    /// The keywords are separated by "|" and one match in any letter case is enough. Empty words
    /// are skipped because every text contains the empty one, which would make each campaign match.
    /// </summary>
    public bool judgHightPriceUser(string campaign) => campaign.IsNotNullAndEmpty()
        && Constant("AppsFlyerKeyWord").Split('|').Any(word => word.Length > 0 && campaign.Contains(word, StringComparison.OrdinalIgnoreCase));

    public void OnEventOneLinkData(AFConversionVO afconversionVO, string oneLinkConversionDataStr)
    {
        if (afconversionVO is null)
            return;
        string values = Json.Write(new
        {
            g_appsFlyer_source = afconversionVO.campaign,
            g_appsFlyer_platform = afconversionVO.media_source,
            g_appsFlyer_data = oneLinkConversionDataStr,
        });
        AnalyticInit.OnEvent("g_appsFlyer", values);
        Log.I("<color=#00FFFF>[Analytic] {0}</color>:{1}", "g_appsFlyer", values);
    }

    public void VideoSuccess(int tag, object val) => AddTag(UserTagTouchType.VIDEO);

    public void UpdateMailID(int tag, object val) => SDKManager.Instance.nativeManager.config.supportMail = SupportMail.For(Current);

    public void AddTag(UserTagTouchType touchType)
    {
        // Payments skip the level condition below; they count from the first level on.
        if (touchType == UserTagTouchType.IAP)
        {
            TagPayer();
            return;
        }
        Log.I("qwm--userTag:levelConfig:" + Constant("conversionLevel"));
        // The constant holds a starting level for natural, valueless and potential players, in
        // this order. With fewer than three numbers, or without game data, nothing is counted.
        if (Numbers("conversionLevel") is not [var natural, var valueless, var potential, ..] || Player.gameDataModel.gameDataVO is not { stage: var stage })
            return;
        // Any other source tag starts at level 0. With a start of 10, videos count as soon as
        // stage is 10, while the check for too few videos needs stage 11, since it looks at the
        // level before, stage - 1.
        double from = userTagVO.sourceTag switch { Natural => natural, nameof(UserTag.valueless) => valueless, nameof(UserTag.potential) => potential, _ => 0 };
        if (stage < from)
            Log.I("qwm--用户标签:关卡还没到[{0}关] (a player's tag: this level is not reached yet)", from);
        else if (touchType == UserTagTouchType.VIDEO)
            CountVideo();
        else if (stage - 1 < from)
            Log.I("qwm--用户标签:通[{0}关]才可以 (a player's tag: this level must be won first)", from);
        else if (touchType == UserTagTouchType.STAGE)
            CheckVideosAt(stage - 1);
    }

    public void switchUserTag(string ut, bool uploadToServer)
    {
        // The main tag stays, but a payer's average may have moved, so the low or high tag is
        // still worked out again.
        if (ut == userTagVO.switchTag)
        {
            Log.I("qwm--userTag:switchUserTag:不需要转换标签:" + ut + " (this tag stays)");
            switchUnivalenceUserTag(ut, uploadToServer);
            return;
        }
        // Taken before the assignment, as the report below needs the former tag. An unknown name
        // becomes natural, and the video count starts over with the new tag.
        string before = Switched;
        (userTagVO.switchTag, userTagVO.videoNum) = (IsTag(ut) ? ut : Natural, 0);
        SaveUserPBData();
        // Must follow the assignment, because IsPayUser looks at the current tag. It is told not
        // to upload, as this method does so itself further down, after both tags are settled.
        switchUnivalenceUserTag(userTagVO.switchTag, false);
        ReportPayerTags();
        SwitchUserTagEvent(SwitchKind, before);
        RefreshShop();
        Player.cosplayChooseDiamondModel.ResetDinmondProduct();
        if (uploadToServer)
            UploadUserTagToServer(false);
        Player.cosplayDataModel.cosplayRewardDataVO?.SwitchCosplayRewardVOByUserTag();
    }

    public void switchUnivalenceUserTag(string ut, bool uploadToServer)
    {
        // Without an order there is no average, and the division below would fail.
        var paid = Player.analyticsModel.analyticsVO;
        if (!IsPayUser() || paid.IAP_count <= 0)
            return;
        double[] limits = Numbers("UnivalenceUserTag") is { Length: >= 3 } given ? given : [1.5, 6, 9];
        // The limits are for fish, dolphin and whale, in this order. With the defaults, a dolphin
        // who paid 20 in 2 orders averages 10, which is not below 6, so the name becomes
        // "dolphinhigh"; it is taken only if UserTag has that name.
        double limit = limits[ut == nameof(UserTag.dolphin) ? 1 : ut == nameof(UserTag.whale) ? 2 : 0];
        string tag = ut + (paid.IAP_amount / paid.IAP_count < (decimal)limit ? "low" : "high");
        if (!IsTag(tag) || tag == userTagVO.univalenceTag)
            return;
        userTagVO.univalenceTag = tag;
        SaveUserPBData();
        ReportPayerTags();
        RefreshShop();
        if (uploadToServer)
            UploadUserTagToServer(false);
    }

    public void InitUnivalenceTag()
    {
        if (userTagVO.univalenceTag.IsNullOrEmpty())
            switchUnivalenceUserTag(GetUserTag(), true);
    }

    /// <summary>Takes how often and how much the player has paid from the server's answer.</summary>
    public void AddTagAmount(string dataJson)
    {
        if (Read<JObject>(dataJson) is not { } reply || Number(reply[ServerKey.UserAmount]?.ToString()) is not { } amount)
            return;
        int orders = reply[ServerKey.UserPaid]?.ToString().ToInt(0) ?? 0;
        var paid = Player.analyticsModel.analyticsVO;
        // Both totals only rise, so an answer that lags behind the local count takes nothing away.
        // They are brought up to date before AddTag below, which may work out the average payment
        // from them.
        if ((decimal)amount > paid.IAP_amount || orders > paid.IAP_count)
        {
            (paid.IAP_amount, paid.IAP_count) = (Math.Max(paid.IAP_amount, (decimal)amount), Math.Max(paid.IAP_count, orders));
            Player.analyticsModel.SaveUserPBData();
        }
        // The tag is looked at again only when the server reports more than ever before.
        if (amount <= userTagVO.userAmount)
            return;
        userTagVO.userAmount = amount;
        SaveUserPBData();
        AddTag(UserTagTouchType.IAP);
    }

    /// <summary>Counts wins, and quick ones among them.</summary>
    public void AddTag_PassStage(bool isFastPassLevel, bool addPassStageNum)
    {
        if (Numbers("UserTagPassStage") is not { Length: >= 2 } limits)
            return;
        var vo = userTagVO;
        vo.passStageTag_passNum += addPassStageNum ? 1 : 0;
        vo.passStageTag_fastPassNum += isFastPassLevel ? 1 : 0;
        // Keeps the division below from having zero wins as its divisor.
        if (vo.passStageTag_passNum < 1)
            return;
        SetPassStageTag(Grade((float)vo.passStageTag_fastPassNum / vo.passStageTag_passNum, limits, UserTag.lowCompetence));
        SaveUserPBData();
        // Written as quick wins first, then all wins; SyncPassStageTagPassStageNum reads them in
        // this order.
        ServerManager.Instance.SaveServerItem(ServerKey.UserTagPassStageKey_PassNum, $"[{vo.passStageTag_fastPassNum},{vo.passStageTag_passNum}]");
    }

    public void SyncPassStageTagPassStageNum()
    {
        // The server's pair replaces the local one only if it covers more wins, and both numbers
        // are taken together so that the share stays consistent.
        if (Read<int[]>(ServerManager.Instance.GetServerItem(ServerKey.UserTagPassStageKey_PassNum)) is not [var fast, var all, ..]
            || all <= userTagVO.passStageTag_passNum)
            return;
        (userTagVO.passStageTag_fastPassNum, userTagVO.passStageTag_passNum) = (fast, all);
        // Counts no win; it only grades the new numbers, saves them and writes them back.
        AddTag_PassStage(false, false);
    }

    public void AddTag_Cosplay()
    {
        if (Numbers("UserTagCosplay") is not { Length: >= 2 } limits)
            return;
        int slots = TaggedSlots().Count();
        // This is the average number of bought costumes per tagged slot, so it can exceed 1.
        // Without such slots it is 0, which avoids a division by zero.
        SetCosplayTag(Grade(slots < 1 ? 0 : (float)userTagVO.cosplayTag_buyNum / slots, limits, UserTag.cosplayMiserly));
        SaveUserPBData();
    }

    /// <summary>Counts the costumes that were bought before they were counted.</summary>
    public void InitOldPlayCosplayTagBuyNum()
    {
        // A count other than zero means that purchases are already being counted, and adding the
        // old ones again would double them.
        if (userTagVO.cosplayTag_buyNum != 0)
            return;
        userTagVO.cosplayTag_buyNum = TaggedSlots()
            .Sum(static slot => Player.cosplayDataModel.GetSlotCosplayIds(slot)?.Count(look => HasPrice(slot, look)) ?? 0);
        AddTag_Cosplay();

        static bool HasPrice(int slot, int look)
        {
            var row = StoryDataManager.Instance.GetCosplayItemByCoplayId(slot, look);
            if (row is null)
                Log.I("slotID ==== " + slot);
            // Only costumes with a price in coins or money count as bought; free ones and those
            // without a row don't.
            return row is { consumeType: CosplayConsumeType.CCT_COIN or CosplayConsumeType.CCT_MONEY, consumeNum: > 0 };
        }
    }

    /// <summary>
    /// Counts the costumes in the gift for which isCosplayLock holds at the time of this call. A
    /// null shop entry counts as none.
    /// </summary>
    public void BuyCosplayGiftCall(ShopVO shopInfo) => AddBoughtCostumes(shopInfo?.getSpecialRewardList()
        .Count(static reward => reward.itemType == ItemRewardType.Cosplay && Player.cosplayDataModel.isCosplayLock(reward.id, reward.itemValue)) ?? 0);

    /// <summary>
    /// The price only decides whether the costume counts: 500 coins add one, 0 adds nothing.
    /// </summary>
    public void AddBuyCosplayCount(int useCoinNum) => AddBoughtCostumes(useCoinNum > 0 ? 1 : 0);

    public void UploadUserTagToServer(bool isLogin)
    {
        // LogicCheckUserTag reads these labels by position, so a new one belongs at the end. A
        // natural switch tag is sent as an empty text, which is not taken for a tag when it comes
        // back.
        List<string> labels = [userTagVO.sourceTag, Switched, userTagVO.passStageTag, userTagVO.cosplayTag, userTagVO.univalenceTag];
        Log.I("qwm--uT:上传用户标签[{0}, {1}, {2}] (tags sent to the server)", userTagVO.sourceTag, Switched, userTagVO.univalenceTag);
        ServerManager.Instance.UpdateDataToServer(ServerKey.UserTagLabels, labels, true);
        if (!isLogin)
            ServerManager.Instance.SendServerVoToServer();
    }

    /// <summary>A new installation takes the tags that the server remembers.</summary>
    public void LogicCheckUserTag(string dataJson)
    {
        Log.I("qwm--userTag:LogicUserTag");
        if (Read<JObject>(dataJson)?[ServerKey.UserTagLabels] is not { } member)
        {
            UploadUserTagToServer(true);
            return;
        }
        // Any tag earned on this device wins over the server's; only a player who is natural in
        // both respects takes those.
        if (userTagVO.sourceTag != Natural || userTagVO.switchTag != Natural)
        {
            Log.I("qwm--userTag:登录:不需要用服务器标签:[来源:{0}  转换:{1}] (the tags here stay, not the server's)", userTagVO.sourceTag, userTagVO.switchTag);
            return;
        }
        if (member is not JArray { Count: > 0 } labels)
            return;
        // A missing position or an unknown name gives null, and the tag concerned then stays as it
        // is.
        string Label(int index) => labels.ElementAtOrDefault(index)?.ToString() is var label && IsTag(label) ? label : null;
        if (Label(0) is { } source)
            TakeSource(source);
        if (Label(1) is { } switched)
            switchUserTag(switched, false);
        SetPassStageTag(Label(2) ?? userTagVO.passStageTag);
        SetCosplayTag(Label(3) ?? userTagVO.cosplayTag);
        // Comes after switchUserTag, which may have worked out a low or high tag of its own; the
        // server's replaces it.
        if (Label(4) is { } univalence)
        {
            userTagVO.univalenceTag = univalence;
            ReportPayerTags();
        }
        SaveUserPBData();
    }

    public void SwitchUserTagEvent(int touchType, string fromTagStr)
    {
        // Ordered by the kinds 1 to 4, hence the index touchType - 1. The new tag is read from the
        // record, so callers change it first.
        string[] tags = [userTagVO.sourceTag, userTagVO.switchTag, userTagVO.passStageTag, userTagVO.cosplayTag];
        if (touchType is >= SourceKind and <= CosplayKind)
            AnalyticInit.OnEvent("g_userTag",
                Json.Write(new { g_userTag_type = touchType, g_userTag_before = fromTagStr, g_userTag_after = tags[touchType - 1] }));
    }

    void ReportNaturalSource()
    {
        // The flag limits this to one report, although both source methods may call it again and
        // again while no origin is known.
        if (userTagVO.setUserPropertySourceTag)
            return;
        userTagVO.setUserPropertySourceTag = true;
        TakeSource(Natural);
    }

    void TakeSource(string tag)
    {
        // Only a natural source is replaced, so the first real origin stays.
        if (userTagVO.sourceTag == Natural)
            userTagVO.sourceTag = tag;
        SaveUserPBData();
        AnalyticInit.OnUserSet("g_user_source_tag", tag);
        SwitchUserTagEvent(SourceKind, "");
    }

    /// <summary>A payer's tag only ever rises.</summary>
    void TagPayer()
    {
        if (userTagVO.userAmount <= 0 || Constant("userAmount").Length == 0)
        {
            Log.I(userTagVO.userAmount <= 0 ? $"qwm--userTag:付费金额:[{userTagVO.userAmount}] (paid so far)" : "qwm--userTag:无付费金额配置 (no table of what was paid)");
            return;
        }
        double[] limits = Numbers("userAmount") is { Length: 2 } given ? given : [5, 10];
        // With the default limits, 4.99 makes a fish, 5 a dolphin and 10 a whale.
        var earned = userTagVO.userAmount >= limits[1] ? UserTag.whale : userTagVO.userAmount >= limits[0] ? UserTag.dolphin : UserTag.fish;
        // The same tag again only refreshes the low or high one. A whale is taken from any other
        // tag, while fish and dolphin replace only tags from natural up to just below themselves
        // in UserTag.
        if (earned == Current)
            switchUnivalenceUserTag(GetUserTag(), true);
        else if (earned == UserTag.whale || (Current >= UserTag.natural && Current < earned))
            switchUserTag(earned.ToString(), true);
    }

    void CountVideo()
    {
        if (!MayBecome(UserTag.encourage, UserTag.interstitial))
            return;
        userTagVO.sectionVideoNum++;
        // If encourageNums is 3, the third video switches the tag, and switchUserTag sets videoNum
        // back to 0. A constant that is no number puts the limit out of reach. Switching saves the
        // record itself, so only the other branch has to.
        if (Current != UserTag.encourage && ++userTagVO.videoNum >= Constant("encourageNums").ToInt(int.MaxValue))
            switchUserTag(nameof(UserTag.encourage), true);
        else
            SaveUserPBData();
    }

    /// <summary>At certain levels, who has watched too few videos is counted among those who don't.</summary>
    void CheckVideosAt(int level)
    {
        var expected = StaticDataManager.instance.UserTagNoVideoList.list.Find(row => row.level == level);
        // If the row for this level asks for 3 videos, a player with 2 becomes interstitial and
        // one with 3 keeps the tag. Levels without a row check nothing.
        if (!MayBecome(UserTag.interstitial, UserTag.encourage) || expected is null || userTagVO.sectionVideoNum >= expected.videoNums)
            return;
        // Reset before the switch, which saves the record.
        userTagVO.sectionVideoNum = 0;
        switchUserTag(nameof(UserTag.interstitial), true);
    }

    /// <param name="last">The change is allowed from every tag up to this one.</param>
    bool MayBecome(UserTag wanted, UserTag last)
    {
        // Compares by enum value, so moving a tag within UserTag changes which switches are
        // allowed.
        if (Current >= UserTag.natural && Current <= last)
            return true;
        Log.I("qwm--当前用户标签[{0}]:不能转{1} (this tag can't become that one)", GetUserTag(), wanted);
        return false;
    }

    void AddBoughtCostumes(int count)
    {
        if (count <= 0)
            return;
        userTagVO.cosplayTag_buyNum += count;
        AddTag_Cosplay();
    }

    void SetPassStageTag(string tag) => Change(ref userTagVO.passStageTag, tag, PassStageKind, "g_user_level_tag");
    void SetCosplayTag(string tag) => Change(ref userTagVO.cosplayTag, tag, CosplayKind, "g_user_cosplay_tag");

    void Change(ref string kept, string tag, int kind, string property)
    {
        // An unchanged tag is not reported again. This method doesn't save; the callers do so once
        // they are done.
        if (kept == tag)
            return;
        (string before, kept) = (kept, tag);
        SwitchUserTagEvent(kind, before);
        AnalyticInit.OnUserSet(property, tag);
    }

    void ReportPayerTags()
    {
        AnalyticInit.OnUserSet("g_user_conversion_tag", userTagVO.switchTag);
        AnalyticInit.OnUserSet("g_user_univalence_tag", userTagVO.univalenceTag);
    }

    static void RefreshShop()
    {
        // Emptied before the call below, so that no offers chosen for the former tag are left in
        // the list.
        Player.shopDataModel.allUserTagShopVOList?.Clear();
        Player.shopDataModel.GetUserTagShopVOList();
    }

    /// <summary>
    /// Slots without a row are left out. The keys are walked anew on each enumeration.
    /// </summary>
    internal static IEnumerable<int> TaggedSlots()
        => Player.cosplayDataModel.cosplayMap.Keys.Where(static slot => StoryDataManager.Instance.GetSlotById(slot)?.cosplayTag == 1);

    /// <summary>One of three consecutive tags, by the two limits between them.</summary>
    static string Grade(float share, double[] limits, UserTag lowest)
        => (lowest + (share < (float)limits[0] ? 0 : share < (float)limits[1] ? 1 : 2)).ToString();

    /// <summary>
    /// Accepts exact names only, in their own letter case. A number such as "3" is refused here,
    /// although Enum.TryParse in Current would read it.
    /// </summary>
    static bool IsTag(string name) => name is not null && Enum.IsDefined(typeof(UserTag), name);
    static string Constant(string key) => StaticDataManager.instance.getConfigConstant(key, null) ?? "";
    /// <summary>
    /// An unreadable part becomes 0 and so keeps the others in place, as in "5;x;10", but an empty
    /// part is dropped and the rest move up: "5;;10" gives two numbers. A missing constant gives an
    /// empty array.
    /// </summary>
    static double[] Numbers(string key) => [.. Constant(key).Split(';', StringSplitOptions.RemoveEmptyEntries).Select(static part => Number(part) ?? 0)];

    /// <summary>
    /// Reads a decimal point whatever the device's language. The bound also turns away NaN and
    /// infinity, and keeps the cast to decimal in AddTagAmount from overflowing.
    /// </summary>
    static double? Number(string text)
        => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && Math.Abs(number) < 1e12 ? number : null;

    /// <summary>Null for JSON from outside that can't be read as this type.</summary>
    static T Read<T>(string json) where T : class
    {
        try
        {
            return json.IsNullOrEmpty() ? null : Json.Read<T>(json);
        }
        catch (JsonException fault)
        {
            Log.W($"[UserTag] no {typeof(T).Name}: {fault.Message}");
            return null;
        }
    }
}
