using QTK;

/// <summary>Chats with guests. None come yet.</summary>
[StandIn]
public class NPCStoryModel : BaseModel;
