using Newtonsoft.Json.Linq;
using QTK;

/// <summary>The player's letters: from the table, from the server and from other features. One that is claimed never shows again.</summary>
public class MailModel : BaseModel
{
    const int MostLocalMails = 10;
    const int TaskAndStage = 5;

    public readonly string userMailKey = "USER_MAIL";

    public UserMailVO userMailVO = new();
    /// <summary>From the last login.</summary>
    public List<IMailVO> gmMailVOList = [];
    public List<IMailVO> iMailVOList = [];
    /// <summary>Where presents from letters fly to, in the world.</summary>
    public Vector3 Animation_TargetPosition;

    /// <summary>What features have written, in this run or before it.</summary>
    List<IMailVO> localMails = [];

    internal long[] UnreportedClaims => [.. userMailVO.unreportedClaims];

    /// <summary>Null when the server doesn't know.</summary>
    static List<long> ClaimedOnServer => ServerManager.Instance.GetServerItem(ServerKey.ClaimedLetters)?
        .Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ActivityVO.NumberOf).ToList();

    IEnumerable<IMailVO> OwnMails => StaticDataManager.instance.MailVOList.list.Concat(localMails);

    public override void InitModel()
    {
        userMailVO = new();
        Restore(userMailKey, userMailVO);
        localMails = [.. userMailVO.iMailVOList_Activity];
    }

    public void SaveUserData() => SaveItem(userMailKey, userMailVO.ToJson());

    /// <summary>The mails that are due.</summary>
    /// <param name="updateList">False adds them to the last list.</param>
    public List<IMailVO> getIMailVOList(bool updateList)
    {
        if (updateList)
            iMailVOList = [];
        iMailVOList.AddRange(OwnMails.Concat(gmMailVOList).Where(isMailOK));
        return iMailVOList;
    }

    public bool HasMail() => getIMailVOList(true).Count > 0;

    public bool isMailOK(IMailVO mail)
        => (mail.isStageType() || mail.isTaskType()) && !isCompletedMail(mail.MailID)
            && (!mail.isStageType() || Player.gameDataModel.gameDataVO?.stage >= mail.TriggerLevel)
            && (!mail.isTaskType() || mail.isTaskCompleted())
            && (!mail.isTimeType() || mail.isTimeOK());

    public bool isCompletedMail(long id) => userMailVO.completeMail_mailIdArray.Contains(id);

    public void recordClaimMailID(long id)
    {
        if (!isCompletedMail(id))
            userMailVO.completeMail_mailIdArray.Add(id);
        SaveUserData();
        SaveClaimsToServer();
    }

    /// <summary>Letters of the table are the same on every computer, and are only paid on one.</summary>
    public void SaveClaimsToServer()
        => ServerManager.Instance.SaveServerItem(ServerKey.ClaimedLetters,
            string.Join(';', userMailVO.completeMail_mailIdArray.Where(IsOfTable).Union(ClaimedOnServer ?? []).Order()));

    /// <summary>Keeps a mail that a feature has written. Of more than ten the oldest goes that brings nothing.</summary>
    public void AddMailVOToSqlite_activity(IMailVO mail)
    {
        if (mail is null)
            return;
        var stored = userMailVO.iMailVOList_Activity;
        if (stored.Count >= MostLocalMails)
            stored.Remove(stored.Find(static old => old.RewardObtain.IsNullOrEmpty()));
        stored.Add(mail);
        localMails.Add(mail);
        SaveUserData();
    }

    public void removeMailVOFromSqlite_activity(IMailVO mail)
    {
        if (userMailVO.iMailVOList_Activity.Remove(userMailVO.iMailVOList_Activity.Find(stored => stored.MailID == mail.MailID)))
            SaveUserData();
    }

    /// <summary>Takes the server's mails from a login's reply. A reply without any leaves those of the one before.</summary>
    public void addMailGMList(string dataJson)
    {
        if ((ServerRecords.TryParse(dataJson) as JObject)?[ServerKey.MailsId] is not JObject { Count: > 0 } mails)
            return;
        var tags = TagsOfPlayer();
        gmMailVOList =
        [
            .. from mail in mails.PropertyValues().OfType<JObject>()
               where mail["labels"] is not JArray { Count: > 0 } labels || labels.Any(label => tags.Contains(label.ToString()))
               where !mail.ContainsKey(MailMsg.MAIL_CLAIM_KEY)
               select ServerMail(mail),
        ];
    }

    /// <summary>
    /// After a rebuild: of the table's letters those are claimed that were so in the game that came from the server, and what features have written
    /// here stays. An older game doesn't say, but has most likely claimed what is due.
    /// </summary>
    public void ReInstallRecordMailID()
    {
        var claimed = userMailVO.completeMail_mailIdArray;
        if (ClaimedOnServer is { } theirs)
        {
            claimed.RemoveAll(IsOfTable);
            claimed.AddRange(theirs);
        }
        else
            claimed.AddRange(StaticDataManager.instance.MailVOList.list.Where(isMailOK).Select(static mail => mail.MailID).ToList());
        SaveUserData();
    }

    /// <summary>For a letter that a feature writes now: two with one id would be claimed together.</summary>
    public long FreeId()
    {
        long id = TimeManager.Instance.GetTimeStamp(true);
        while (isCompletedMail(id) || userMailVO.iMailVOList_Activity.Exists(mail => mail.MailID == id))
            id++;
        return id;
    }

    internal void SetClaimReported(long id, bool isReported)
    {
        userMailVO.unreportedClaims.Remove(id);
        if (!isReported)
            userMailVO.unreportedClaims.Add(id);
        SaveUserData();
    }

    static bool IsOfTable(long id) => StaticDataManager.instance.MailVOList.list.Exists(mail => mail.MailID == id);

    static HashSet<string> TagsOfPlayer()
    {
        var model = Player.userTagModel;
        var own = model.userTagVO;
        string[] tags = [own.sourceTag, own.switchTag, own.passStageTag, own.cosplayTag, model.IsPayUser() ? own.univalenceTag : ""];
        return [.. tags.Where(static tag => tag.IsNotNullAndEmpty())];
    }

    static IMailVO ServerMail(JObject mail)
    {
        return new()
        {
            isServer = true,
            MailID = Number(mail["id"], 0),
            Content = Text(mail["content"]),
            Content_from = Text(mail["footer"]),
            RewardObtain = Text(mail["rewards"]),
            TriggerType = TaskAndStage,
            TriggerLevel = (int)Number((mail["condition"] as JObject)?["stage"], 1),
            TriggerTaskID = (int)Number((mail["condition"] as JObject)?["task"], 1),
        };

        static string Text(JToken value) => value is { Type: JTokenType.String } ? (string)value : "";
        static long Number(JToken value, long otherwise) => long.TryParse(value?.ToString(), out long number) ? number : otherwise;
    }
}
