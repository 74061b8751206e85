/*
 * Plays computed hums through an AudioSource and checks what reaches the mixer's output and what
 * the source says about itself. Listen() alternates between reading the mixer and ticking the
 * game, so both clocks advance together, while tests that use only Frame.Run show that playing
 * time passes without a sound device. Peak() measures loudness and AssertNoClick() looks for
 * jumps, often over several stretches joined into one list so that the seams are checked too.
 */
namespace Tests;

public class SoundTests : World
{
    const float Level = 0.5f;

    readonly AudioSource source;

    public SoundTests() => source = new GameObject("Radio").AddComponent<AudioSource>();

    /// <summary>A steady hum, a whole number of waves long.</summary>
    static AudioClip Hum(double seconds, int channels = 2)
    {
        // Channels are interleaved, so i / channels gives the same moment, and the same value, for
        // both ears. At 100 waves a second, 0.2 s holds 20 whole waves and loops without a jump.
        var samples = new float[(int)(seconds * Mixer.Rate) * channels];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = Level * MathF.Sin(i / channels * MathF.Tau * 100 / Mixer.Rate);
        return new AudioClip("hum", Qoa.Pack(samples, channels, Mixer.Rate));
    }

    /// <summary>Lets the game and a sound device run side by side, and gives the left ear's samples.</summary>
    static List<float> Listen(double seconds)
    {
        var heard = new List<float>();
        // One tick's worth of stereo samples.
        var piece = new float[Mixer.Rate / Clock.TicksPerSecond * 2];
        for (int i = 0; i < seconds * Clock.TicksPerSecond; i++)
        {
            // The device reads on even while the game is paused; only the tick is left out then.
            Mixer.Read(piece);
            for (int k = 0; k < piece.Length; k += 2)
                heard.Add(piece[k]);
            if (!Frame.IsPaused)
                Frame.Tick();
        }
        return heard;
    }

    static float Peak(IEnumerable<float> samples) => samples.Max(Math.Abs);

    static void AssertNoClick(List<float> heard)
    {
        // Measures how sharply the curve bends at each sample. A slow sine hardly bends, while a
        // sudden step shows up at nearly its full height.
        for (int i = 2; i < heard.Count; i++)
            Assert.True(Math.Abs(heard[i] - 2 * heard[i - 1] + heard[i - 2]) < 0.01f, $"a click at sample {i}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void APackedSoundKeepsItsLengthAndItsShape(int channels)
    {
        source.Clip = Hum(0.75, channels);
        Assert.Equal(0.75f, source.Clip.Length, 3);
        source.Play();
        var heard = Listen(0.5);
        // Skips the first 1000 samples, where the sound may still be fading in. A mono clip must
        // reach the left ear at the same level.
        for (int i = 1000; i < heard.Count; i++)
            Assert.Equal(Level * MathF.Sin(i * MathF.Tau * 100 / Mixer.Rate), heard[i], 0.01f);
    }

    [Fact]
    public void ASoundLastsItsTrueLengthOnASilentMachine()
    {
        source.Clip = Hum(1.5);
        source.Play();
        Frame.Run(1.4);
        Assert.True(source.IsPlaying);
        // Nobody reads the mixer here, so the position comes from the ticks alone.
        Assert.Equal(1.4f, source.Time, 3);
        Frame.Run(0.1);
        Assert.False(source.IsPlaying);

        (source.Loop, source.Pitch) = (true, 2);
        source.Play();
        Frame.Run(1);
        Assert.True(source.IsPlaying);
        // At pitch 2 one second covers 2 s of the clip; past its end at 1.5 s the loop is at 0.5
        // s.
        Assert.Equal(0.5f, source.Time, 2);

        source.Loop = false;
        source.PlayDelayed(0.5f);
        // The delay of 0.5 s and 1.5 s at double speed end after 1.25 s, between the two checks.
        // Waiting counts as playing.
        Frame.Run(1.2);
        Assert.True(source.IsPlaying);
        Frame.Run(0.1);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void StartingPausingAndChangingVolumeNeverClick()
    {
        source.Clip = Hum(0.2);
        source.Loop = true;
        source.Play();
        var heard = Listen(0.5);
        source.Volume = 0.2f;
        heard.AddRange(Listen(0.2));
        // Looks at the last samples only, when the change of volume has settled.
        Assert.Equal(Level * 0.2f, Peak(heard.TakeLast(2000)), 0.01f);
        source.Pause();
        heard.AddRange(Listen(0.2));
        Assert.True(Peak(heard.TakeLast(2000)) < 0.001f);
        Assert.False(source.IsPlaying);
        source.Play();
        heard.AddRange(Listen(0.2));
        // A jump within the clip must be smoothed as well.
        source.Time = 0.05f;
        heard.AddRange(Listen(0.2));
        source.GameObject.SetActive(false);
        heard.AddRange(Listen(0.2));
        AssertNoClick(heard);
        Assert.True(Peak(heard.TakeLast(2000)) < 0.001f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void APausedGameIsSilentAndGoesOnWhereItWas()
    {
        source.Clip = Hum(1);
        source.Play();
        var heard = Listen(0.5);
        Frame.Pause(true);
        heard.AddRange(Listen(2));
        Assert.True(Peak(heard.TakeLast(40000)) < 0.001f);
        // Pausing the game leaves the source playing, unlike source.Pause(). The position is kept:
        // 0.5 s and 0.4 s stay inside the 1 s clip, and the last 0.2 s passes its end.
        Assert.True(source.IsPlaying);
        Frame.Pause(false);
        heard.AddRange(Listen(0.4));
        Assert.True(Peak(heard.TakeLast(2000)) > 0.4f);
        AssertNoClick(heard);
        Listen(0.2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void WhatIsPlayedOnceSoundsBesideTheSourcesOwnClip()
    {
        source.Clip = Hum(2);
        source.Play();
        source.PlayOneShot(Hum(0.5), 0.5f);
        // The hums run in step and add up: 0.5 + 0.5 * 0.5 = 0.75.
        Assert.Equal(Level * 1.5f, Peak(Listen(0.4)), 0.02f);
        Listen(0.2);
        Assert.Equal(Level, Peak(Listen(0.2)), 0.02f);
        source.Stop();
        source.PlayOneShot(Hum(0.5));
        // A clip played once keeps IsPlaying true by itself after Stop() has ended the source's
        // own.
        Assert.True(source.IsPlaying);
        Frame.Run(0.5);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void TheLeastImportantSoundMakesRoomAndManyAtOnceAreNotCut()
    {
        source.Clip = Hum(3);
        source.Priority = 0;
        source.Play();
        Listen(0.1);
        var crowd = new GameObject("Crowd").AddComponent<AudioSource>();
        var hum = Hum(1);
        for (int i = 0; i < 60; i++)
            crowd.PlayOneShot(hum);
        // Sixty hums of 0.5 would add up to far more than 1, yet the output has to stay within
        // range.
        Assert.True(Peak(Listen(0.3)) <= 1);
        crowd.Stop();
        Listen(0.1);
        // The source with priority 0 has kept its voice through the crowd.
        Assert.Equal(Level, Peak(Listen(0.2)), 0.02f);
    }

    [Fact]
    public void ATuneIsReadWhileTheGameGoesOn()
    {
        Content.Ready();
        source.Clip = Assets.Load<AudioClip>("music_loading_home_page");
        source.Loop = true;
        source.Play();
        Assert.InRange(source.Clip.Length, 60, 100);
        // The tune is read in the background, so this keeps listening, and thereby ticking, for up
        // to five seconds until it is heard.
        Assert.True(SpinWait.SpinUntil(() => Peak(Listen(0.1)) > 0.05f, 5000));
    }
}
