/// <summary>The light actor: a dish on a table, or whatever somebody carries. It neither walks, turns nor speaks.</summary>
public sealed class CharacterItem : ModelActor
{
    public override void SetPosition(Vector3 point) => Transform.LocalPosition = TownPlane.At(point.X, point.Y);

    public override void PlayAniEvent(ICharacterActionItem item, float fadeLen, WrapMode wrapMode, Action endCall)
        => base.PlayAniEvent(item, 0, wrapMode, endCall);
}
