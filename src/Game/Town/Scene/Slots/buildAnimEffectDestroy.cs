/// <summary>An effect that goes when its last particle has.</summary>
public sealed class buildAnimEffectDestroy : Component
{
    List<ParticleSystem> particleSystems;

    protected override void OnStart() => particleSystems = GameObject.GetComponentsInChildren<ParticleSystem>();

    protected override void OnFrame()
    {
        if (particleSystems.TrueForAll(static system => system.IsStopped))
            Destroy(GameObject);
    }
}
