/// <summary>The way to play a clip and go on after it.</summary>
public static class ClipExtension
{
    /// <summary>Plays a clip from its start. What comes next also comes when the clip is missing, stopped or hidden; never within this call.</summary>
    /// <param name="owner">Nobody is called once it is gone.</param>
    /// <returns>The wait, which a routine can yield.</returns>
    public static Tween PlayClip(this Component owner, Animation animation, string clip, Action then = null)
    {
        double seconds = 0;
        if (animation.Exists() && animation.Has(clip))
        {
            animation.Stop();
            animation.Play(clip);
            seconds = animation[clip].Length;
        }
        else if (animation.Exists())
            Log.W($"[Clip] {animation.Name} has no clip '{clip}'");
        return Tween.After(seconds, then).SetTarget(owner);
    }
}
