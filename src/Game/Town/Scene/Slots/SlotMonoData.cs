/// <summary>A slot's anchor in its map: whatever stands in the slot is a child of this object.</summary>
public sealed class SlotMonoData : Component
{
    public int slotID;
    /// <summary>Where its bubble floats, from the anchor.</summary>
    public Vector3 cosplayImgLocalPosition;
    /// <summary>Where the camera looks and the countdown stands, from the anchor.</summary>
    public Vector3 cameraLocalPosition;
    /// <summary>Its bubble, while it has one.</summary>
    [NotCopied] public Transform cosplayPosImageTran;

    public Transform slotPosTran => Transform;

    public Vector3 ConverLocalToWold_Camera() => Transform.ToWorld(cameraLocalPosition);
    public Vector3 ConverLocalToWold_CosplayImg() => Transform.ToWorld(cosplayImgLocalPosition);
}
