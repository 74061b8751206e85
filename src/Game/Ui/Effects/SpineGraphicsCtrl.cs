/// <summary>Lets a clip choose a figure's animation by its number. Each choice begins with the figure at rest.</summary>
public sealed class SpineGraphicsCtrl : Component
{
    public int AnimationId = -1;
    [Optional] public Puppet SkeAni;
    public bool Loop;

    int _lastAnimationId = -1;

    protected override void OnCreate() => SkeAni ??= GetComponent<Puppet>();

    protected override void OnLateFrame()
    {
        if (AnimationId == _lastAnimationId)
            return;
        _lastAnimationId = AnimationId;
        if (!SkeAni.Exists() || AnimationId < 0 || AnimationId >= SkeAni.Animations.Count)
            return;
        SkeAni.Initialize();
        SkeAni.UpdateOnce();
        SkeAni.SetAnimation(AnimationId, AnimationId, Loop);
    }
}
