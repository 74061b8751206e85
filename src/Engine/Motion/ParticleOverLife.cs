/*
 * Samples the system's curves once, when built, into tables that Step gives the index for; later
 * changes to the curves don't reach them. A missing curve counts as 1, or white.
 */
namespace Engine;

/// <summary>What curves say over a particle's life, worked out beforehand: thousands ask for it in every tick.</summary>
sealed class ParticleOverLife
{
    const int Steps = 64;

    internal readonly float[] Size = new float[Steps + 1];
    internal readonly float[] Speed = new float[Steps + 1];
    internal readonly float[] Spin = new float[Steps + 1];
    internal readonly Color[] Color = new Color[Steps + 1];

    internal ParticleOverLife(ParticleSystem of)
    {
        for (int i = 0; i <= Steps; i++)
        {
            float at = i / (float)Steps;
            Size[i] = of.SizeOverLife?.Evaluate(at) ?? 1;
            Speed[i] = of.SpeedOverLife?.Evaluate(at) ?? 1;
            Spin[i] = of.SpinOverLife?.Evaluate(at) ?? 1;
            var color = of.ColorOverLife?.Evaluate(at) ?? Engine.Color.White;
            Color[i] = color.WithAlpha(color.A * Math.Clamp(of.AlphaOverLife?.Evaluate(at) ?? 1, 0, 1));
        }
    }

    /// <summary>
    /// Rounds to the nearest step: age 1 of 4 gives 16. The clamp keeps particles past their life
    /// on the last entry.
    /// </summary>
    internal static int Step(in Particle p) => Math.Clamp((int)(p.Age / p.Life * Steps + 0.5f), 0, Steps);
}
