/// <summary>The measures that all people share, for those who draw them and those who move them. The ground is 0, up is minus; a person is 240 tall.</summary>
public static class Skeleton
{
    /// <summary>How large the town shows them.</summary>
    public const float TownScale = 0.58f;
    public const float Neck = -134;
    public const float ShoulderX = 22, ShoulderY = -120;
    public const float HipX = 11, HipY = -64;
    public const float UpperArm = 25, Forearm = 21, Thigh = 27, Shin = 25;
    /// <summary>From the wrist to the middle of the hand.</summary>
    public const float Palm = 9;
    /// <summary>From the neck up to the middle of the skull.</summary>
    public const float Skull = 46;
    /// <summary>Where the hips of anybody are who sits on a chair.</summary>
    public const float SeatedHipY = -52;

    /// <summary>The size of the head against the body: a child's is nearly a grown-up's.</summary>
    public static float HeadSize(float height) => MathF.Pow(height, -0.8f);
}
