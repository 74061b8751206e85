/*
 * Keeps the player's progress with the guests in userStoryVO: the last stage that each character
 * told, the open question and the day's answers. Methods that change it save it at once as JSON
 * under Key. The other methods set this progress against the static tables to find the next stage,
 * a question or the tries left. ShowNPCStoryView opens the hub on StoryViewData, which the caller
 * fills first; without it a sample guest is shown.
 */
using QTK;

/// <summary>What guests have to tell and to ask, and how far the player has got with it.</summary>
public class NPCStoryModel : BaseModel
{
    public const string Key = "USER_NPC_STORY_KEY";

    public UserStoryVO userStoryVO = new();
    /// <summary>The guest whom the hub shows.</summary>
    public NPCStoryViewLogicData StoryViewData;
    /// <summary>A number for the developer menu.</summary>
    public int TEST = 1;

    /// <summary>Who has told a stage since the game was started: the next one waits for another visit.</summary>
    readonly Dictionary<int, bool> _NPCDialogStateDic = [];

    static StaticDataManager Tables => StaticDataManager.instance;
    static int Today => TimeManager.GetTodayDayID().ToInt();

    public override void InitModel()
    {
        userStoryVO = new();
        Restore(Key, text => userStoryVO = Json.Read<UserStoryVO>(text) ?? new());
        // A null in the saved text would break the lookups by character.
        userStoryVO.npcCompleteDialogueDic ??= [];
    }

    public void SaveUserData() => SaveItem(Key, Json.Write(userStoryVO));

    /// <summary>
    /// Only "1" switches a part on, so "0;1;1" gives treats and questions but no stories. A setting
    /// without exactly three parts counts as the same.
    /// </summary>
    public (bool Dialogue, bool Cookie, bool Quiz) _NpcStoryBtnShow()
        => Tables.getConfigConstant("NpcStoryBtnConfig", "0;1;1").Split(';') is [var dialogue, var cookie, var quiz]
            ? (dialogue == "1", cookie == "1", quiz == "1")
            : (false, true, true);

    /// <summary>The lines of the next stage, or null.</summary>
    public List<INPCStoryDialogueVO> GetNPCStoryDialogueVO(int characterID)
    {
        if (!_NpcStoryBtnShow().Dialogue || isNpcAlreadyDialog(characterID))
            return null;
        // An entry is [story, stage]. A missing or malformed one starts at [0, 0], which leads to
        // stage 1 of story 0 or, without such rows, of story 1.
        if (userStoryVO.npcCompleteDialogueDic.GetValueOrDefault(characterID) is not { Count: 2 })
            SaveNPCStoryDialog(characterID, 0, 0);
        var told = userStoryVO.npcCompleteDialogueDic[characterID];
        // After [1, 3] comes stage 4 of story 1 or, if that has no rows, stage 1 of story 2. If
        // neither exists the guest has no more to tell, so a gap in the numbers ends the tale.
        return Stage(told[0], told[1] + 1) ?? Stage(told[0] + 1, 1);

        List<INPCStoryDialogueVO> Stage(int story, int stage) => Tables.NPCStoryDislogueList.list
            .FindAll(row => (row.CharacterID, row.StoryID, row.StoryStage) == (characterID, story, stage)) is { Count: > 0 } lines ? lines : null;
    }

    public void SaveNPCStoryDialog(int characterID, int storyID, int stageID)
    {
        userStoryVO.npcCompleteDialogueDic[characterID] = [storyID, stageID];
        SaveUserData();
    }

    public void SaveNpcDialogRecord(int characterID, bool hasTold) => _NPCDialogStateDic[characterID] = hasTold;
    public bool isNpcAlreadyDialog(int characterID) => _NPCDialogStateDic.GetValueOrDefault(characterID);

    public string GetNpcRandomGreetStr(int characterID)
        => Tables.NPCStoryGreetList.list.FindAll(row => row.CharacterID == characterID) is { Count: > 0 } greetings
            ? greetings[Rng.Shared.Next(greetings.Count)].key
            : "**:忘给这个npc配故事了";

    /// <summary>The question that is still open, or any.</summary>
    public INPCStoryAnswerVO GetRandomAnswerVO()
    {
        var bank = Tables.NPCStoryAnswerList.list;
        // Draws an ID from 1 to the number of rows: 20 rows give 1 to 20. An ID without a row
        // falls back to question 1, and the result is null if that is missing too.
        int wanted = userStoryVO.answerID >= 1 ? userStoryVO.answerID : Rng.Shared.Next(bank.Count) + 1;
        return bank.FindLast(row => row.ID == wanted) ?? bank.FindLast(static row => row.ID == 1);
    }

    public void SaveAnswerID(int id)
    {
        userStoryVO.answerID = id;
        SaveUserData();
    }

    /// <summary>
    /// Any value below 1 means that no question is open, so the next call draws a new one.
    /// </summary>
    public void ResetAnswerID() => SaveAnswerID(-1);

    public void AddTodayAnswerNum()
    {
        // A count from another day reads as 0, so [41, 3] becomes [42, 1] with the first answer on
        // day 42.
        userStoryVO.todayAnswerNum = [Today, GetTodayAnswerNum() + 1];
        SaveUserData();
    }

    public int GetTodayAnswerNum() => userStoryVO.todayAnswerNum is [var day, var count] && day == Today ? count : 0;
    /// <summary>
    /// Stays at 0 when more were answered than the limit now allows, as with 5 answers and a limit
    /// of 3.
    /// </summary>
    public int GetCanAnswerNum() => Math.Max(0, Tables.getConfigConstant("QuizCount", "0").ToInt() - GetTodayAnswerNum());

    public bool IsCanAnswerNPC(int characterID) => _NpcStoryBtnShow().Quiz && Tables.NPCStoryAnswerList.list.Count > 0
        && StoryDataManager.Instance.NpcMap.list.Find(npc => npc.CharacterID == characterID) is { canQuiz: 1 };

    public void ShowNPCStoryView(bool openEatView)
    {
        var hub = ViewManager.Instance.ShowView<NPCStoryViewLogic>(StoryViewData ?? _GetNPCStoryData(), ViewManager.ViewLayer.NORMAL, true);
        // OnClickEat still checks whether the guest can be fed, and shows the tip if not.
        if (openEatView && hub.Exists())
            hub.GetComponent<NPCStoryViewLogic>().OnClickEat();
    }

    /// <summary>Otto and the first two recipes.</summary>
    public NPCStoryViewLogicData _GetNPCStoryData()
        => new() { cookbookVOList = [.. new[] { 2, 3 }.Select(id => Tables.GetICookBookVOByCookBookId(id)).Where(static recipe => recipe != null)] };

    public void Debug_ClearNPCStoryData()
    {
        userStoryVO.npcCompleteDialogueDic = [];
        SaveUserData();
    }

    public void Debug_ClearNPCStoryAnswerNum()
    {
        // An empty list doesn't match the pair of day and count, so it reads as no answers.
        userStoryVO.todayAnswerNum = [];
        SaveUserData();
    }
}
