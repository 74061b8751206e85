/*
 * Keeps the list of unlocked guests, a stored record for each NPC row and the dishes still owed to
 * guests. InitModel loads all three, then adds the guests whose story, recipe or level is reached.
 * Later calls add more through UnlockNpc, which saves the list locally and to the server.
 * Unlocking only adds: guests leave the list only when a reload or the server's save replaces it.
 */
using QTK;

/// <summary>Which guests come to the restaurant, and who can be hired for nothing. Stories, recipes, levels and the shop bring them.</summary>
public class NpcModel : BaseModel
{
    /// <summary>The values of a row's unlockType.</summary>
    public const int ByStory = 1, ByRecipe = 2, ByLevel = 4;

    const string NPC_CHA_KEY_PRE = "npc_character_key_";
    const string NPC_UNLOCK_LIST = "NPC_UNLOCK_LIST";
    const string NPC_PAID_DISHES = "NPC_PAID_DISHES";

    readonly Dictionary<int, NpcVO> _npcVOdic = [];
    readonly Dictionary<int, INpcItem> _CharacterIdDic = [];
    /// <summary>By guest: a recipe that the player has paid for, until it stands on the table.</summary>
    Dictionary<int, int> paidDishes = [];

    /// <summary>In the order in which they came.</summary>
    public List<int> UnlockNpcList { get; private set; } = [];

    static SerializableDataMap<int, INpcItem> Rows => StoryDataManager.Instance.NpcMap;
    static int Level => Player.gameDataModel.GetStageId(GameCSVType.MainLine);

    public override void InitModel()
    {
        InitUnlockNpc();
        InitNpcVO();
        paidDishes = [];
        Restore(NPC_PAID_DISHES, text => paidDishes = Json.Read<Dictionary<int, int>>(text) ?? []);
    }

    public void InitUnlockNpc()
    {
        UnlockNpcList = [];
        Restore(NPC_UNLOCK_LIST, Read);
        // DefaultIfEmpty yields 0 on a day without tasks, where Max alone would throw.
        int task = Player.townTaskModel.GetToDayReceiveTaskList().Select(static task => task.TaskID).DefaultIfEmpty().Max();
        UnlockReached(task, CookBookManager.Instance.currentLearnedList);
    }

    public void InitNpcVO()
    {
        foreach (var row in Rows.list)
        {
            var record = new NpcVO();
            _npcVOdic[row.id] = Restore(NPC_CHA_KEY_PRE + row.id, record) ? record : new();
            _CharacterIdDic[row.CharacterID] = row;
        }
    }

    /// <summary>The player has taken the server's save: its list replaces ours.</summary>
    public void SyncNpcUnlockList()
    {
        NpcManager.OpenWhenDue();
        // A null or empty server text leaves the local list as it is.
        if (ServerManager.Instance.GetServerItem(ServerKey.NPC_UNLOCK_LIST) is { Length: > 0 } theirs)
        {
            // By way of the store, which puts a text that can't be read aside.
            SaveItem(NPC_UNLOCK_LIST, theirs);
            Restore(NPC_UNLOCK_LIST, Read);
        }
        UnlockReached(ServerManager.Instance.serverModel.serverDataVO.LastTaskId,
            Player.cookBookModel.GetCookBookList().FindAll(static recipe => recipe.Status is CookBookStatus.NEW_LEARN or CookBookStatus.OWN_LEARN));
        // UnlockNpc saves only when a guest is new; this also stores a list from which Read has
        // dropped entries.
        SaveUnlockList();
    }

    public void UnlockNpcByStage() => UnlockAll(static row => row.unlockType == ByLevel && Level >= row.unlockID);

    public void UnlockNpc(int id)
    {
        // Keeps the list free of duplicates and spares a save and an upload for guests already in
        // it.
        if (IsUnlock(id))
            return;
        UnlockNpcList.Add(id);
        SaveUnlockList();
        SaveUnlockListToServer();
        if (Player.npcEmployModel.isInit)
            Player.npcEmployModel.UpdateOccMaxBuffTimeDic();
    }

    public bool IsUnlock(int id) => UnlockNpcList.Contains(id);
    /// <summary>
    /// An unknown id gets a fresh record that isn't kept: changes to it are lost unless
    /// SaveNpcVoById stores it.
    /// </summary>
    public NpcVO GetNpcVoById(int id) => _npcVOdic.GetValueOrDefault(id) ?? new();
    public INpcItem GetNpcByCharacterId(int _id) => _CharacterIdDic.GetValueOrDefault(_id);

    public int? PaidDishOf(int npcId) => paidDishes.TryGetValue(npcId, out int recipe) ? recipe : null;

    public void OwePaidDish(int npcId, int recipe)
    {
        // One dish per guest: a second payment overwrites a recipe still owed.
        paidDishes[npcId] = recipe;
        SaveItem(NPC_PAID_DISHES, Json.Write(paidDishes));
    }

    /// <summary>Any other dish leaves the paid one owed.</summary>
    public void ServePaidDish(int npcId, int recipe)
    {
        // With recipe 12 owed, serving 7 changes nothing; serving 12 clears the debt and saves.
        // Without a debt, null equals no recipe.
        if (PaidDishOf(npcId) == recipe && paidDishes.Remove(npcId))
            SaveItem(NPC_PAID_DISHES, Json.Write(paidDishes));
    }

    public void SaveUnlockList() => SaveItem(NPC_UNLOCK_LIST, ListToJson(UnlockNpcList));
    public void SaveUnlockListToServer() => ServerManager.Instance.SaveServerItem(ServerKey.NPC_UNLOCK_LIST, ListToJson(UnlockNpcList));
    public void SaveNpcVoById(int id, NpcVO npcVo) => SaveItem(NPC_CHA_KEY_PRE + id, (_npcVOdic[id] = npcVo).ToJson());

    public void _saveAll()
    {
        foreach (var row in Rows.list)
            if (_npcVOdic.TryGetValue(row.id, out var record))
                SaveNpcVoById(row.id, record);
    }

    /// <summary>
    /// Drops ids without a row and repeats, keeping the order: [3, 3, 9] becomes [3] when 9 has no
    /// row.
    /// </summary>
    void Read(string json) => UnlockNpcList = [.. (ListFromJson<int>(json) ?? []).Where(static id => Rows.GetItem(id) is not null).Distinct()];

    void UnlockReached(int taskId, List<CookBookVO> learned)
    {
        // An unknown task counts as story 0, so story guests with an unlockID above 0 stay locked.
        int story = StaticDataManager.instance.TaskMap.GetItem(taskId)?.StoryID ?? 0;
        UnlockAll(row => row.unlockType switch
        {
            ByStory => story >= row.unlockID,
            ByRecipe => learned.Exists(recipe => recipe.CookBookId == row.unlockID),
            ByLevel => Level >= row.unlockID,
            _ => false,
        });
    }

    /// <summary>
    /// Each guest that is new causes its own save and upload in UnlockNpc.
    /// </summary>
    void UnlockAll(Predicate<INpcItem> isReached) => Rows.list.FindAll(isReached).ForEach(row => UnlockNpc(row.id));
}
