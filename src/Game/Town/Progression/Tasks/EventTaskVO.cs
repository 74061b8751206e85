using QTK;

/// <summary>A line of the task list: a task, a town event or a notice.</summary>
public sealed class EventTaskVO : BaseVO
{
    public TownTaskVO TaskVo;
    public ISceneEventVO EventVo;
    public EventTaskType type;
    public bool isFristEvent;

    public EventTaskVO InitTaskVo(TownTaskVO vo, EventTaskType type)
    {
        TaskVo = vo;
        return SetEventTaskType(type);
    }

    public EventTaskVO InitEventTaskVO(ISceneEventVO vo, bool isFrist, EventTaskType type)
    {
        (EventVo, isFristEvent) = (vo, isFrist);
        return SetEventTaskType(type);
    }

    public EventTaskVO SetEventTaskType(EventTaskType type)
    {
        this.type = type;
        return this;
    }
}
