/*
 * Holds the saved counts behind the question about notices and reads the rules for both questions
 * from configured constants. Wins reach SetPopPassStageNum, which raises isShowNotice when it is
 * time; PushNoticePop checks that through CheckPushNoticeVisible and resets it on opening. The
 * privacy question keeps no count here: its caller passes in the level of the last asking.
 */
using QTK;

/// <summary>When to ask for leave to send notices or to count how the game is played, and what a yes is paid with.</summary>
public class PushNoticeModel : BaseModel
{
    const string SaveKey = "NOTICE_PUSH_KEY";
    /// <summary>
    /// Read by position in GetLocalConfigVO: at most 2 askings, condition 8, 5 wins between them,
    /// 500 seconds in a level, and so on to item 2002, twice.
    /// </summary>
    const string UsualConfig = "2|8|5|500|86400|86400|2002:2";

    public PushNoticeSaveVO saveDataVO = new();

    public override void InitModel()
    {
        // A new object first, so that no counts from the last one linger.
        saveDataVO = new();
        Restore(SaveKey, saveDataVO);
    }

    public void SaveDataVO() => SaveItem(SaveKey, saveDataVO.ToJson());
    public PushNoticeSaveVO GetSaveDataVO() => saveDataVO;
    public int GetPopShowNum() => saveDataVO.popNum;
    public int GetPopPassStageNum() => saveDataVO.popIdx;

    public void SetPopShowNum(int num)
    {
        // Adds to the count; it doesn't replace it.
        saveDataVO.popNum += num;
        SaveDataVO();
    }

    /// <summary>Counts levels passed since the player was last asked.</summary>
    public void SetPopPassStageNum(bool isReset, int num)
    {
        // A reset ignores num and starts at 1, since 0 means never asked and would raise the flag
        // on the next win.
        if (isReset)
            (saveDataVO.popIdx, saveDataVO.isShowNotice) = (1, false);
        else
        {
            var config = GetLocalConfigVO();
            // Wins aren't counted while asking is ruled out or a question is already waiting.
            if (!MayAsk(config) || saveDataVO.isShowNotice)
                return;
            // Compared before num is added. With TriggerLevel 5 and steps of 1, the count goes
            // from 1 to 5 in four wins and the fifth raises the flag.
            saveDataVO.isShowNotice = saveDataVO.popIdx == 0 || saveDataVO.popIdx == config.TriggerLevel;
            saveDataVO.popIdx += num;
        }
        SaveDataVO();
    }

    public PushNoticeVO GetLocalConfigVO()
    {
        string[] parts = Parts("PushNoticeConfig", UsualConfig);
        return new()
        {
            MaxNum = Number(0),
            ConditionID = Number(1),
            TriggerLevel = Number(2),
            levelPlayOverTime = Number(3),
            levelOpenOverTime = Number(4),
            offlineTimePushWord = Number(5),
            notificationReward = parts.ElementAtOrDefault(6) ?? "",
        };

        // A missing part becomes 0, so a short constant doesn't throw.
        int Number(int at) => parts.ElementAtOrDefault(at).ToInt(0);
    }

    /// <summary>An item's id and its count; zeros when there is no reward.</summary>
    public int[] GetLocalConfigRewardData()
        => GetLocalConfigVO().notificationReward.Split(':') is [var item, var count, ..] ? [item.ToInt(0), count.ToInt(0)] : [0, 0];

    public bool CheckSendPushNoticeState() => UserDefault.Instance.IsNoticeOn();

    /// <summary>
    /// The limit and the condition are tested again, as they may have changed since the flag was
    /// saved.
    /// </summary>
    public bool CheckPushNoticeVisible() => saveDataVO.isShowNotice && MayAsk(GetLocalConfigVO()) && !SDKManager.Instance.noticeManager.GetPushState();

    public ItemVO GetADPrivacyReward() => Parts("jurisdictionReward") is [var item, var count, ..] ? new() { id = item.ToInt(0), num = count.ToInt(0) } : null;

    /// <param name="levelSign">The level at which the player was last asked; below 1 for never.</param>
    public bool CheckADPrivacyVisible(int levelSign)
    {
        var native = SDKManager.Instance.nativeManager;
        if (!native.CanPrivacyTrackShowPop() || native.IsGrantPermission() || Parts("jurisdictionConfig") is not [var first, var between, ..])
            return false;
        int level = Player.gameDataModel.GetStageId(GameCSVType.MainLine);
        // If the second part is 10 and the last asking was at level 20, level 29 is too early and
        // level 30 is due.
        return level >= first.ToInt(0) && (levelSign < 1 || level - levelSign >= between.ToInt(0));
    }

    bool MayAsk(PushNoticeVO config) => saveDataVO.popNum < config.MaxNum && ConditionCtrl.GetConditionById(config.ConditionID);

    static string[] Parts(string key, string usual = null) => StaticDataManager.instance.getConfigConstant(key, usual)?.Split('|') ?? [];
}
