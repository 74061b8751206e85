/// <summary>
/// Sets how long the shake lasts; the script doesn't wait for it.
/// </summary>
public sealed class CameraShakeData
{
    public float time = 1;
}
