/*
 * Loads the story and town tables and answers lookups on them, by row id through the tables
 * themselves and by name, slot or area through private indexes built after loading.
 * OnSingletonInit runs three steps that depend on each other: the general tables, then the
 * grouping of areas by map, then the slots and costumes of each map found. The ways of a town are
 * not part of that and come only with LoadSlotJsonDataByTownID. Single-row lookups give null when
 * nothing matches, while list lookups differ, some giving null and some an empty list.
 */
using System.Reflection;
using QTK;

/// <summary>The tables that the stories and the living town share. They are read when they are first asked for; a missing file is an empty table.</summary>
public sealed class StoryDataManager : Singleton<StoryDataManager>
{
    [StaticStoryDataListMeta("CharacterActionList")] public SerializableDataMap<int, ICharacterActionItem> characterActionMap = new();
    [StaticStoryDataListMeta("CharacterList")] public SerializableDataMap<int, ICharacterItem> characterMap = new();
    [StaticStoryDataListMeta("ImagineList")] public SerializableDataMap<int, IImagineItem> imagineMap = new();
    [StaticStoryDataListMeta("PotraitList")] public SerializableDataMap<int, IPotraitItem> potraitMap = new();
    /// <summary>
    /// An area's id is its map's, so several rows carry the same one. They are kept as a list, and
    /// LoadTownMapJsonData groups them by map.
    /// </summary>
    [StaticStoryDataListMeta("TownMap", SharesIds = true)] public SerializableDataList<ITownMapArea> storyTownMapList = new();
    [StaticStoryDataListMeta("Animal", SharesIds = true)] public SerializableDataList<IAnimal> animalList = new();
    [StaticStoryDataListMeta("DialogTypeList")] public SerializableDataMap<int, IDialogTypeItem> dialogTypeMap = new();
    [StaticStoryDataListMeta("StoryEffect")] public SerializableDataMap<int, IStoryEffectItem> storyEffectMap = new();
    [StaticStoryDataListMeta("StoryAudio")] public SerializableDataMap<int, IStoryAudioItem> storyAudioMap = new();
    [StaticStoryDataListMeta("CharacterEquipList")] public SerializableDataMap<int, ICharacterEquipItem> characterEquipMap = new();
    [StaticStoryDataListMeta("ChaAIAction")] public SerializableDataMap<int, ICharacterAiActionItem> ChaAIActionMap = new();
    [StaticStoryDataListMeta("CarWayInfo")] public SerializableDataMap<int, ICarWayInfoVo> carWayInfoMap = new();
    [StaticStoryDataListMeta("MsgStory")] public SerializableDataList<MsgStoryVO> MsgStoryDataList = new();
    [StaticStoryDataListMeta("NpcActionList")] public SerializableDataMap<int, INpcActionItem> NpcActionMap = new();
    /// <summary>
    /// The row spells its id as ID, so that name is handed to the map.
    /// </summary>
    [StaticStoryDataListMeta("FoodActionList")] public SerializableDataMap<int, IFoodActionItem> FoodActionMap = new("ID");
    [StaticStoryDataListMeta("NpcList")] public SerializableDataMap<int, INpcItem> NpcMap = new();
    [StaticStoryDataListMeta("OrderDialog")] public SerializableDataMap<int, IOrderDialog> NpcOrderDialogMap = new();

    /// <summary>Only filled while a town's slots are being read.</summary>
    [TownDataListMeta("TownSlotList")] public SerializableDataMap<int, ITownSlotItem> townSlotMap = new();
    [StaticDataListMeta(SlotActions)] public SerializableDataMap<int, ITownSlotActionItem> townSlotActionMap = new();
    /// <summary>
    /// Keyed by town id. Costume ids count only within a slot and so repeat in a town, which is why
    /// the rows are lists and are looked up through slotId_townCosplayMap.
    /// </summary>
    [TownDataListMeta("Cosplay", SharesIds = true)] public Dictionary<int, SerializableDataList<ITownCosplayItem>> townCosplayItemDic = [];
    /// <summary>The ways of the town that is shown.</summary>
    [TownDataListMeta("TownMapPoint")] public SerializableDataMap<int, ITownMapPathPoint> townMapPointMap = new();

    /// <summary>The areas of each map.</summary>
    public readonly Dictionary<int, List<ITownMapArea>> townMapDic = [];
    /// <summary>The map that each AI area lies in.</summary>
    public readonly Dictionary<int, int> townMapAiDic = [];

    /// <summary>
    /// Shared by the attribute of townSlotActionMap and the load in LoadSlotCosplayData, so both
    /// name the same file.
    /// </summary>
    const string SlotActions = "TownSlotActionList1";

    readonly Dictionary<string, Dictionary<string, IPotraitItem>> chaName_expressName_PotraitMap = [];
    readonly Dictionary<string, List<ICharacterActionItem>> chaName_CharacterActionMap = [];
    readonly Dictionary<string, ICharacterItem> chaName_CharacterMap = [];
    readonly Dictionary<int, List<ICharacterAiActionItem>> ChaID_ChaAIActionMap = [];
    /// <summary>
    /// Holds the slots of all loaded towns together, since townSlotMap is emptied after each town.
    /// </summary>
    readonly Dictionary<int, ITownSlotItem> slotId_townSlotMap = [];
    /// <summary>
    /// Derived from townCosplayItemDic. Whoever loads costumes must call IndexCostumes afterwards,
    /// or lookups go on giving the old rows.
    /// </summary>
    readonly Dictionary<int, List<ITownCosplayItem>> slotId_townCosplayMap = [];
    /// <summary>
    /// Built on the first question about an area and emptied when a town's slots are loaded; empty
    /// means "not built yet".
    /// </summary>
    readonly Dictionary<int, List<ITownSlotItem>> cosplayMapAreaIDAll = [];

    StoryDataManager() { }

    public override void OnSingletonInit()
    {
        // A SUB game loads nothing here, so its tables start empty and the lookups find no rows.
        if (GameConst.GAME_TYPE == GameConstType.SUB)
            return;
        // The order matters: the second step reads storyTownMapList, which the first fills, and
        // the third walks the keys of townMapDic, which the second fills.
        LoadStoryStaticData();
        LoadTownMapJsonData();
        LoadSlotCosplayDataHotFinish();
    }

    /// <summary>
    /// Appends to the indexes without clearing them, so it counts on running once.
    /// </summary>
    public void LoadStoryStaticData()
    {
        // GetFields finds public fields only and promises no order, so they are sorted by metadata
        // token. A new table is loaded here only if it is public and carries
        // StaticStoryDataListMeta; the town tables have other attributes and are passed over.
        foreach (var field in typeof(StoryDataManager).GetFields().OrderBy(field => field.MetadataToken))
            if (field.GetCustomAttribute<StaticStoryDataListMeta>() is { } meta)
                LoadStoryStaticDataByPath(meta.filePath, field.GetValue(this));
        // With two rows for the same character and mood, the first one stays. Characters of the
        // same name are treated likewise below, whereas actions keep every row in table order.
        foreach (var row in potraitMap.list)
            Entry(chaName_expressName_PotraitMap, row.chaName).TryAdd(row.expressName, row);
        foreach (var row in characterActionMap.list)
            Entry(chaName_CharacterActionMap, row.chaName).Add(row);
        foreach (var row in characterMap.list)
            chaName_CharacterMap.TryAdd(row.chaName, row);
        foreach (var row in ChaAIActionMap.list)
            Entry(ChaID_ChaAIActionMap, row.ChaID).Add(row);
    }

    public void LoadTownMapJsonData()
    {
        foreach (var area in storyTownMapList.list)
        {
            // The starting state comes from defalutUnLock, whatever isUnLock held after loading.
            area.isUnLock = area.defalutUnLock;
            Entry(townMapDic, area.id).Add(area);
            // The last row wins here: if areas of maps 1 and 2 both give AI area 5, it is put down
            // to map 2 when that row comes later.
            townMapAiDic[area.aiAreaID] = area.id;
        }
    }

    public void LoadSlotCosplayDataHotFinish()
    {
        // The keys are walked while towns load, so LoadSlotCosplayData must not add to townMapDic.
        foreach (int townId in townMapDic.Keys)
            LoadSlotCosplayData(townId);
    }

    public void LoadSlotCosplayData(int townId)
    {
        LoadStoryStaticDataByPath("TownSlotList" + townId, townSlotMap);
        // Slot ids contain the map's number, such as 2015 for number 15 of map 2, so towns do not
        // collide. When a town is loaded again, the slots already known stay.
        foreach (var slot in townSlotMap.list)
            slotId_townSlotMap.TryAdd(slot.id, slot);
        // A new table takes the place of the filled one; its rows live on in slotId_townSlotMap.
        townSlotMap = new();
        // Area lists built earlier would lack the new slots, so the next question builds them
        // again.
        cosplayMapAreaIDAll.Clear();
        // The new list is stored under the town before it is filled, so a second load replaces
        // that town's costumes and does not add to them.
        LoadStoryStaticDataByPath("Cosplay" + townId, townCosplayItemDic[townId] = new());
        IndexCostumes();
        LoadStoryStaticDataByPath(SlotActions, townSlotActionMap);
    }

    /// <summary>
    /// For town 3 this reads "TownMapPoint3". One table serves whichever town is shown, so the ways
    /// must be loaded for a town before GetTownMapPathPointList is asked about it.
    /// </summary>
    public void LoadSlotJsonDataByTownID(int townId) => LoadStoryStaticDataByPath("TownMapPoint" + townId, townMapPointMap);

    /// <summary>Gives a map the costumes of another file.</summary>
    public void ReloadDataForABTest(string tableName, int id)
    {
        // The id is a town's. A town whose costumes were never loaded is left alone, without a
        // message.
        if (!townCosplayItemDic.TryGetValue(id, out var costumes))
            return;
        LoadStoryStaticDataByPath(tableName, costumes);
        IndexCostumes();
        Log.I("ABText----Table.... success.... " + tableName);
    }

    /// <summary>
    /// Fills the given table in place with a loader of its own, which is disposed of after the
    /// read. A caller that already has a loader uses LoadStaticList.
    /// </summary>
    public void LoadStoryStaticDataByPath<T>(string path, T table)
    {
        var resLoader = new ResLoader();
        LoadStaticList(path, table, resLoader);
        resLoader.Dispose();
    }

    public void LoadStaticList(string path, object table, ResLoader resLoader) => StaticDataManager.LoadStaticList(path, table, resLoader);

    public List<ICharacterItem> GetCharacterList() => characterMap.list;
    /// <summary>
    /// A null name is looked up as "", because a dictionary throws on a null key.
    /// </summary>
    public ICharacterItem GetCharacter(string characterName) => chaName_CharacterMap.GetValueOrDefault(characterName ?? "");
    public ICharacterItem GetCharacterById(int id) => characterMap.GetItem(id);
    /// <summary>
    /// Null for a character without actions; otherwise the index's own list, so a caller that
    /// changes it changes it for everyone.
    /// </summary>
    public List<ICharacterActionItem> GetCharacterActionList(string characterName) => chaName_CharacterActionMap.GetValueOrDefault(characterName ?? "");
    public ICharacterActionItem GetCharacterActionById(int id) => characterActionMap.GetItem(id);
    public ICharacterEquipItem GetChaEquipById(int id) => characterEquipMap.GetItem(id);

    /// <summary>No character has a second skin.</summary>
    public ICharacterItem GetCharacterSkinById(int id) => null;

    /// <summary>
    /// A fresh list on each call, empty for an unknown character.
    /// </summary>
    public List<IPotraitItem> GetPotraitList(string characterName) => [.. PortraitsOf(characterName)?.Values ?? Enumerable.Empty<IPotraitItem>()];
    public IPotraitItem GetPotrait(string characterName, string expressName) => PortraitsOf(characterName)?.GetValueOrDefault(expressName ?? "");
    public IPotraitItem GetPortraitItem(string characterName, string expressName) => GetPotrait(characterName, expressName);
    public IPotraitItem GetPotraitById(int id) => potraitMap.GetItem(id);
    public IPotraitItem GetPotraitByName(string aniName) => potraitMap.list.Find(row => row.aniName == aniName);

    public IImagineItem GetImagineById(int id) => imagineMap.GetItem(id);
    public IDialogTypeItem GetDialogType(int id) => dialogTypeMap.GetItem(id);
    public List<IStoryEffectItem> GetStoryEffectList() => storyEffectMap.list;
    public IStoryEffectItem GetStoryEffectById(int id) => storyEffectMap.GetItem(id);
    public IStoryEffectItem GetStoryEffectByName(string effectName) => storyEffectMap.list.Find(row => row.effectPath == effectName);
    public List<IStoryAudioItem> GetStoryAudioList() => storyAudioMap.list;
    public IStoryAudioItem GetStoryAudioById(int id) => storyAudioMap.GetItem(id);

    public ICharacterAiActionItem GetChaAiActionByID(int id) => ChaAIActionMap.GetItem(id);
    public List<ICharacterAiActionItem> GetChaAiActionByChaId(int chaId) => ChaID_ChaAIActionMap.GetValueOrDefault(chaId);
    /// <summary>
    /// Gives an empty list where the overload without a type gives null.
    /// </summary>
    public List<ICharacterAiActionItem> GetChaAiActionByChaId(int chaId, int type) => GetChaAiActionByChaId(chaId)?.FindAll(row => row.Type == type) ?? [];
    public INpcActionItem GetINpcActionByNpcIdAndType(int npcId, int type) => NpcActionMap.list.Find(row => row.NpcID == npcId && row.ActionID == type);

    public IFoodActionItem GetFoodActionByNpcIdAndType(int foodId, int npcId, int type)
        => FoodActionMap.list.Find(row => row.FoodID == foodId && row.NpcID == npcId && row.ActionID == type);

    /// <summary>
    /// Null for a slot without costumes. The list is the index's own and must be copied before it
    /// is filtered or sorted.
    /// </summary>
    public List<ITownCosplayItem> GetCosplayListBySlotId(int slotID) => slotId_townCosplayMap.GetValueOrDefault(slotID);

    /// <returns>Null when there is no costume at all.</returns>
    public List<ITownCosplayItem> GetAllCosplayList() => slotId_townCosplayMap.Count == 0 ? null : [.. slotId_townCosplayMap.Values.SelectMany(rows => rows)];

    /// <summary>
    /// The slot is needed as well, since costume 2 of one slot is not costume 2 of another.
    /// </summary>
    public ITownCosplayItem GetCosplayItemByCoplayId(int slotId, int cosplayId) => GetCosplayListBySlotId(slotId)?.Find(row => row.id == cosplayId);
    public string GetCosplayFileNameBySlotIdAndCosplayId(int slotId, int cosplayId) => GetCosplayItemByCoplayId(slotId, cosplayId)?.fileName;
    public int GetCosplayProsperityBySlotIdAndCosplayId(int slotId, int cosplayId) => GetCosplayItemByCoplayId(slotId, cosplayId)?.prosperityReward ?? 0;

    /// <summary>
    /// A fileName of "chair_2" gives "chair_2_big". The row is tested first, as null + "_big" would
    /// give "_big" for a missing costume.
    /// </summary>
    public string GetBigCosplayNameByCosplayId(int slotId, int cosplayId)
        => GetCosplayItemByCoplayId(slotId, cosplayId) is { } row ? row.fileName + "_big" : null;

    public ITownSlotItem GetSlotByName(string name) => slotId_townSlotMap.Values.FirstOrDefault(row => row.name == name);
    public ITownSlotItem GetSlotById(int id) => slotId_townSlotMap.GetValueOrDefault(id);
    public List<ITownSlotItem> GetAllTownSlot() => [.. slotId_townSlotMap.Values];

    /// <summary>The slots of an AI area.</summary>
    public List<ITownSlotItem> GetCurAreaAllValidSlotByAreaID(int areaID)
    {
        // Slots with an aiAreaID of 0 belong to no area and are left out. An area without slots
        // gives null, not an empty list.
        if (cosplayMapAreaIDAll.Count == 0)
            foreach (var slot in slotId_townSlotMap.Values)
                if (slot.aiAreaID > 0)
                    Entry(cosplayMapAreaIDAll, slot.aiAreaID).Add(slot);
        return cosplayMapAreaIDAll.GetValueOrDefault(areaID);
    }

    public ITownSlotActionItem GetSlotActionCmdById(int id) => townSlotActionMap.GetItem(id);
    public ITownSlotActionItem GetSlotActionCmdByActionCmd(SlotAtionCmd ationCmd) => townSlotActionMap.list.Find(row => row.actionCmd == ationCmd);
    public List<ITownMapPathPoint> GetTownMapPathPointList() => townMapPointMap.list;

    void IndexCostumes()
    {
        // Starts over from the costumes of all towns, because changing one town's rows would
        // otherwise leave old entries or list rows twice. Within a slot the rows keep their table
        // order.
        slotId_townCosplayMap.Clear();
        foreach (var costumes in townCosplayItemDic.Values)
            foreach (var costume in costumes.list)
                Entry(slotId_townCosplayMap, costume.slotID).Add(costume);
    }

    Dictionary<string, IPotraitItem> PortraitsOf(string characterName) => chaName_expressName_PotraitMap.GetValueOrDefault(characterName ?? "");

    /// <summary>
    /// Gives the entry under the key, first storing an empty one if there is none, so that callers
    /// can add to the result at once. It also adds keys, so the lookups above use GetValueOrDefault
    /// instead.
    /// </summary>
    static TValue Entry<TKey, TValue>(Dictionary<TKey, TValue> index, TKey key) where TValue : new()
        => index.TryGetValue(key, out var entry) ? entry : index[key] = new();
}
