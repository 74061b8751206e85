/*
 * Keeps one record for each character in the story table, with its place, angle, visibility and
 * settings. InitModel must run first, as it fills the dictionary that the other methods read. The
 * setters go through Change, which alters the record in memory and notes its id, and SaveDirty
 * later writes the noted ones. SynchronizedStoryCharacterData uses the same setters to apply the
 * end of a story, and GatherCast repeats that for each finished task.
 */
using QTK;

/// <summary>Who stands where in the town. Changes are kept in memory until <see cref="SaveDirty"/>, so a story writes each record once.</summary>
public class CharacterModel : BaseModel
{
    const string CHA_KEY_PRE = "character_key_";

    readonly Dictionary<int, CharacterVO> _chaVOdic = [];
    readonly List<int> _dirtyKeyList = [];

    public override void InitModel()
    {
        foreach (var row in StoryDataManager.Instance.GetCharacterList())
        {
            var record = new CharacterVO();
            // A record that couldn't be restored is replaced by a new one, so nothing half filled
            // is kept. Saving at once gives each character a stored record.
            _chaVOdic[row.id] = Restore(CHA_KEY_PRE + row.id, record) ? record : new();
            SaveCharacter(row.id);
        }
    }

    /// <summary>
    /// Null for an id that isn't in the story table.
    /// </summary>
    public CharacterVO GetChaVOById(int chaId) => _chaVOdic.GetValueOrDefault(chaId);

    public void SetChaShowing(int chaId, bool isShowing) => Change(chaId, record => record.isShowing = isShowing);
    public void SetChaAiId(int chaId, string aiId) => Change(chaId, record => record.aiId = aiId);
    public void SetChaLeading(int chaId, bool isLeading) => Change(chaId, record => record.isLeading = isLeading);
    public void SetChaAngle(int chaId, float angle) => Change(chaId, record => record.chaPos.Z = angle);
    /// <summary>
    /// chaPos holds the place in X and Y and the angle in Z, so a move has to carry Z over.
    /// </summary>
    public void SetChaPosition(int chaId, Vector2 position) => Change(chaId, record => record.chaPos = new(position, record.chaPos.Z));
    public void SetChaTransform(int chaId, Vector2 pos, float angle) => Change(chaId, record => record.chaPos = new(pos, angle));
    public void SetChaWalkId(int chaId, int walkId) => Change(chaId, record => record.walkId = walkId);
    public void SetChaWaitId(int chaId, int waitId) => Change(chaId, record => record.waitId = waitId);
    public void SetChaSkinId(int chaId, int skinId) => Change(chaId, record => record.skinId = skinId);

    public void SaveDirty()
    {
        foreach (int chaId in _dirtyKeyList)
            SaveCharacter(chaId);
        _dirtyKeyList.Clear();
    }

    /// <summary>
    /// Writes at once but leaves the id in _dirtyKeyList, so a later SaveDirty writes it again.
    /// </summary>
    public void SaveCharacter(int chaId)
    {
        if (GetChaVOById(chaId) is { } record)
            SaveItem(CHA_KEY_PRE + chaId, record.ToJson());
    }

    public void ClearAll()
    {
        foreach (var row in StoryDataManager.Instance.GetCharacterList())
        {
            // The record is replaced, not emptied: a reference taken earlier from GetChaVOById no
            // longer belongs to the model.
            _chaVOdic[row.id] = new();
            SaveCharacter(row.id);
        }
    }

    /// <summary>The models of all who stand in the town.</summary>
    public List<string> GetPreloadResList()
        => [.. _chaVOdic.Where(pair => pair.Value.isShowing).Select(pair => StoryDataManager.Instance.GetCharacterById(pair.Key).resName)];

    /// <summary>Leaves everybody as the story that was last read would have left them.</summary>
    public void SynchronizedStoryCharacterData()
    {
        var story = Player.qzStoryModel;
        foreach (int chaId in story.CharacterIDList.Where(IsPerson))
        {
            SetChaShowing(chaId, true);
            SetChaTransform(chaId, story.GetCharacterEndMovePint(chaId).AsVector2(), 180);
            SetChaAiId(chaId, story.GetChaAiPath(chaId));
        }
        // Both are the heroine.
        if (story.CharacterIDList.Contains(QZStoryManager.StoryHeroine))
            SetChaShowing(QZStoryManager.TownHeroine, false);
        // Comes last, so that somebody who both appears in the story and is unloaded by it ends up
        // hidden. Nothing is written here; the caller has to call SaveDirty.
        foreach (int chaId in story.GetUnloadCharacterList())
            SetChaShowing(chaId, false);
    }

    /// <summary>After a rebuild on a computer that has not seen the stories: whoever they have left in the town is there.</summary>
    public void GatherCast()
    {
        // One visible character is enough to show that there is a cast, which must not be
        // overwritten.
        if (_chaVOdic.Values.Any(static record => record.isShowing))
            return;
        var story = Player.qzStoryModel;
        // Later stories overwrite what earlier ones left, so tasks go in ascending order, and
        // StoryID before FinishStory. Each story is applied right after it is read, because the
        // model holds the last one read.
        foreach (int task in Player.townTaskModel.TownTaskCompleteList.Order())
            if (StaticDataManager.instance.TaskMap.GetItem(task) is { } row)
                foreach (int id in (int[])[row.StoryID, row.FinishStory])
                    if (story.ReadWithoutPlaying(id))
                        SynchronizedStoryCharacterData();
        story.ClearStoryDataBase();
        SaveDirty();
    }

    static bool IsPerson(int chaId) => StoryDataManager.Instance.GetCharacterById(chaId) is { chaType: CharacterType.Figure or CharacterType.Animal };

    void Change(int chaId, Action<CharacterVO> change)
    {
        // An unknown id is noted too, but does no harm: SaveCharacter passes over ids without a
        // record.
        if (!_dirtyKeyList.Contains(chaId))
            _dirtyKeyList.Add(chaId);
        if (GetChaVOById(chaId) is { } record)
            change(record);
    }
}
