/// <summary>Plays a sound once.</summary>
public sealed class QZPlayClipAtPointAudioEvent : RegisteredEvent
{
    public float VolumeScale = 1;
    public string Clip = "";

    /// <summary>
    /// Plays in a skip too, and the false keeps it from looping.
    /// </summary>
    public override void Trigger() => QTK.AudioManager.Instance.PlayEffectRetrun(Clip, false);
}
