public sealed class CosplayPressViewData
{
    /// <summary>Where the finger is, in the interface's world.</summary>
    public Vector3 pos;
}
