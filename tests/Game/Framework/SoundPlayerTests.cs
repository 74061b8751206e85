/*
 * Checks how AudioManager shares out effects and music. The constructor puts silent sounds into
 * the data folder, Play moves the clock and the managers on, and Heard names the sources that are
 * playing. The manager is a shared instance, so the tests look at its state through scene objects
 * found by sound name.
 */
using QTK;

namespace Tests;

public sealed class SoundPlayerTests : World
{
    static AudioManager player => AudioManager.Instance;

    public SoundPlayerTests()
    {
        // Four seconds of silence under many names.
        File.WriteAllBytes(DataFolder.File("silence.qoa"), Qoa.Pack(new float[4 * Mixer.Rate], 1, Mixer.Rate));
        string[] names = ["music", "music2", "a", "b", "c", "d", "apart"];
        // The index gives seven names to one file; it must be written before Assets.Open reads it.
        File.WriteAllLines(DataFolder.File(Assets.Index), names.Select(name => new AssetEntry(name, "sound", "silence.qoa").ToString()));
        Assets.Open(Home);
    }

    static void Play(double seconds)
    {
        for (int i = (int)(seconds * 60); i > 0; i--)
        {
            // The tick comes first, because it sets the Clock.Delta that both managers are then
            // given.
            Frame.Tick();
            TimeManager.Instance.Update(Clock.Delta);
            AudioManager.Instance.Update(Clock.Delta);
        }
    }

    static string Heard()
        => string.Join(" ", new[] { "music", "music2", "a", "b", "c", "d",
            "apart" }.Where(n => GameObject.Find(n)?.GetComponent<AudioSource>().IsPlaying is true));

    [Fact]
    public void A_further_effect_silences_the_oldest()
    {
        foreach (string name in new[] { "apart", "a", "b", "c", "d" })
            player.PlayEffect(name, ignoreOther: name == "apart");
        // Five were started and the oldest, a, was stopped; apart is older still but was played
        // with ignoreOther.
        Assert.Equal("b c d apart", Heard());
        Assert.Equal(4, player.PlayMusic("music", true, false), 2);
        player.PlayEffect("a");
        // These results fit a limit of four at once. Music and apart count towards it but are
        // spared, so b and c both have to go when a starts.
        Assert.Equal("music a d apart", Heard());
        // Longer than the four seconds of a sound, so the effects have ended while the music plays
        // on.
        Play(5);
        Assert.Equal("music", Heard());
        player.PlayEffect("a");
        Assert.Single(GameObject.Find("a").Transform.Root.GameObject.GetComponentsInChildren<AudioSource>());
    }

    [Fact]
    public void An_effect_lowers_the_others_but_not_the_music()
    {
        player.PlayMusic("music", true, false);
        player.PlayEffect("a");
        player.PlayEffect("b", 0.3f, true);
        float Volume(string name) => GameObject.Find(name).GetComponent<AudioSource>().Volume;
        player.PlayEffect("d");
        // The 0.3 given with b applies to the other effects, including d which starts later. The
        // music and b itself stay at 1.
        Assert.Equal((1, 0.3f, 1, 0.3f), (Volume("music"), Volume("a"), Volume("b"), Volume("d")));
        Play(2.1);
        player.PlayEffect("c");
        // After 2.1 seconds the lowering is over, although b itself lasts four.
        Assert.Equal(1, Volume("c"));
        Play(4);
        Assert.Equal(1, player.PlayEffectRetrun("a", true).Volume);
    }

    [Fact]
    public void One_tune_at_a_time_comes_and_goes()
    {
        player.SetMusicSwitch(false);
        player.PlayMusic("music", true, false);
        Assert.Equal("", Heard());
        // The tune asked for while music was off is remembered and starts now.
        player.SetMusicSwitch(true);
        Assert.Equal("music", Heard());
        player.PlayMusic("music2", true, true);
        Play(0.1);
        Assert.Null(GameObject.Find("music"));
        player.FadeInOutGameMusic(1, true);
        Assert.Equal(0, player.GetMusicSourceVolume());
        Play(0.5);
        // Half a second into a fade of one second the volume is near 0.5; the range allows for
        // whole frames.
        Assert.InRange(player.GetMusicSourceVolume(), 0.4, 0.6);
        Play(1);
        Assert.InRange(player.GetMusicSourceVolume(), 0.95, 1);
        player.PlayEffect("a");
        player.Clear();
        // Clear leaves the sounds that are still playing alone.
        Assert.Equal("music2 a", Heard());
        // An unknown name must pass without throwing, and an empty tune has length 0.
        player.PlayEffect("no such sound");
        Assert.Equal(0, player.PlayMusic("", true, false));
    }
}
