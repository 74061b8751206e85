using QTK;

/// <summary>Shows one animation at a time over the whole screen.</summary>
[PrefabPath("AnimationView")]
public sealed class AnimationViewLogic : BaseViewLogic
{
    [NotCopied] public GameObject AnimationObj;

    /// <summary>Makes it the present animation, for the caller to adjust; null when there is no such template.</summary>
    public GameObject CreateAniObj(string objName)
    {
        RemoveAnimation();
        return AnimationObj = Load<GameObject>(objName) is { } template ? Instantiate(template, Transform) : null;
    }

    /// <summary>An animation that is there already stays. Its end is not followed: whoever showed it removes it.</summary>
    public void PlayAnimation(string UIAnimationName, Action endAction)
    {
        if (!AnimationObj.Exists() && CreateAniObj(UIAnimationName) is null)
            Log.E("没有动画: " + UIAnimationName + " (no such animation)");
    }

    public void RemoveAnimation()
    {
        AnimationObj.DestroySelfGracefully();
        AnimationObj = null;
    }
}
