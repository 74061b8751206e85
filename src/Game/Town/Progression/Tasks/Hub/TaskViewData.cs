public sealed class TaskViewData
{
    /// <summary>The day's gift glitters and shows what it holds.</summary>
    public bool isPlayGiftBarParticle;
}
