public sealed class ChaSpeakData
{
    public string TextKey = "";
    public ChaSpeaType ChaType;
    /// <summary>Moves the dialog from its place above the wheel.</summary>
    public Vector3 vex;
    public bool IsChangeLayer, IsShowArrow;
}
