/// <summary>A letter on the wheel or in a cell, plain or found.</summary>
public sealed class GalleryLetter : Component
{
    /// <summary>Only on the wheel: an open cell doesn't tell.</summary>
    [Optional] public Text Letter;
    public GameObject Found;
    public Text FoundLetter;

    public bool IsFound => Found.ActiveSelf;

    public void Write(char letter)
    {
        FoundLetter.Value = letter.ToString();
        if (Letter.Exists())
            Letter.Value = FoundLetter.Value;
    }

    public void Show(bool found, double delay = -1)
    {
        Found.SetActive(found);
        if (!found || delay < 0)
            return;
        Found.Transform.KillTweens();
        Found.Transform.LocalScale = Vector3.Zero;
        Found.Transform.ScaleTo(1, 0.3).SetEase(Ease.OutBack).SetDelay(delay);
    }
}
