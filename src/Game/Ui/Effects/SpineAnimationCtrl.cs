/// <summary>Lets a clip start a figure's animations by their numbers: it writes one, and it plays. The same one again only after another.</summary>
public sealed class SpineAnimationCtrl : Component
{
    const int None = -1;

    /// <summary>The animation wanted next; -1 for none.</summary>
    public int AnimationId = None;
    [Optional] public Puppet SkeAni;
    public bool Loop;

    int _lastAnimationId = None;

    protected override void OnCreate() => SkeAni ??= GetComponent<Puppet>();

    protected override void OnLateFrame()
    {
        if (!SkeAni.Exists() || AnimationId == None || AnimationId == _lastAnimationId)
            return;
        _lastAnimationId = AnimationId;
        AnimationId = None;
        if (_lastAnimationId < SkeAni.Animations.Count)
            SkeAni.SetAnimation(0, _lastAnimationId, Loop);
    }
}
