/// <summary>
/// Places the newcomer; the same endPos and rotation go into the records.
/// </summary>
public sealed class CreateCharacterData
{
    public int chaId = -1;
    public Vector3 endPos;
    public float rotation;
}
