/// <summary>A chest on a map. A tap shows what is in it.</summary>
public abstract class ChallengeChestLogic : ChallengeCellLogic
{
    public Image RewardIcon;

    [NotCopied] public IChallengeRewardVO data;

    protected ChallengeMapLogic parentLogic;

    public virtual void Init(IChallengeRewardVO _data, ChallengeMapLogic _parentLogic) => (data, parentLogic) = (_data, _parentLogic);

    public void OnRewardClick()
    {
        if (data is null || parentLogic is null || parentLogic.isPlayAnim)
            return;
        Play("ChallengeRewardItem_ani");
        parentLogic.OnRewardItemClick(data, Transform);
    }

    /// <summary>A copy flies in a bow to the middle of the map.</summary>
    protected void Fly(Action finish)
    {
        var copy = parentLogic.CloneGamemObject(RewardIcon.GameObject, Transform, default).Transform;
        copy.SetParent(parentLogic.Transform);
        // The picture fills its cell, and would fill the map.
        var shape = copy.GameObject.RectTransform;
        shape.AnchorMin = shape.AnchorMax = new(0.5f, 0.5f);
        shape.SizeDelta = RewardIcon.RectTransform.Rect.Size;
        copy.Position = Transform.Position;
        parentLogic.CreateGameobject("TaskOpenBox_TuoWei", copy);
        var (bend, goal) = (parentLogic.ControlPoint, parentLogic.EffectParent);
        bend.LocalPosition = bend.LocalPosition with { Y = MathF.Max(copy.LocalPosition.Y, goal.LocalPosition.Y) + 150 };
        var path = UIAnimationExtend.GetBeizerList(copy.Position, bend.Position, goal.Position, 10, true);
        copy.ScaleTo(2, 0.5).SetDelay(0.167);
        copy.DoLocalMovePathAnim(path, 0.5f, 0.167f, _ => finish(), 0, Ease.InOutSine, true);
    }
}
