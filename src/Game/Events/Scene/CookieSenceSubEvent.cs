/// <summary>Something to do during a town event: a guest's dish, or a chore at some place.</summary>
public sealed class CookieSenceSubEvent
{
    public const int PlainDish = 1, FineDish = 2;

    /// <summary>0 once it is done.</summary>
    public int SubEventId;
    public ISceneSubEventVO SubEventVo;
    public int AreaId;
    public ITownMapPathPoint TownPoint;
    public ICookBookVO cookbookVo;
    /// <summary>The guest who waits for the dish.</summary>
    public CharacterBase character;

    public bool IsDish => SubEventVo?.type is PlainDish or FineDish;

    public string GetName() => cookbookVo?.EnName ?? SubEventVo.name;
    public string GetIcon(bool view) => cookbookVo?.PicName ?? (view ? SubEventVo.icon : SubEventVo.bubbleIcon);
    /// <summary>The bagel, which stands in while no other dish is known, is worth nothing of its own.</summary>
    public int GetProsperity() => cookbookVo is { Prosperity: > 0 } dish ? dish.Prosperity : SubEventVo.prosperity;

    public void Dispose() => (SubEventId, AreaId, SubEventVo, TownPoint, cookbookVo, character) = (0, 0, null, null, null, null);
}
