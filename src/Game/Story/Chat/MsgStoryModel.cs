using QTK;

/// <summary>Finds the chats that stories play on the phone. Nothing of them is stored.</summary>
public class MsgStoryModel : BaseModel
{
    public List<MsgStoryVO> GetMsgStroyVOListById(int TaskId) => StoryDataManager.Instance.MsgStoryDataList.list.FindAll(row => row.TaskID == TaskId);

    /// <summary>Who is at the other end; null when nobody is.</summary>
    public IAlbumCharacterVO GetAlbumCharacterVO(int TaskId)
        => GetMsgStroyVOListById(TaskId).Find(row => row.DialogPlayer != 0) is { } first
            ? FromAlbum(first.DialogPlayer) ?? FromCast(first.DialogPlayer)
            : null;

    static IAlbumCharacterVO FromAlbum(int id) => StaticDataManager.instance.AlbumCharacterMap.GetItem(id) is { EnName.Length: > 0 } row ? row : null;

    /// <summary>Not everybody who writes has a name in the album.</summary>
    static IAlbumCharacterVO FromCast(int id) => StoryDataManager.Instance.GetCharacterById(id) is { } row
        ? new() { CharacterID = id, EnName = StoryTools.ParseDialogText(row.gameName), PicPortrait = "head_" + row.chaName.ToLowerInvariant() }
        : null;
}
