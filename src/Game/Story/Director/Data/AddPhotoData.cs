/// <summary>
/// By default the script goes on while the photo stays up.
/// </summary>
public sealed class AddPhotoData
{
    public int chaId = -1;
    public float alpha = 1;
    public float scale = 1;
    public bool isWait;
    public bool isResident = true;
}
