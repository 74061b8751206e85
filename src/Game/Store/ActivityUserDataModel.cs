using QTK;

/// <summary>Which gifts are offered to whom, and how often. None are for now.</summary>
[StandIn]
public class ActivityUserDataModel : BaseModel
{
    public void UpdateRecordData(int[] data) { }
    public void UpdateGroupOpenDataList() { }
    public void CheckIsNextDayUpdate() { }
    public void AddGroupIceGiftUpdateMark() { }
    public void RemoveGroupIceGiftUpdateMark() { }
    public void UpdateGroupOpenInfo(int groupIdx) { }
    public void UpdateGroupPopInfo(int groupIdx) { }
    public List<MainPopId> GetGroupDataMainPopIdList(int groupIdx) => null;
    public int GetNextPopStageNum(int groupIdx) => 0;
}
