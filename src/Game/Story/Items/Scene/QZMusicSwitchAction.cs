using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Switches the music, or fades it in or out.</summary>
public sealed class QZMusicSwitchAction : CinemaGlobalAction
{
    const int Switch = 0, FadeIn = 1, FadeOut = 2;
    const float Step = 0.07f;

    /// <summary>With a switch, 0 is on and anything else off.</summary>
    public int MusicAction;
    /// <summary>0 switches, 1 fades in, 2 fades out.</summary>
    public int MusicType;
    public float volume = 1;
    public bool isUpdate = true;

    static AudioManager Sound => AudioManager.Instance;

    public override void Init(JObject data, TrackGroup group) => Register();
    public override void Trigger() => (volume, isUpdate) = (Sound.GetMusicSourceVolume(), true);

    public override void UpdateTime(float time, float deltaTime)
    {
        if (!isUpdate)
            return;
        if (MusicType == Switch)
        {
            SwitchMusic(MusicAction == 0);
            isUpdate = false;
        }
        else if (MusicType == FadeIn && MusicAction == 0)
            Rise();
        else if (MusicType == FadeOut && MusicAction == 0)
            Fall();
    }

    public override void End() => isUpdate = false;

    void Rise()
    {
        if (!Sound.MusicIsPlaying)
            SwitchMusic(true);
        volume += volume / duration * Step;
        isUpdate = volume <= 0.88f;
        Sound.SetMusicSourceVolume(isUpdate ? volume : 1);
    }

    void Fall()
    {
        volume -= volume / duration * Step;
        if (volume < 0.02f)
        {
            (isUpdate, volume) = (false, 1);
            Sound.StopMusic();
        }
        Sound.SetMusicSourceVolume(volume);
    }

    /// <summary>No story turns the music on for a player who has turned it off.</summary>
    static void SwitchMusic(bool isOn) => Sound.SetMusicSwitch(isOn && UserDefault.Instance.IsMusicOn());
}
