using QTK;

/// <summary>What kind of player this is. Everybody is the same for now.</summary>
[StandIn]
public class UserTagModel : BaseModel
{
    public UserTagVO userTagVO = new();

    public string GetUserTag() => nameof(UserTag.natural);

    /// <summary>Takes over which advertisement the player came from.</summary>
    public void setOneLinkUserTag() { }

    /// <summary>Counts wins, and quick ones among them.</summary>
    public void AddTag_PassStage(bool isFastPassLevel, bool addPassStageNum) { }

    public void InitOldPlayCosplayTagBuyNum() { }

    public void AddTagAmount(string dataJson) { }
    public void InitUnivalenceTag() { }
    public void LogicCheckUserTag(string dataJson) { }
    public void SyncPassStageTagPassStageNum() { }
    public bool IsPayUser() => false;
}
