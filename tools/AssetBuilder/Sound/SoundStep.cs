using Engine;

namespace AssetBuilder.Sound;

/// <summary>Plays the scores: tunes from assets/music, one a file, and effects from assets/sounds, several a file.</summary>
sealed class SoundStep : IStep
{
    const string Ending = ".score";

    public IEnumerable<Job> Plan(Sources assets)
    {
        foreach (var file in assets.In("music", Ending))
            yield return new(file, [file], output => Guard(output, file, () =>
                Store(output, Path.GetFileNameWithoutExtension(file), Band.Play(TuneReader.Read(output.Assets.Read(file)), output.Assets.Cache))));
        foreach (var file in assets.In("sounds", Ending))
            yield return new(file, [file], output => Guard(output, file, () =>
            {
                foreach (var effect in EffectReader.Read(output.Assets.Read(file)))
                    Store(output, effect.Name, Foley.Play(effect, output.Assets.Cache));
            }));
    }

    static void Store(Output output, string name, Wave wave)
    {
        var path = $"sounds/{name}.qoa";
        output.Write(path, Qoa.Pack(wave.Interleave(), 2, Wave.Rate));
        output.Add(new(name, "sound", path));
    }

    static void Guard(Output output, string file, Action play)
    {
        try
        {
            play();
        }
        catch (ScoreFault fault)
        {
            output.Faults.Add(file, fault.Row, null, fault.Message);
        }
    }
}
