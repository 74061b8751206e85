using QTK;

/// <summary>How far the town's stories are told. None is told yet.</summary>
public class QZStoryModel : BaseModel
{
    public readonly List<ITownTaskVO> TaskVoList = [];

    public List<T> GetAllStoryCmdDataByTpye<T>(Type type) => [];
}
