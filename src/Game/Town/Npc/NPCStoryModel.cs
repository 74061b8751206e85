using QTK;

/// <summary>Chats with guests. None come yet.</summary>
public class NPCStoryModel : BaseModel;
