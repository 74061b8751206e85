using QTK;

/// <summary>Plays the clips of an actor's model: loads them when first needed, counts their runs and steps through groups.</summary>
sealed class ActorClips(Animation ani, ResLoader loader)
{
    /// <summary>Seconds in which the limbs find their way from one clip into the next.</summary>
    const float Glide = 0.12f;

    bool isPlayAniGroup;

    internal ChaAniState State { get; private set; }

    /// <summary>Raised when a clip of a group begins.</summary>
    internal event Action GroupStepped;

    internal bool IsMixing => Enumerable.Range(0, ani.Count).Count(i => ani[i].IsPlaying) > 1;

    /// <summary>An actor that was switched off begins its last clip again, and whoever waited for that still hears of its end.</summary>
    internal void Resume()
    {
        if (ani.Play() is { } clip && State == ChaAniState.FREEZE)
            clip.Speed = 1;
    }

    internal void Stop() => ani.Stop();
    internal void EndGroup() => isPlayAniGroup = false;

    /// <summary>Stands, sits or walks until something else is played.</summary>
    /// <returns>Whether there is such a clip.</returns>
    internal bool Loop(string name, ChaAniState state, float speed = 1)
    {
        ani.Stop();
        if (!TakeOver(name, state, WrapMode.Loop))
            return false;
        UserAnimationHelper.PlayCrossFade(ani, name, Glide, aniSpeed: speed);
        return true;
    }

    /// <summary>Plays so many runs, holds the last frame for some seconds, and then tells; a clip that goes on looping tells after each run.</summary>
    /// <param name="fade">Seconds in which it takes over from a clip that still moves; with 0 that clip stops.</param>
    /// <returns>Whether there is such a clip.</returns>
    internal bool Act(string name, WrapMode wrap, int runs, float hold, float fade, Action done)
    {
        if (!TakeOver(name, ChaAniState.OTHER, wrap))
            return false;
        if (fade <= 0)
            ani.Stop();
        var clip = ani[name];
        int left = clip.WrapMode is WrapMode.Loop or WrapMode.PingPong ? Math.Max(1, runs) : 1;
        UserAnimationHelper.PlayCrossFade(ani, name, fade > 0 ? fade : Glide, _ =>
        {
            if (--left == 0 && hold > 0)
                Freeze(clip, hold);
            else if (left <= 0)
                done?.Invoke();
        });
        return true;
    }

    /// <returns>Whether there is such a clip.</returns>
    internal bool CrossFade(string name, float speed, float seconds, PlayMode mode, WrapMode wrap)
    {
        (isPlayAniGroup, State) = (false, ChaAniState.OTHER);
        if (Load(name) is not { } clip)
            return false;
        (clip.Speed, clip.WrapMode) = (speed, wrap);
        ani.CrossFade(name, seconds, mode);
        return true;
    }

    internal void PlayGroup(List<ICharacterActionItem> rows, float speed, bool isShuffled, Action done)
    {
        isPlayAniGroup = true;
        var playable = rows.Where(row => row is not null && HasForGroup(row.aniName)).Select(row => row.aniName).ToArray();
        if (playable.Length == 0)
        {
            isPlayAniGroup = false;
            done?.Invoke();
            return;
        }
        Step(0);

        void Step(int index)
        {
            if (!isPlayAniGroup)
            {
                ani.Stop();
                done?.Invoke();
                return;
            }
            if (index == 0 && isShuffled)
                Rng.Shared.Shuffle(playable);
            State = ChaAniState.OTHER;
            ani.Stop();
            ani[playable[index]].WrapMode = WrapMode.Loop;
            UserAnimationHelper.PlayCrossFade(ani, playable[index], Glide, _ => Step((index + 1) % playable.Length), aniSpeed: speed);
            GroupStepped?.Invoke();
        }
    }

    bool HasForGroup(string name)
    {
        if (Load(name) is not null)
            return true;
        Log.E("找不到角色动画->_createAniGroupCallback:" + name + " (this person has no such animation)");
        return false;
    }

    bool TakeOver(string name, ChaAniState state, WrapMode wrap)
    {
        (ani.PlayAutomatically, isPlayAniGroup) = (false, false);
        if (Load(name) is not { } clip)
            return false;
        (ani.Clip, clip.WrapMode, State) = (clip.Clip, wrap, state);
        return true;
    }

    AnimationState Load(string name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        if (ani[name] is { } known)
            return known;
        if (Assets.Has<AnimationClip>(name) && loader.LoadSync<AnimationClip>(name) is { } clip)
            return ani.AddClip(clip, name);
        Log.E("pkt:加载出错！没有找到此动画资源-" + name + " (no such animation file)");
        return null;
    }

    /// <summary>Stretches the last frame, so that the clip ends once more.</summary>
    void Freeze(AnimationState clip, float seconds)
    {
        float frame = 1 / clip.Clip.FrameRate;
        State = ChaAniState.FREEZE;
        (clip.Time, clip.Speed) = (clip.Length - frame, frame / seconds);
    }
}
